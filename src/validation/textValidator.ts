import { string, type StringSchema } from 'yup';

import { UrlUtil } from '../utils';
import { emptyToNull } from './emptyToNull';

/** Letters of any script, digits and "_"; blanks and punctuation count for nothing. */
const countWordCharacters = (text: string): number => text.match(/[\p{L}\p{N}_]/gu)?.length ?? 0;

/** In a script without capitals, such as Chinese, a letter says as much as two: "野餐" is a title. */
const saysEnough = (text: string, min: number): boolean =>
  countWordCharacters(text) + (text.match(/\p{Lo}/gu)?.length ?? 0) >= min;

/** What a text saves when its links are shown in their short form. */
const savedByClipping = (text: string): number =>
  UrlUtil.extractUrls(text).reduce((saved, url) => saved + url.length - UrlUtil.clipUrl(url).length, 0);

/** The rule of most short texts: trimmed, and measured in word characters. */
export const textValidatorCreator = (
  min: number,
  max: number | undefined,
  label: string,
  optional = false,
  clipLinks = false,
) => {
  const presence: StringSchema<string | null | undefined> = optional
    ? emptyToNull(string())
    : string().required(`${label} is a required field`);

  return presence
    .trim()
    .test('min', `At least ${min} characters required`, text => !text || saysEnough(text, min))
    .test(
      'max',
      `${max} characters max`,
      text =>
        !text ||
        max === undefined ||
        countWordCharacters(text) - (clipLinks ? savedByClipping(text) : 0) <= max,
    );
};
