import { object, string } from 'yup';

import { PhoneUtil } from '../utils';
import { StringCoreValidator } from './coreValidators';

export const emailValidationSchema = object({
  email: StringCoreValidator.EMAIL.required('Enter a valid email'),
});

export const codeValidationSchema = object({
  code: StringCoreValidator.NUMBER.min(6).required('Verification code must be 6 characters long.'),
});

export const nameValidationSchema = object({ familyName: StringCoreValidator.FAMILY_NAME.required() });

/** The prefix is the calling code, which the field itself does not hold. */
export const phoneNumberValidator = (prefix: string) =>
  string()
    .required('Enter a valid phone')
    .test('phone', 'Not a valid phone number', phone => PhoneUtil.isValid(`${prefix}${phone}`));

export const approvedPhoneNumbersSchema = (prefix: string) =>
  object({ suggestedApprovedPhone: phoneNumberValidator(prefix) });

export const feedbackValidationSchema = object({
  feedback: StringCoreValidator.STRING.required('Enter valid feedback'),
});
