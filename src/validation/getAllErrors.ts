import { ValidationError } from 'yup';

/**
 * The failure text of each field, by its path, from a run that did not stop at the
 * first failure. Of several failures of one field the last counts.
 */
export const getAllErrors = (error: unknown): Partial<Record<string, string>> => {
  if (!ValidationError.isError(error)) throw error;

  return Object.fromEntries(error.inner.map(({ path, message }) => [path, message]));
};
