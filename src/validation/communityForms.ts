import { boolean, number, object, string } from 'yup';

import { EDirectoryType } from '../constants';
import { UrlUtil } from '../utils';
import { NumberCoreValidator, StringCoreValidator } from './coreValidators';
import { emptyToNull } from './emptyToNull';
import { patternEmail } from './patternEmail';
import { textValidatorCreator } from './textValidator';

const { DIRECTORY_NAME, URL } = StringCoreValidator;
const { INT_POSITIVE } = NumberCoreValidator;

const positiveFamilies = 'Number of families must be a positive number';
const fiveDigits = 'Zipcode must be 5 digits';

const families = number().typeError(positiveFamilies).min(1, positiveFamilies);
const requiredFamilies = families.required(positiveFamilies);
/** An empty text, 0 and what is no number at all count as not given. */
const optionalFamilies = families.transform((count: number) => count || null).nullable();

const zipcode = string().matches(/^\d{5}$/, fiveDigits);

export const newDirectoryValidatorSchema = object({
  name: DIRECTORY_NAME.required(),
  opportunitySize: requiredFamilies,
  directoryType: string().oneOf(Object.values(EDirectoryType)).required(),
});

export const communityPreviewValidatorSchema = object({
  rootName: DIRECTORY_NAME.required(),
  zipcode: emptyToNull(zipcode),
});

/** Whether the level above the class is known, or known to be missing. */
const hasGrouping = (
  type: string,
  hasSeveralClasses: boolean | null | undefined,
  grouping: unknown,
): boolean => {
  switch (type) {
    case EDirectoryType.ELEMENTARY:
      return !!grouping;
    case EDirectoryType.PRESCHOOL:
    case EDirectoryType.TEAM:
      return hasSeveralClasses === false || (hasSeveralClasses === true && !!grouping);
    default:
      return true;
  }
};

export const OnboardingCommunityStructureValidationSchema = object({
  type: string().required(),
  terminalName: DIRECTORY_NAME.required(),
  terminalOpportunitySize: requiredFamilies,
  multipleClassesPerAgeGroup: boolean().nullable(),
  /** Stays in the form when the answer becomes "No", but then counts for nothing. */
  multipleClassPerAgeGroupMacroName: emptyToNull(DIRECTORY_NAME).when('multipleClassesPerAgeGroup', {
    is: false,
    then: () => string().nullable(),
  }),
}).test('grouping', ({ type, multipleClassesPerAgeGroup, multipleClassPerAgeGroupMacroName }) =>
  hasGrouping(type, multipleClassesPerAgeGroup, multipleClassPerAgeGroupMacroName),
);

export const TerminalDirectoryValidationSchema = object({
  name: DIRECTORY_NAME.required(),
  opportunitySize: requiredFamilies,
});

export const MacroDirectoryValidationSchema = object({
  name: DIRECTORY_NAME.required(),
  opportunitySize: optionalFamilies,
});

export const RootDirectoryValidationSchema = object({
  name: DIRECTORY_NAME.required(),
  zipcode: zipcode.required(fiveDigits),
  opportunitySize: optionalFamilies,
});

export const directoryInfoFileFormValidationSchema = object({
  description: textValidatorCreator(3, 30, 'Description', false, true),
  pinned: boolean().notRequired(),
  targetDirectory: INT_POSITIVE.required(),
});

export const directoryInfoLinkFormValidationSchema = directoryInfoFileFormValidationSchema.shape({
  url: URL('Enter a valid URL').required('Enter a valid URL'),
});

/** The id in a calendar's link, or a typed one without its brackets. */
export const toCalendarId = (entered: string): string | undefined => {
  const text = entered.trim();

  return UrlUtil.isGCalUrl(text) ? UrlUtil.extractCalendarIdFromUrl(text) : UrlUtil.extractCalendarId(text);
};

const isCalendar = (text: string): boolean => {
  const id = toCalendarId(text ?? '');

  return !text || (!!id && (UrlUtil.isGCalUrl(text.trim()) || patternEmail.test(id)));
};

export const importGoogleCalendarSchema = object({
  directory: INT_POSITIVE.required(),
  googleCalendarPublicUrl: string()
    .required('Google calendar link/id must not be empty')
    .test('calendar', 'Invalid Google calendar link/id', isCalendar),
});

export const subscribeToTandrelCalendarSchema = object({ directory: INT_POSITIVE.required() });
