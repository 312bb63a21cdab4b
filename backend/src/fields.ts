/** Fields of request bodies. The app sends what it leaves out as null, so null means absent. */
import { boolean, mixed, number, string } from 'yup';

const orAbsent = (value: unknown) => value ?? undefined;

export const flag = boolean().transform(orAbsent);
export const count = number().transform(orAbsent);
export const text = string().transform(orAbsent);

export const oneOf = <T extends string>(codes: Record<string, T>) =>
  mixed<T>().transform(orAbsent).oneOf(Object.values(codes));

/** A text that null clears. */
export const clearable = string().nullable().max(300);
