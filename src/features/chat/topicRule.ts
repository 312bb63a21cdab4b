import { getAllErrors, groupChatCreationValidationSchema } from '../../validation';

export const MAX_TOPIC_LENGTH = 32;

/** What is wrong with a chat's topic; nothing when it will do. */
export const getTopicError = (topic: string): string | undefined => {
  try {
    groupChatCreationValidationSchema.validateSync({ topic }, { abortEarly: false });
    return undefined;
  } catch (error) {
    return getAllErrors(error).topic;
  }
};
