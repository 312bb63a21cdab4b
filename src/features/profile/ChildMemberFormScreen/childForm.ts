import { FamilyMemberType } from '../../../constants';
import type { FamilyMember } from '../../../types';
import { DateUtil } from '../../../utils';
import type { CommunityChoice } from '../ChildCommunities/choices';
import { memberBody, memberValues } from '../forms/memberValues';
import type { WithUpload } from '../forms/useProfileForm';

export const childValues = (child: FamilyMember | undefined, communities: CommunityChoice[]) => ({
  ...memberValues(child),
  dateOfBirth: DateUtil.formatDateOfBirth(child?.dateOfBirth),
  happinessSources: child?.happinessSources ?? '',
  /** Only what is to change, so that the other parent's choices stay. */
  communities,
});

export type ChildValues = ReturnType<typeof childValues>;

/** An empty month leaves the stored date as it is. */
export const childBody = ({ photo, communities, dateOfBirth, ...values }: WithUpload<ChildValues>) => ({
  type: FamilyMemberType.CHILD,
  ...memberBody(values),
  ...(dateOfBirth && { dateOfBirth: DateUtil.formatDateOfBirth(dateOfBirth, false) }),
});
