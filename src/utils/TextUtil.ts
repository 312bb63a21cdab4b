import dayjs from 'dayjs';
import { isSupportedCountry, parsePhoneNumberFromString } from 'libphonenumber-js';

import { TimeFormat } from '../constants';
import { defaultCountryCode } from '../platform/carrier';
import { beginningOf, initialsOf } from './characters';
import {
  endParagraphs,
  escapeMarkup,
  escapeName,
  openNames,
  parseClosed,
  parseHtml,
  toPlainText,
} from './markup';

const clip = (text?: string | null, maximum?: number) => {
  if (!text) return '';
  return maximum && text.length > maximum ? `${beginningOf(text, maximum)}...` : text;
};

const hash = (text?: string | null) => {
  if (!text) return undefined;
  let value = 0;
  for (let index = 0; index < text.length; index++)
    value = (Math.imul(value, 31) + text.charCodeAt(index)) | 0;
  return value;
};

type PhoneOptions = { countryCode?: string | null; doNotUseDefaultCountryCode?: boolean };

/** Says nothing about validity: a number that could never be dialled may have this form too. */
const formatPhoneE164 = (text: string, options: PhoneOptions = {}) => {
  const country =
    options.countryCode || (options.doNotUseDefaultCountryCode ? undefined : defaultCountryCode);
  const phone = parsePhoneNumberFromString(
    text,
    country && isSupportedCountry(country) ? country : undefined,
  );
  return phone && { number: phone.number as string, countryCode: phone.country };
};

const formatPhone = (text: string) => {
  const prefix = text.slice(0, -10);
  return `${prefix}-${text.slice(-10).replace(/(\d{3})(\d{3})(\d{4})/, '$1-$2-$3')}`;
};

const splitName = (fullName = ' ') => {
  const [firstName = '', lastName = ''] = fullName.split(' ');
  return { firstName, lastName };
};

/** The letters that no normalization takes apart. */
const plainLetters: Record<string, string> = {
  æ: 'ae',
  ð: 'd',
  đ: 'd',
  ħ: 'h',
  ı: 'i',
  ł: 'l',
  ø: 'o',
  œ: 'oe',
  ß: 'ss',
  þ: 'th',
  ŧ: 't',
};

/** Accents and apostrophes, and the points and hamzas that Hebrew and Arabic are mostly typed without. */
const marks = /[\u0300-\u036f'‘’\u0591-\u05bd\u05bf-\u05c7\u0610-\u061a\u0640\u064b-\u065f\u0670]/g;

/**
 * As people type into a search field: "Joaquín" is found by "joaquin", "Sørensen" by "sorensen", and "O'Brien" by
 * "o’brien" or "obrien".
 */
const toSearchable = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(marks, '')
    .replace(/[æðđħıłøœßþŧ]/g, letter => plainLetters[letter] ?? letter)
    .replace(/[\u0660-\u0669\u06f0-\u06f9]/g, digit => String(digit.charCodeAt(0) % 16));

/** Whether each of the typed words lies somewhere in the text, in whatever order. */
const holdsWords = (text: string, typed: string) => {
  const searched = toSearchable(text);
  return toSearchable(typed)
    .split(/\s+/)
    .every(word => searched.includes(word));
};

const formatLastSeen = (minutes: number, lastSeen?: string | Date | null) => {
  if (lastSeen && minutes < 2) return dayjs(lastSeen).format(TimeFormat.CLIENT);

  const ago = (value: number, unit: string) => `${value} ${unit}${value === 1 ? '' : 's'} ago`;
  const hours = Math.floor(minutes / 60);
  if (hours > 24) return ago(Math.floor(hours / 24), 'day');
  return hours >= 1 ? ago(hours, 'hr') : ago(minutes, 'min');
};

type RouteParams = Readonly<Record<string, string | number | null | undefined>>;

const encodeRouteParams = (template: string, params?: RouteParams) =>
  template
    .split('/')
    .map(segment => {
      if (!segment.startsWith(':')) return segment;
      const value = String(params?.[segment.slice(1)] ?? '');
      // Encoding leaves these as they are, and they would lead to another address.
      if (value === '.' || value === '..') throw new Error(`"${value}" is no value for ${segment}`);
      return encodeURIComponent(value);
    })
    .join('/');

/** Reads a query without its "?". Fails where it is not made of `key=value` pairs. */
const decodeURI = (query: string): Record<string, string> =>
  Object.fromEntries(
    query.split('&').map(pair => {
      const [key = '', value, rest] = pair.replaceAll('+', ' ').split('=');
      if (value === undefined || rest !== undefined || pair.includes('"')) {
        throw new SyntaxError('A query is made of key=value pairs');
      }
      return [key, decodeURIComponent(value)];
    }),
  );

const formatNonUserName = (name?: string | null) => initialsOf((name ?? '').split(' '));

const isValidJSONString = (text: string) => {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
};

export const TextUtil = {
  clip,
  beginningOf,
  hash,
  /** Such as "1 comment" or "3 comments". */
  count: (number: number, noun: string) => `${number} ${noun}${number === 1 ? '' : 's'}`,
  upperFirst: (text = '') => text.charAt(0).toUpperCase() + text.slice(1),
  isEmpty: (value: unknown) => value === '' || value === null || value === undefined,
  onlyNumbers: (text: string) => text.replace(/[^0-9]/g, ''),
  formatPhoneE164,
  formatPhone,
  validatePhone: ({ isVerified }: { isVerified?: boolean } = {}) =>
    isVerified === true ? undefined : 'Not a valid phone number',
  splitName,
  toSearchable,
  holdsWords,
  formatLastSeen,
  encodeRouteParams,
  decodeURI,
  /** Initials for somebody without an account. */
  formatNonUserName,
  isValidJSONString,
  parseHtml,
  parseClosed,
  escapeMarkup,
  escapeName,
  openNames,
  endParagraphs,
  toPlainText,
  extractAliasFromEmailAddress: (address?: string | null) => address?.split('@')[0],
};
