export const ERROR_CODES = {
  /** A backend answer could not be read. */
  RESPONSE_DESERIALIZATION_ERROR: 1000,
  /** An answer belongs to a request of an earlier sign-in. */
  MISMATCHED_TOKEN: 1001,
} as const;
