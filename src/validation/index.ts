export {
  approvedPhoneNumbersSchema,
  codeValidationSchema,
  emailValidationSchema,
  feedbackValidationSchema,
  nameValidationSchema,
} from './accountForms';
export { careAcceptanceValidationSchema } from './careForms';
export { groupChatCreationValidationSchema, messageFormValidationSchema } from './chatForms';
export {
  communityPreviewValidatorSchema,
  directoryInfoFileFormValidationSchema,
  directoryInfoLinkFormValidationSchema,
  importGoogleCalendarSchema,
  MacroDirectoryValidationSchema,
  OnboardingCommunityStructureValidationSchema,
  RootDirectoryValidationSchema,
  subscribeToTandrelCalendarSchema,
  TerminalDirectoryValidationSchema,
  toCalendarId,
} from './communityForms';
export { StringCoreValidator } from './coreValidators';
export {
  addAdultFormValidationSchema,
  addChildFormValidationSchema,
  addFamilyMemberInputValidationSchema,
  editFamilyFormValidatorSchema,
} from './familyForms';
export { fyiValidationSchema, getRecurrence } from './fyiForm';
export { getAllErrors } from './getAllErrors';
export {
  availabilityCreationValidationSchema,
  chatBasedAvailabilityValidationSchema,
  editExactTimeEventValidationSchema,
  inviteContactByFamilyNameValidationSchema,
  inviteContactByFullNameValidationSchema,
  validateEventLocation,
} from './getTogetherForms';
export { patternEmail, tidyEmail } from './patternEmail';
export { textValidatorCreator } from './textValidator';
