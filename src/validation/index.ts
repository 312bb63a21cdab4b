export {
  approvedPhoneNumbersSchema,
  codeValidationSchema,
  emailValidationSchema,
  feedbackValidationSchema,
  nameValidationSchema,
  phoneNumberValidator,
} from './accountForms';
export {
  careAcceptanceValidationSchema,
  careAskValidationSchema,
  careOfferValidationSchema,
} from './careForms';
export { groupChatCreationValidationSchema, messageFormValidationSchema } from './chatForms';
export {
  communityPreviewValidatorSchema,
  directoryInfoFileFormValidationSchema,
  directoryInfoLinkFormValidationSchema,
  importGoogleCalendarSchema,
  MacroDirectoryValidationSchema,
  newDirectoryValidatorSchema,
  OnboardingCommunityStructureValidationSchema,
  RootDirectoryValidationSchema,
  subscribeToTandrelCalendarSchema,
  TerminalDirectoryValidationSchema,
  toCalendarId,
} from './communityForms';
export {
  ArrayCoreValidator,
  BooleanCoreValidator,
  DateCoreValidator,
  NumberCoreValidator,
  ObjectCoreValidator,
  StringCoreValidator,
} from './coreValidators';
export {
  addAdultFormValidationSchema,
  addChildFormValidationSchema,
  addFamilyMemberInputValidationSchema,
  childNameValidationSchema,
  editFamilyFormValidatorSchema,
} from './familyForms';
export { fyiValidationSchema, toRuleDay } from './fyiForm';
export { getAllErrors } from './getAllErrors';
export {
  availabilityCreationValidationSchema,
  availabilityDescriptionValidator,
  availabilityLocationValidator,
  availabilitySlotStartTimeValidator,
  chatBasedAvailabilityValidationSchema,
  editApproximateTimeValidationSchema,
  editExactTimeEventValidationSchema,
  inviteContactByFamilyNameValidationSchema,
  inviteContactByFullNameValidationSchema,
  validateEventLocation,
  visibilityFormValidatorSchema,
} from './getTogetherForms';
export { patternEmail } from './patternEmail';
export { textValidatorCreator } from './textValidator';
export { isEarlierMinute } from './times';
