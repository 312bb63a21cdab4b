import { object } from 'yup';

import { StringCoreValidator } from './coreValidators';
import { textValidatorCreator } from './textValidator';

export const messageFormValidationSchema = object({
  message: StringCoreValidator.STRING.required().test(
    'whitespaceCheck',
    'Message can not contain only whitespace',
    message => message.trim() !== '',
  ),
});

export const groupChatCreationValidationSchema = object({ topic: textValidatorCreator(3, 32, 'Topic') });
