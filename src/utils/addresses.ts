/** Behind an override of the writing direction, which no keyboard types, an address reads backwards, as another. */
export const withoutOverrides = (text: string) => text.replace(/[\u202d\u202e]/g, '');

/** What a text may hold that nobody sees. Two more belong to words of Persian or Hindi, and so to an address. */
const unseen =
  '\\x00-\\x08\\x0b\\x0c\\x0e-\\x1f\\x7f-\\x9f\\xad\\u034f\\u061c\\u180b-\\u180f\\u200a\\u200b\\u200e\\u200f' +
  '\\u202a-\\u202e\\u2060-\\u206f\\ufe00-\\ufe0f\\ufeff';

export const unseenMarks = new RegExp(`[${unseen}]`, 'g');

/** A typographer's hyphen looks like any other. */
export const asSeen = (text: string) => text.replace(unseenMarks, '').replace(/[\u2010\u2011]/g, '-');

/** Of the scripts whose letters may pass for one another, and the two marks that belong to words. */
const letter = '[\\w\\u00c0-\\u0589\\u200c\\u200d]';
const endsInHost = new RegExp(`${letter}[.-]*$`);
const endsInPath = new RegExp(`\\.${letter}\\S*$`);
const goesOn = new RegExp(`^[.-]*${letter}`);

/** Whether words would seem to be a part of the address beside them. */
export const readAsOne = (before: string, after: string) =>
  goesOn.test(after) &&
  (endsInHost.test(before) || (/[/?#=&%@~+:.-]$/.test(before) && endsInPath.test(before)));

const startsWithHost = /^(\/\/)?[^\s/?#\\:@.]+(\.[^\s/?#\\:@.]+)+(:\d+)?([/?#]|$)/;

/** Where an anchor leads: one that was written without "https://" means a page, too. */
export const withScheme = (href: string) =>
  startsWithHost.test(href) ? `https://${href.replace(/^\/\//, '')}` : href;

/** Anything before an "@" only looks like the host. */
const falseHost = /^(https?:\/\/)[^/?#]*@/i;

/** An address as nobody can mistake it: letters that may pass for others, or aren't seen, stand in their codes. */
export const spellAddress = (url: string) =>
  url
    .replace(/[^!-~\u00c0-\u00ff\ud800-\udfff]+/gu, letters => encodeURIComponent(letters))
    .replace(falseHost, '$1');

/**
 * Behind Hebrew, Arabic or an invisible mark, "1.2.3.4/a.example" would read as "a.example/1.2.3.4". The mark before the
 * digit counts as a letter and prevents that.
 */
export const readForwards = (address: string) => address.replace(/^\s*(?=\d)/, '$&\u200e');

const withoutScheme = (address: string) => address.replace(/^(https?:\/\/|mailto:|tel:)/i, '');

/** An address in the one form of all ways in which people write it. */
const plainForm = (address: string, isPhone: boolean) => {
  const rest = withoutScheme(address);

  return isPhone
    ? rest.replace(/[\s().-]/g, '')
    : rest.replace(/\/$/, '').replace(/^[^/?#]*/, host => host.toLowerCase());
};

/** What a reader takes for one, also with an ending that makes no link. Not so "a.m.", "$4.50" or "menu.pdf". */
const looksLikeAddress = /:\/\/|[^\s.]\.(?!(pdf|docx?|xlsx?|pptx?|jpe?g|png)$)[^\s\d!-/:-@[-`{-~]{2}/i;

const longestName = 40;

/** An address in short. Its host stays whole: the beginning of one may be another. */
export const nameAddress = (url: string) => {
  const address = readForwards(withoutScheme(spellAddress(url)).replace(/\/$/, ''));
  const end = Math.max(longestName, address.search(/[/?#]|$/));

  return address.length > end ? `${address.slice(0, end)}...` : address;
};

/** Such words leave the address behind them in sight: hundreds of invisible letters would push it far down. */
const shortWords = /^[^\n\v\f\r\u0085\u2028\u2029]{0,60}$/;

/** The words of a link, with the address that they are not. Words that hold another one give way to it. */
export const withAddress = (words: string, url: string, tell = spellAddress) => {
  const isPhone = /^tel:/i.test(url);
  const opened = plainForm(spellAddress(url), isPhone);
  const shown = words.trim();
  if (plainForm(shown, isPhone) === opened) return isPhone ? words : readForwards(words);

  const address = tell(url);
  const own = [opened, opened.split(/[/?#]/, 1)[0]];
  const holdsOther = shown
    .split(/[\s()]|[.,:;!?](?=\s|$)/)
    .some(piece => looksLikeAddress.test(piece) && !own.includes(plainForm(piece, isPhone)));
  const told = shortWords.test(shown) ? `${shown} (${address})` : `(${address}) ${shown}`;

  return words.replace(shown, () => (holdsOther ? address : told));
};
