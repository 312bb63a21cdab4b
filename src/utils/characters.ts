/**
 * What a reader takes for one character: a letter with its marks, an emoji with all that is joined to it, a flag.
 * Phones have no `Intl.Segmenter`.
 */
const character =
  /\p{RI}{2}|.(?:[\u094d\u09cd\u0acd\u0b4d\u0c4d\u0d4d]\u200d?\p{Lo}|\u200d\p{ExtPict}|[\p{M}\p{EMod}\u0e33\u0eb3\u200c\u200d\u{e0020}-\u{e007f}])*/gsu;

/** The longest beginning of a text that has this length at most and ends between two characters. */
export const beginningOf = (text: string, maximum: number) => {
  if (text.length <= maximum) return text;
  let end = 0;
  for (const [next] of text.matchAll(character)) {
    if (end + next.length > maximum) break;
    end += next.length;
  }
  return text.slice(0, end);
};

/** The first letter or digit of a word; of "🌻", which has neither, the first character. */
const initialOf = (word: string) => {
  const characters = word.match(character) ?? [];
  return (characters.find(each => /^[\p{L}\p{N}]/u.test(each)) ?? characters[0] ?? '').toUpperCase();
};

/** Of the first two words of a name. */
export const initialsOf = ([first = '', second = '']: string[]) => {
  const last = initialOf(second);
  // Arabic letters would join, and those of "محمد علي" read "with". The mark is invisible, and keeps them apart.
  return initialOf(first) + (/^[\u0600-\u08ff]/.test(last) ? `\u200c${last}` : last);
};
