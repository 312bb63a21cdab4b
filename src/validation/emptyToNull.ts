import type { StringSchema } from 'yup';

/** For a field that may be left empty: forms hold an empty text for it, the backend wants null. */
export const emptyToNull = (rule: StringSchema) => rule.transform((text: string) => text || null).nullable();
