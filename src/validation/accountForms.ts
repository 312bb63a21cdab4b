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

/** Of a number that is typed beside the calling code of this country. */
export const phoneNumberValidator = (countryCode: string) =>
  string()
    .required('Enter a valid phone')
    .test(
      'phone',
      ({ value }) => PhoneUtil.explainFault('Not a valid phone number', value as string),
      phone => !!PhoneUtil.toE164(phone, countryCode),
    );

export const approvedPhoneNumbersSchema = (countryCode: string) =>
  object({ suggestedApprovedPhone: phoneNumberValidator(countryCode) });

export const feedbackValidationSchema = object({
  feedback: StringCoreValidator.STRING.required('Enter valid feedback'),
});
