import { FamilyMemberType } from '../../constants';
import { EUserDataSource, type FamilyMember, type User } from '../../types';
import { TextUtil } from '../../utils';

type Household = Partial<Pick<User, 'familyName' | 'familyMembers'>>;

export const childrenOf = (user: Household | undefined): FamilyMember[] =>
  (user?.familyMembers ?? []).filter(({ type }) => type === FamilyMemberType.CHILD);

export const adultsOf = (user: Household | undefined): FamilyMember[] =>
  (user?.familyMembers ?? []).filter(({ type }) => type === FamilyMemberType.ADULT);

/** A household that came in through an open invite link and never set up its account. */
export const isNotOnboardedWhatsAppStyleLinkUser = ({
  isActive,
  dataSource,
}: Pick<User, 'isActive' | 'dataSource'>): boolean =>
  !isActive && dataSource === EUserDataSource.WHATSAPP_STYLE_LINK;

export const getUserChildrenRepr = (children: readonly Pick<FamilyMember, 'name'>[]): string =>
  children
    .map(({ name }) => name)
    .sort()
    .join(', ');

/** Names the children who are in the directory; all of them when none is. */
export const getUserChildrenReprForHexagon = (user: Household, directoryId?: number): string => {
  const children = childrenOf(user);
  const there = children.filter(({ directories }) => directoryId && directories?.includes(directoryId));

  return getUserChildrenRepr(there.length > 0 ? there : children);
};

/** What a tile calls the household: one that has not given its name yet goes by its e-mail address. */
export const getTileName = ({ familyName, familyMembers }: Household): string =>
  familyName || TextUtil.extractAliasFromEmailAddress(familyMembers?.[0]?.profileEmail?.email) || '';

/** What stands for a household that has not given its name yet. */
export const getInactiveUserDefaultUserIconText = ({ familyName, familyMembers }: Household): string => {
  const first = familyMembers?.[0];

  return familyName || first?.approvedPhone || first?.profileEmail?.email || '';
};

export const getCreatorRepr = (
  familyName: string,
  memberName: string | undefined,
  isSelf: boolean,
  familyNameOnly: boolean,
): string => {
  if (isSelf) return 'You';

  return familyNameOnly || !memberName ? familyName : `${memberName} (${familyName})`;
};
