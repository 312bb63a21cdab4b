/** The limits of form fields, and two roots for hexagons. */
export const NumberConstant = {
  ID_NUM_MIN: 6,
  ID_NUM_MAX: 20,
  MOBILE_MIN: 6,
  MOBILE_MAX: 16,
  NAME_L_MIN: 3,
  NAME_L_MAX: 15,
  LAST_NAME_L_MAX: 32,
  FAMILY_NAME_L_MAX: 30,
  /** Of a street, and of a city. */
  ADDRESS_L_MAX: 85,
  FREE_TEXT_L_MAX: 300,
  PASSWORD_MIN: 6,
  PASSWORD_MAX: 32,
  SEARCH_MIN: 3,
  USERNAME_MIN: 6,
  USERNAME_MAX: 32,
  DIRECTORY_NAME_MIN: 2,
  DIRECTORY_NAME_MAX: 70,
  MAX_API_HISTORY_IN_DEBUG: 50,
  SQRT_3: Math.sqrt(3),
  ISQRT_3: 1 / Math.sqrt(3),
} as const;
