/** A digit that is deleted within a date leaves a gap: those behind it stay where they are, and do not move up. */
const isInPlace = (text: string, format: string) => {
  const [parts, wanted] = [text.split('/'), format.split('/')];
  if (parts.length !== wanted.length || !parts.at(-1)) return false;

  return parts.every((part, index) => /^\d*$/.test(part) && part.length <= (wanted[index]?.length ?? 0));
};

/** With the day that nobody asked for; its last digit may still be to come. */
const wholeDate = /^(\d\d)(\d\d?)(20\d\d?)$/;

/**
 * Fits typed digits into a date format such as "MM/YYYY". A separator appears
 * with the digit after it, so that it never stands in the way of deleting. A
 * first digit that can only be a whole month, or is said to be one, is one. Of
 * a birthday typed in full, "MM/YYYY" keeps month and year.
 */
export const maskDate = (text: string, format: string) => {
  if (isInPlace(text, format)) return text;

  const digits = text.replace(/^([2-9]|1(?=\/))/, '0$1').replace(/\D/g, '');
  const [, month, day, year] = (format === 'MM/YYYY' && wholeDate.exec(digits)) || [];
  if (year) return year.length === 4 ? `${month}/${year}` : `${month}/${day}/${year}`;

  let used = 0;
  let masked = '';
  for (const character of format) {
    if (used === digits.length) break;
    masked += /[A-Z]/i.test(character) ? digits[used++] : character;
  }
  return masked;
};
