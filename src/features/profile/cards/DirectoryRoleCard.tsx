import { EDirectoryRole } from '../../../constants';
import { useAppSelector } from '../../../store';
import { getHeldRoles } from '../../../store/model';
import { select } from '../../../store/selectors';
import { CommunityList, type ListLook } from './CommunityList';
import { RoleAsIcon, RoleAsTitle, roleSentence } from './roleTexts';

export enum EProfile {
  FAMILY,
  ADULT,
}

type Holder = { profile: EProfile; isSelfUser: boolean; familyId: number; adultId?: number };

/** The first one names the card. */
type Roles = readonly [EDirectoryRole, ...EDirectoryRole[]];

export const DirectoryRoleCard = ({
  profile,
  isSelfUser,
  familyId,
  adultId,
  roles,
  ...look
}: Holder & ListLook & { roles: Roles }) => {
  const map = useAppSelector(select.selfUser.directoryMap);
  const adults = useAppSelector(state =>
    isSelfUser ? select.selfUser.adults(state) : select.friends.adults(state, familyId),
  );
  const members = profile === EProfile.ADULT ? adults.filter(({ id }) => id === adultId) : adults;
  const { names, labels } = getHeldRoles(members, roles, map);
  const [role] = roles;

  return (
    <CommunityList
      {...look}
      icon={RoleAsIcon[role]}
      title={RoleAsTitle[role]}
      sentence={roleSentence(role, names)}
      labels={labels}
    />
  );
};

const { ADMIN_ROOT, AI_BUDDY, PARENT_LEADER, STAFF_ROOT, STAFF_TERMINAL } = EDirectoryRole;

const cards: Roles[] = [[PARENT_LEADER], [STAFF_TERMINAL, STAFF_ROOT], [AI_BUDDY], [ADMIN_ROOT]];

/** A card for each kind of role that is held. */
export const DirectoryRoleCards = (holder: Holder) =>
  cards.map(roles => <DirectoryRoleCard key={roles[0]} {...holder} roles={roles} />);
