import dayjs from 'dayjs';
import { mixed, object, string } from 'yup';

import { BIRTH_DATE_FORMAT_PARSE_PATTERN } from '../constants';
import { DateUtil, PhoneUtil } from '../utils';
import { StringCoreValidator } from './coreValidators';
import { emptyToNull } from './emptyToNull';

const { CHILD_NAME, FAMILY_NAME, FREE_TEXT, LAST_NAME, NAME, OPTIONAL_EMAIL } = StringCoreValidator;

const photo = (isOptional: boolean) =>
  object({ uri: isOptional ? emptyToNull(string()) : string().required() });

const invalidDate = 'Please enter a valid date';

/** The first day of a month typed as "MM/YYYY". */
const firstDayOf = (month: string) =>
  dayjs(
    DateUtil.transformMonthOfBirthIntoDateOfBirth(month),
    BIRTH_DATE_FORMAT_PARSE_PATTERN.BIRTH_DATE_CLIENT,
    true,
  );

const monthOfBirth = (isOptional: boolean) => {
  const presence = isOptional ? emptyToNull(string()) : string().required(invalidDate);

  return presence
    .min(6, invalidDate)
    .max(10, invalidDate)
    .test('past', invalidDate, month => {
      const day = firstDayOf(month ?? '');

      return !month || (day.isValid() && day.isBefore(dayjs()));
    })
    .test(
      'child',
      'A child must be less than 18 years old',
      month => !month || !(dayjs().diff(firstDayOf(month), 'year') >= 18),
    );
};

/** A text that the choice of "none" hides can be no fault. */
const unlessNone = (noneName: string) =>
  FREE_TEXT.when(noneName, { is: true, then: () => string().nullable() });

const foodAllergiesData = object({ foodAllergies: unlessNone('noFoodAllergies') });

/** Photo and month of birth may be missing only while an existing child is edited. */
export const addChildFormValidationSchema = (isOptional: boolean) =>
  object({
    name: CHILD_NAME.required(),
    photo: photo(isOptional),
    dateOfBirth: monthOfBirth(isOptional),
    foodAllergiesData,
    foodPreferences: FREE_TEXT,
    happinessSources: FREE_TEXT,
  });

/** The country is that of the calling code beside the number. */
const profilePhone = object({ countryCode: string().default(''), phone: string() }).test(
  'phone',
  ({ value: { phone } }) => PhoneUtil.explainFault('Enter a valid phone number', phone),
  ({ phone, countryCode }) => !phone || !!PhoneUtil.toE164(phone, countryCode),
);

/** The photo may be missing only while an existing adult is edited. */
export const addAdultFormValidationSchema = (isOptional: boolean) =>
  object({
    // As long as a last name: an invitation may have brought more than the 15 characters of a child's name,
    // and the form could then never be saved.
    name: LAST_NAME.required(),
    lastName: emptyToNull(LAST_NAME),
    photo: photo(isOptional),
    foodAllergiesData,
    foodPreferences: FREE_TEXT,
    profileEmail: object({ email: OPTIONAL_EMAIL }),
    profilePhone,
  });

export const addFamilyMemberInputValidationSchema = object({ name: CHILD_NAME });

export const childNameValidationSchema = object({ name: NAME.required() });

const isFilled = (part: unknown): boolean => typeof part === 'string' && part.trim() !== '';

/** An address has all its parts or none; a text is an approximate location. */
const isWholeLocation = (location: unknown): boolean => {
  const { street, city, zip } = Object(location) as Partial<Record<string, unknown>>;
  const parts = [street, city, zip];

  return parts.every(isFilled) || !parts.some(isFilled);
};

export const editFamilyFormValidatorSchema = object({
  name: FAMILY_NAME.required(),
  photo: object().required(),
  location: mixed()
    .nullable()
    .test('location', 'Enter street, city and zip, or none of them', isWholeLocation),
  petsData: object({ pets: unlessNone('noPets') }),
  askUsAbout: FREE_TEXT,
  canHelpWith: FREE_TEXT,
  joinUsIn: FREE_TEXT,
});
