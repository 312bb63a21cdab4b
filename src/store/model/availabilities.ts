import { EIrlSubType, EReactionType, EToolType } from '../../constants';
import type {
  Availability,
  AvailabilityReaction,
  FamilyMember,
  KnownUser,
  ServerAvailabilityAction,
  UserMap,
} from '../../types';
import { idOf } from '../../utils';
import { getAvailabilityTimes, hasPassed, type SlotTimes } from './slots';
import { maybeUpdateListStateItem } from './versioning';

/** The id of a get-together that is only previewed, before the backend knows it. */
export const PREVIEW_EVENT_ID = -1;

/** A household that the store does not know is absent wherever a record names one. */
export type Invitee = { user?: KnownUser; familyMember?: FamilyMember };
export type ResolvedReaction = Omit<AvailabilityReaction, 'fromUser'> & { fromUser?: KnownUser };

/** A get-together as screens see it: with records in the place of ids. */
export type ResolvedAvailability = Omit<Availability, 'posts' | 'reactions' | 'visibilitySelections'> &
  Partial<SlotTimes> & {
    posts?: { fromUser?: KnownUser; [field: string]: unknown }[];
    reactions?: ResolvedReaction[];
    visibilitySelections?: Invitee[];
    serverActions: never[];
    toolType: EToolType.EVENT;
    /** Absent, like the end, when the record has no readable time. */
    startDatetime?: string;
    endDatetime?: string;
  };

/** Who hosts and who is invited; also known of a get-together that is not saved yet. */
export type EventPeople = Pick<
  ResolvedAvailability,
  'user' | 'familyMember' | 'hostFamilyMember' | 'irlSubtype' | 'visibilitySelections' | 'reactions'
>;

export type ResolvedServerAction = Omit<ServerAvailabilityAction, 'actionUser' | 'relatedUsers'> & {
  actionUser?: KnownUser;
  relatedUsers: KnownUser[];
};

export type FamilyMemberMap = Readonly<Record<number, FamilyMember | undefined>>;

export const denormalizeAvailability = (
  availability: Availability,
  users: UserMap,
  familyMembers: FamilyMemberMap,
): ResolvedAvailability => {
  const withSender = <Entry extends { fromUser: number }>(entry: Entry) => ({
    ...entry,
    fromUser: users[entry.fromUser],
  });
  const times = getAvailabilityTimes(availability);

  return {
    ...availability,
    posts: availability.posts?.map(withSender),
    reactions: availability.reactions?.map(withSender),
    visibilitySelections: availability.visibilitySelections?.map(({ user, familyMember }) => ({
      user: users[user],
      familyMember: familyMembers[familyMember ?? 0],
    })),
    serverActions: [],
    toolType: EToolType.EVENT,
    ...times,
    startDatetime: times?.slotStart,
    endDatetime: times?.slotEnd,
  };
};

/** Who did it, and whom it was about. */
export const resolveActors = (
  { actionUser, relatedUsers }: Pick<ServerAvailabilityAction, 'actionUser' | 'relatedUsers'>,
  users: UserMap,
) => ({
  actionUser: users[actionUser ?? 0],
  relatedUsers: (relatedUsers ?? []).flatMap(id => users[id] ?? []),
});

export const denormalizeServerAction = (
  action: ServerAvailabilityAction,
  users: UserMap,
): ResolvedServerAction => ({ ...action, ...resolveActors(action, users) });

/** A stored get-together stays as it is. */
export const maybeAddAvailability = (
  availabilities: readonly Availability[],
  availability: Availability,
  before = availabilities,
): [changed: boolean, list: Availability[]] =>
  maybeUpdateListStateItem(availabilities, availability, idOf, stored => stored, before);

export const maybeRemoveAvailabilities = (
  availabilities: readonly Availability[],
  ids: readonly number[],
): [changed: boolean, list: Availability[]] => {
  const kept = availabilities.filter(({ id }) => !ids.includes(id));

  return [kept.length < availabilities.length, kept];
};

/** The other get-togethers of the kind; of playdates, only those of the same child. */
export const getInvalidAvailabilities = <
  Entry extends Pick<Availability, 'id' | 'irlSubtype' | 'familyMember'>,
>(
  availabilities: readonly Entry[],
  excludedId: number | undefined,
  familyMemberId: number | null | undefined,
  irlSubtype: EIrlSubType,
): Entry[] =>
  availabilities.filter(
    availability =>
      availability.id !== excludedId &&
      availability.irlSubtype === irlSubtype &&
      (irlSubtype !== EIrlSubType.CHILD_ONLY || availability.familyMember === familyMemberId),
  );

/** One that no longer exists counts as past. */
export const checkPastEvent = (
  availability: Pick<ResolvedAvailability, 'endDatetime'> | null | undefined,
): boolean => hasPassed(availability?.endDatetime);

export const canEditEvent = (availability: ResolvedAvailability, userId: number): boolean =>
  availability.user === userId && !checkPastEvent(availability);

/** It is over, and nobody had joined. */
export const checkFailedEvent = (
  availability:
    | (Pick<Availability, 'slotDate' | 'slotInDay' | 'slotStartTime' | 'slotEndTime'> & {
        reactions?: readonly { type: EReactionType }[];
      })
    | null
    | undefined,
): boolean => {
  if (!availability) return true;
  const isPast = hasPassed(getAvailabilityTimes(availability)?.slotEnd);

  return isPast && !availability.reactions?.some(({ type }) => type === EReactionType.FINGERS_CROSSED);
};

export const getIsOneOnOneAvailability = ({
  visibilitySelections,
}: {
  visibilitySelections?: readonly unknown[];
}): boolean => visibilitySelections?.length === 1;
