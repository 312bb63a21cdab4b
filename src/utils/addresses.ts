import { REBuilder } from 'linkify-it';

/** Behind an override of the writing direction, which no keyboard types, an address reads backwards, as another. */
export const withoutOverrides = (text: string) => text.replace(/[\u202d\u202e]/g, '');

/** What a text may hold that nobody sees. Two more belong to words of Persian or Hindi, and so to an address. */
export const unseenMarks =
  /[\p{Default_Ignorable_Code_Point}\p{Cc}\u200a\ufff9-\ufffb](?<![\t\n\r\u200c\u200d])/gu;

/** Some hyphens and dots look like those of an address. */
export const asSeen = (text: string) =>
  text
    .replace(unseenMarks, '')
    .replace(/[\u2010\u2011]/g, '-')
    .replace(/\u2024/g, '.');

/** Emoji, and the scripts whose letters nobody takes for those of an address. */
const foreign =
  '\\u0590-\\u139f\\u1680-\\u1c7f\\u2e00-\\ua4cf\\ua500-\\ua63f\\ua6a0-\\ua71f\\ua800-\\uab2f\\uabc0-\\ud7ff' +
  '\\ue000-\\ufaff\\ufb1d-\\uff0f\\uff1a-\\uff20\\uff5b-\\uffff\\u{1f000}-\\u{1faff}\\u{20000}-\\u{3ffff}';

const marks =
  '\\0-/:-@[-^`{-\\xa9\\xab-\\xb4\\xb6-\\xb9\\xbb-\\xbf\\xd7\\xf7\\u2000-\\u200b\\u200e-\\u206f\\u20a0-\\u20ff\\u2190-\\u2bff';

/** Also a digit, and the two unseen marks that belong to words. */
const letter = `[^${marks}${foreign}]`;

const endsInHost = new RegExp(`${letter}[&'+.-]*$`, 'u');
const endsInPath = new RegExp(`\\.${letter}\\S*$`, 'u');
const goesOn = new RegExp(`^[.-]*${letter}`, 'u');

/** Whether words would seem to be a part of the address beside them. */
export const readAsOne = (before: string, after: string) =>
  goesOn.test(after) &&
  (endsInHost.test(before) || (/[/?#=&%@~+:.-]$/.test(before) && endsInPath.test(before)));

const startsAnew = /^(https?:\/\/|[!-/:-@[-`{-~]+(\s|$))/i;
const changes = new RegExp(`:\\n[a-z]|[${foreign}]\\n[!-~]|[!-~]\\n[${foreign}]`, 'iu');

/** Whether nobody would read on from one to the other, as in "Menu:school.org" or at the end of a sentence. */
export const areParted = (before: string, after: string) =>
  /[,;!|]$/.test(before) ||
  startsAnew.test(after) ||
  changes.test(`${before.slice(-2)}\n${after.slice(0, 2)}`);

const nameLetter = "[\\w&'+-]";
const mailName = new RegExp(`\\w(?:${nameLetter}|[.](?=${nameLetter})){0,63}`);
const endsInMailName = new RegExp(`(?<!@|${letter}[&'’+.-]?)(${mailName.source})$`, 'u');

/**
 * What marks do beside an address. By itself the finder has "Questions?pta@school.org" for one, sees none in
 * “pta@school.org”, and takes the colon along in "https://school.org/pta: new".
 */
class Patterns extends REBuilder {
  /** They also end a host, but a path may hold the last ones. */
  override get_text_separators() {
    return /[<>\uff5c$+=^`|~]/;
  }

  override get_path_terminator() {
    return new RegExp(`${this.src_ZPCc}|[<>\uff5c]`);
  }

  override get_path() {
    return new RegExp(`${super.get_path().source}(?<![:*|])`);
  }

  override get_mail_name() {
    return mailName;
  }

  override get_mail_name_validator() {
    return endsInMailName;
  }
}

export const patterns = new Patterns();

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
