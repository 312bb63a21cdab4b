export const ERROR_CODES = {
  /** A backend answer could not be read. */
  RESPONSE_DESERIALIZATION_ERROR: 1000,
  /** An answer belongs to a request of an earlier sign-in. */
  MISMATCHED_TOKEN: 1001,
  /** The file server's words for a photo that is gone; the image library does not pass them on. */
  DELETED_PHOTO_ERROR: 'The requested URL was not found on this server.',
} as const;
