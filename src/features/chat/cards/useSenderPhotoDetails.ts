import type { FamilyMember, KnownUser } from '../../../types';
import { TextUtil } from '../../../utils';

/** The face beside a post: the member who wrote it, or the family when that is not known. */
export const useSenderPhotoDetails = (
  sender: KnownUser | undefined,
  familyMember: FamilyMember | undefined,
) =>
  familyMember
    ? { photo: familyMember.photoUrl, initials: TextUtil.formatNonUserName(familyMember.name) }
    : { photo: sender?.profilePhotoUrl, initials: TextUtil.formatNonUserName(sender?.familyName) };
