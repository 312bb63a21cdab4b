import { EIrlSubType, FamilyMemberType } from '../../constants';
import { useAppSelector } from '../../store';
import { getChildrenName, getCreatorRepr, type ResolvedAvailability } from '../../store/model';
import { select } from '../../store/selectors';
import type { KnownUser } from '../../types';

export type HeaderDetails = {
  title: string;
  subtitle?: string;
  photo?: string | null;
  /** The name whose initials stand in for a missing photo. */
  photoAlt: string;
};

type Id = number | null | undefined;

const useMember = (id: Id) => useAppSelector(state => select.people.members(state)[id ?? 0]);

/** A family as the one who started something, by the adult who did when that is known. */
const useStarter = (family: KnownUser | undefined, memberId: Id) => {
  const member = useMember(memberId);
  const isOwnFamily = useAppSelector(select.selfUser.id) === family?.id;
  const holderId = useAppSelector(state => select.selfUser.signedInMember(state)?.id);
  const familyName = family?.familyName ?? '';
  const isHolder = isOwnFamily && !!member && member.id === holderId;

  const details: HeaderDetails = {
    title: getCreatorRepr(familyName, member?.name, isHolder, false),
    subtitle: getChildrenName(family?.familyMembers ?? []),
    photo: family?.profilePhotoUrl,
    photoAlt: member?.name ?? familyName,
  };

  return { details, member, isOwnFamily };
};

/** Who hosts a get-together: the family, or the member for whom it was made. */
export const useInstigatorDetails = (
  availability:
    Pick<ResolvedAvailability, 'user' | 'familyMember' | 'hostFamilyMember' | 'irlSubtype'> | undefined,
): { instigatorDetails?: HeaderDetails; hasAdultMember?: boolean; isInstigator?: boolean } => {
  const host = useAppSelector(state => select.people.users(state)[availability?.user ?? 0]);
  const member = useMember(availability?.familyMember);
  const { details, isOwnFamily } = useStarter(host, availability?.hostFamilyMember);
  if (!availability) return {};

  const hasAdultMember = member?.type === FamilyMemberType.ADULT;
  const isForMember = member && (hasAdultMember || availability.irlSubtype === EIrlSubType.CHILD_ONLY);

  return {
    instigatorDetails: isForMember
      ? { ...details, title: member.name, subtitle: details.title, photo: member.photoUrl }
      : details,
    hasAdultMember,
    isInstigator: isOwnFamily,
  };
};

/** Who made a tool or a chat. */
export const useChatCreatorDetails = (
  record: { creator?: KnownUser | null; creatorFamilyMember?: Id } | null | undefined,
): HeaderDetails => {
  const { details, member } = useStarter(record?.creator ?? undefined, record?.creatorFamilyMember);

  return { ...details, photo: member?.photoUrl || details.photo || '' };
};
