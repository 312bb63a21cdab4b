/** Fields of request bodies. The app sends what it leaves out as null, so null means absent. */
import { parsePhoneNumberFromString } from 'libphonenumber-js';
import { boolean, mixed, number, string, type ISchema } from 'yup';

import { EWhenType, NumberConstant } from './records';

/** Whatever a schema does not name is dropped, so the compiler holds it to all that the app may send. */
export type FieldsOf<Body> = Record<Body extends unknown ? keyof Body : never, ISchema<unknown>>;

export const orAbsent = (value: unknown) => value ?? undefined;

export const flag = boolean().transform(orAbsent);
export const count = number().transform(orAbsent);
export const text = string().transform(orAbsent);

export const oneOf = <T extends string>(codes: Record<string, T>) =>
  mixed<T>().transform(orAbsent).oneOf(Object.values(codes));

/** A text that null clears. */
export const clearable = string().nullable().max(NumberConstant.FREE_TEXT_L_MAX);

/** In E.164, so without the "0" that is dialled only within some countries: nobody could sign in with it. */
export const phone = text.test(
  'phone',
  '${path} is no phone number',
  value => !value || parsePhoneNumberFromString(value)?.number === value,
);

/** The calendar would roll 30 February over into March. */
export const date = string().test(
  'date',
  '${path} is no date',
  value => value == null || new Date(value).toJSON()?.slice(0, 10) === value,
);

/** Gives "HH:mm:ss", also for "HH:mm". */
export const time = string()
  .nullable()
  .transform((value: unknown) => (typeof value === 'string' && value.length === 5 ? `${value}:00` : value))
  .matches(/^([01]\d|2[0-3]):[0-5]\d:[0-5]\d$/);

export const partOfDay = mixed<EWhenType>().oneOf([
  EWhenType.MORNING,
  EWhenType.LUNCH,
  EWhenType.AFTERNOON,
  EWhenType.DINNER,
]);
