/**
 * Fits typed digits into a date format such as "MM/YYYY". A separator appears
 * with the digit after it, so that it never stands in the way of deleting.
 */
export const maskDate = (text: string, format: string) => {
  const digits = text.replace(/\D/g, '');
  let used = 0;
  let masked = '';
  for (const character of format) {
    if (used === digits.length) break;
    masked += /[A-Z]/i.test(character) ? digits[used++] : character;
  }
  return masked;
};
