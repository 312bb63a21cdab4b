import { array, boolean, date, number, object, string, type ObjectShape, type Schema } from 'yup';

import { DateConstant, NumberConstant } from '../constants';
import { emptyToNull } from './emptyToNull';
import { patternEmail } from './patternEmail';

const {
  DIRECTORY_NAME_MAX,
  FAMILY_NAME_L_MAX,
  FREE_TEXT_L_MAX,
  ID_NUM_MAX,
  ID_NUM_MIN,
  LAST_NAME_L_MAX,
  NAME_L_MAX,
  PASSWORD_MAX,
  PASSWORD_MIN,
  SEARCH_MIN,
  USERNAME_MAX,
  USERNAME_MIN,
} = NumberConstant;

/** Two letters with anything around them, as in "J. R."; of a script without capitals one is a name, such as 李 or 김. */
export const patternName = /\p{L}.*\p{L}|\p{Lo}/u;

/** Also that of a class or a team, such as "2B", "U10" or "101". */
const patternDirectoryName = /[\p{L}\p{N}].*[\p{L}\p{N}]|\p{Lo}/u;

const alphabet = string().matches(/^[a-z\d]+$/i, 'Must be alphanumeric');
const email = string().matches(patternEmail, 'Enter a valid email');

const name = (maxLength: number) =>
  string()
    .matches(patternName, 'Name must be at least 2 characters')
    .max(maxLength, `Name must be ${maxLength} characters or less`);

const uuid = string().uuid();

/**
 * The rules that the forms are built from. A form extends a rule with what it
 * needs ("required", a further test); the shared one stays as it is.
 */
export const StringCoreValidator = {
  ALPHABET: alphabet,
  EMAIL: email,
  OPTIONAL_EMAIL: emptyToNull(email),
  ID: alphabet.min(ID_NUM_MIN).max(ID_NUM_MAX),
  /** "MM/DD/YYYY"; February may have 31 days. */
  DATE: string().matches(/^(0[1-9]|1[0-2])\/(0[1-9]|[12]\d|3[01])\/(19|20)\d\d$/, 'Invalid Date'),
  DIRECTORY_NAME: string()
    .matches(patternDirectoryName, 'Community name must be at least 2 characters')
    .max(DIRECTORY_NAME_MAX, `Community name must be ${DIRECTORY_NAME_MAX} characters or less`),
  NAME: name(NAME_L_MAX),
  LAST_NAME: name(LAST_NAME_L_MAX),
  FAMILY_NAME: name(FAMILY_NAME_L_MAX),
  CHILD_NAME: name(NAME_L_MAX),
  /** The single blank keeps a field marked as wrong without a text. */
  PASSWORD: string()
    .matches(/^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)(?=.*[!@#$%^&*()_+])[A-Za-z\d!@#$%^&*()_+]+$/, ' ')
    .min(PASSWORD_MIN)
    .max(PASSWORD_MAX),
  SEARCH: string().min(SEARCH_MIN),
  STRING: string(),
  ZIP: string().matches(/^\d{5}(-\d{4})?$/, 'Invalid Zip Code'),
  NUMBER: string().matches(/^\d+$/, 'Numbers only'),
  URL: (failure: string) => string().url(failure),
  USERNAME: alphabet.min(USERNAME_MIN).max(USERNAME_MAX),
  UUID: uuid,
  FREE_TEXT: string().notRequired().max(FREE_TEXT_L_MAX, `Must be ${FREE_TEXT_L_MAX} characters or less`),
};

export const NumberCoreValidator = {
  INT_POSITIVE: number().integer().positive(),
  INT: number().integer(),
  NUMBER: number().positive(),
};

export const BooleanCoreValidator = {
  BOOLEAN: boolean(),
  TRUE: boolean().isTrue('Required'),
  FALSE: boolean().isFalse(),
};

export const DateCoreValidator = {
  ISO: date(),
  DOB: date().min(DateConstant.DOB_MIN).max(DateConstant.DOB_MAX),
};

export const ObjectCoreValidator = {
  OBJECT: object(),
  ARRAY: <Rule extends Schema>(rule: Rule) => array().of(rule),
};

export const ArrayCoreValidator = {
  ARRAY: array().min(1),
  OBJECT: <Shape extends ObjectShape>(shape: Shape) => array().of(object(shape)).min(1),
  UUID: array().of(uuid).min(1),
};
