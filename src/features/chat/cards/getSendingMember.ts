import type { ChatItem } from '../../../store/model';

/** Absent when only the family is known. */
export const getSendingMember = ({ sender, senderFamilyMember }: ChatItem) =>
  sender?.familyMembers?.find(({ id }) => id === senderFamilyMember);
