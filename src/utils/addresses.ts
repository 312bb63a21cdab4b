/** Behind an override of the writing direction, which no keyboard types, an address reads backwards, as another. */
export const withoutOverrides = (text: string) => text.replace(/[\u202d\u202e]/g, '');

/** Anything before an "@" only looks like the host. */
const falseHost = /^(https?:\/\/)[^/?#]*@/i;

/** An address as nobody can mistake it: letters that may pass for others, or aren't seen, stand in their codes. */
export const spellAddress = (url: string) =>
  url
    .replace(/[^!-~\u00c0-\u00ff\ud800-\udfff]+/gu, letters => encodeURIComponent(letters))
    .replace(falseHost, '$1');

const withoutScheme = (address: string) => address.replace(/^(https?:\/\/|mailto:|tel:)/i, '');

/** Whether the words of a link are its address, in one of the ways in which people write it. */
const isAddress = (words: string, url: string) => {
  const [shown, opened] = [words.trim(), spellAddress(url)]
    .map(withoutScheme)
    .map(address =>
      /^tel:/i.test(url)
        ? address.replace(/[\s().-]/g, '')
        : address.replace(/\/$/, '').replace(/^[^/?#]*/, host => host.toLowerCase()),
    );

  return shown === opened;
};

const longestName = 40;

/** An address in short. Its host stays whole: the beginning of one may be another. */
export const nameAddress = (url: string) => {
  const address = withoutScheme(spellAddress(url)).replace(/\/$/, '');
  const end = Math.max(longestName, address.search(/[/?#]|$/));

  return address.length > end ? `${address.slice(0, end)}...` : address;
};

/** The words of a link, and right behind them the address that they are not. */
export const withAddress = (words: string, url: string, tell = spellAddress) => {
  if (isAddress(words, url)) return words;
  const shown = words.trimEnd();

  return `${shown} (${tell(url)})${shown === words ? '' : ' '}`;
};
