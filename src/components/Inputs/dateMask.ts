/** A digit that is deleted within a date leaves a gap: those behind it stay where they are, and do not move up. */
const isInPlace = (text: string, format: string) => {
  const [parts, wanted] = [text.split('/'), format.split('/')];
  if (parts.length !== wanted.length || !parts.at(-1)) return false;

  return parts.every((part, index) => /^\d*$/.test(part) && part.length <= (wanted[index]?.length ?? 0));
};

/**
 * Fits typed digits into a date format such as "MM/YYYY". A separator appears
 * with the digit after it, so that it never stands in the way of deleting. A
 * first digit that can only be a whole month, or is said to be one, is one.
 */
export const maskDate = (text: string, format: string) => {
  if (isInPlace(text, format)) return text;

  const digits = text.replace(/^([2-9]|1(?=\/))/, '0$1').replace(/\D/g, '');
  let used = 0;
  let masked = '';
  for (const character of format) {
    if (used === digits.length) break;
    masked += /[A-Z]/i.test(character) ? digits[used++] : character;
  }
  return masked;
};
