import dayjs from 'dayjs';

import {
  AppConstants,
  DateFormat,
  EIrlSubType,
  EReactionType,
  EReactionTypePrecedence,
  EWhereType,
  FamilyMemberType,
  TimeFormat,
  TimeSlotNames,
  type EWhenType,
} from '../../constants';
import { LoggingService } from '../../services';
import { Theme } from '../../theme';
import type { Availability, FamilyMember, KnownUser, ServerAvailabilityAction, UserMap } from '../../types';
import { ArrayUtil, ObjectUtil, smallHexagonCroppedImage, TextUtil } from '../../utils';
import {
  getIsOneOnOneAvailability,
  type EventPeople,
  type Invitee,
  type ResolvedAvailability,
  type ResolvedReaction,
  type ResolvedServerAction,
} from './availabilities';
import { childrenOf } from './families';

type AnyAvailability = Availability | ResolvedAvailability;
type Reacted = Pick<ResolvedAvailability, 'reactions'>;
type Reference = number | { id: number } | null | undefined;

const idOf = (reference: Reference): number =>
  (typeof reference === 'object' ? reference?.id : reference) ?? 0;

const isPlaydate = ({ irlSubtype }: Pick<Availability, 'irlSubtype'>) =>
  irlSubtype === EIrlSubType.CHILD_ONLY;

const memberOf = (user: KnownUser | undefined, member: Reference): FamilyMember | undefined =>
  user?.familyMembers?.find(({ id }) => id === idOf(member));

// Who answered what

export type InvitedUser = KnownUser & {
  reaction: EReactionType | 'none';
  reactionPrecedence: EReactionTypePrecedence;
};

const precedences = {
  [EReactionType.FINGERS_CROSSED]: EReactionTypePrecedence.FINGERS_CROSSED,
  none: EReactionTypePrecedence.NO_REACTION,
  [EReactionType.WAVE]: EReactionTypePrecedence.WAVE,
};

type Invitation = { user: InvitedUser; familyMember?: FamilyMember };

/** Those who join come first, those who wave last. */
const getInvitations = ({
  reactions,
  visibilitySelections,
}: Pick<ResolvedAvailability, 'reactions' | 'visibilitySelections'>): Invitation[] => {
  // A family's latest answer counts.
  const answers = new Map((reactions ?? []).map(({ fromUser, type }) => [fromUser?.id, type]));

  return (visibilitySelections ?? [])
    .flatMap(({ user, familyMember }): Invitation[] => {
      if (!user) return [];
      const reaction = answers.get(user.id) ?? 'none';
      return [{ user: { ...user, reaction, reactionPrecedence: precedences[reaction] }, familyMember }];
    })
    .sort(
      ObjectUtil.compare([
        '-user.reactionPrecedence',
        '-user.isFavorite',
        '-user.isActive',
        'user.familyName',
        'user.toFirstName',
        'user.toLastName',
      ]),
    );
};

export const getSortedUsers = (
  availability: Pick<ResolvedAvailability, 'reactions' | 'visibilitySelections'>,
): InvitedUser[] => getInvitations(availability).map(({ user }) => user);

export const getUsersWithReactionType = ({ reactions }: Reacted, wanted: EReactionType): KnownUser[] =>
  (reactions ?? []).flatMap(({ type, fromUser }) => (type === wanted && fromUser ? fromUser : []));

export const getUserIdsWithReactionType = (availability: Reacted, wanted: EReactionType): number[] =>
  getUsersWithReactionType(availability, wanted).map(({ id }) => id);

export const getPostsWithUserId = ({ posts }: Pick<ResolvedAvailability, 'posts'>, userId: number) =>
  (posts ?? []).filter(({ fromUser }) => fromUser?.id === userId);

// Faces

export type FacepileTile = {
  photo?: string;
  initials: string;
  tileBorderColor: string;
  isJoiner: boolean;
  isFavorite?: boolean;
};

type FacepileOptions = {
  /** "#" stands for who has no name. */
  initialsFallback?: boolean;
  includeHost?: boolean;
  /** Leaves out who cannot come. */
  dropWaves?: boolean;
};

/** The host first. A playdate shows the faces of its children. */
export const getFacepileData = (
  availability: EventPeople,
  users: UserMap,
  { initialsFallback = true, includeHost = true, dropWaves = true }: FacepileOptions = {},
): FacepileTile[] => {
  const toTile = (user: KnownUser, child: FamilyMember | undefined, isJoiner: boolean): FacepileTile => {
    const { familyName, toFirstName, toLastName, profilePhotoUrl, isFavorite } = user;
    const name = familyName || `${toFirstName ?? ''} ${toLastName ?? ''}`;

    return {
      photo: smallHexagonCroppedImage((isPlaydate(availability) && child?.photoUrl) || profilePhotoUrl),
      initials: TextUtil.formatNonUserName(name) || (initialsFallback ? '#' : ''),
      tileBorderColor: Theme.palette.color.white,
      isJoiner,
      isFavorite,
    };
  };

  const host = users[availability.user];
  const invitations = getInvitations(availability).filter(
    ({ user }) => !dropWaves || user.reaction !== EReactionType.WAVE,
  );
  const joiners = getUserIdsWithReactionType(availability, EReactionType.FINGERS_CROSSED);

  return [
    ...(host && includeHost ? [toTile(host, memberOf(host, availability.familyMember), false)] : []),
    ...invitations.map(({ user, familyMember }) => toTile(user, familyMember, joiners.includes(user.id))),
  ];
};

// Who joins

/** How a text names a family that answered: as "You", by the invited child or by its name. */
export const getResponderRepresentation = (
  user: KnownUser,
  invitees: readonly Invitee[],
  isForChildren: boolean,
  selfId: number,
): { subjectName: string; isChild: boolean } => {
  const childName = invitees.find(invitee => invitee.user?.id === user.id)?.familyMember?.name;

  return {
    subjectName: user.id === selfId && !isForChildren ? 'You' : childName || user.familyName,
    isChild: !!childName,
  };
};

/** Names and what follows them, such as "You, Okafor" and "+2 are joining"; none while nobody joins. */
export const getJoiningParts = (
  availability: ResolvedAvailability,
  selfId: number,
): [names: string, rest: string] | undefined => {
  const joiners = getUsersWithReactionType(availability, EReactionType.FINGERS_CROSSED);
  const represent = (user: KnownUser) =>
    getResponderRepresentation(
      user,
      availability.visibilitySelections ?? [],
      isPlaydate(availability),
      selfId,
    );

  const [first] = joiners;
  if (!first) return undefined;

  if (joiners.length === 1) {
    const selfAnswer = availability.reactions?.find(({ fromUser }) => fromUser?.id === selfId);
    if (selfAnswer?.type === EReactionType.FINGERS_CROSSED && !isPlaydate(availability)) {
      return ['You', 'are joining'];
    }
    const { subjectName, isChild } = represent(first);
    return [subjectName, `${isChild ? 'is' : 'are'} joining`];
  }

  const named = ArrayUtil.rearrange(joiners.slice(0, 2), ({ id }) => id === selfId, 0);
  const others = joiners.length > 2 ? `+${joiners.length - 2} ` : '';

  return [named.map(user => represent(user).subjectName).join(', '), `${others}are joining`];
};

export const getJoiningLabel = (
  availability: ResolvedAvailability | null | undefined,
  selfId: number,
): string | undefined => (availability ? getJoiningParts(availability, selfId)?.join(' ') : undefined);

/** How a chat shows who answered. */
export const getMessagingUserProfile = (
  { fromUser }: Pick<ResolvedReaction, 'fromUser'>,
  availability: Pick<ResolvedAvailability, 'irlSubtype' | 'visibilitySelections'>,
  self: { id: number },
  familyOnly = false,
): { name: string; photoUrl: string; photoText: string } => {
  const familyName = fromUser?.familyName ?? '';
  const child = availability.visibilitySelections?.find(({ user }) => user && user.id === fromUser?.id)
    ?.familyMember?.name;
  const othersName =
    familyOnly || !isPlaydate(availability) || !child ? familyName : `${child} (${familyName})`;

  return {
    name: fromUser?.id === self.id ? 'You' : othersName,
    photoUrl: fromUser?.profilePhotoUrl ?? '',
    photoText: '',
  };
};

export const formatReactionType = (type: EReactionType | undefined): 'fingers' | 'wave' | 'cycle' => {
  if (type === EReactionType.FINGERS_CROSSED) return 'fingers';
  return type === EReactionType.WAVE ? 'wave' : 'cycle';
};

/** Follows the name of a family, or of one person in it. */
export const getReactionInfo = ({ type }: { type?: EReactionType }, isOnePerson = false): string => {
  if (type === EReactionType.WAVE) return "can't join this time";
  if (type !== EReactionType.FINGERS_CROSSED) return '';
  return isOnePerson ? 'is joining' : 'are joining';
};

// Names and labels

export const getEventSuffix = (
  availability: Pick<Availability, 'irlSubtype'> & { visibilitySelections?: readonly unknown[] },
): string =>
  `${getIsOneOnOneAvailability(availability) ? '1:1' : 'group'} ${isPlaydate(availability) ? 'playdate' : 'get-together'}`;

export const formatEventName = (
  availability: AnyAvailability,
  users: UserMap,
  familyMembers: readonly FamilyMember[],
  self: { id: number },
  multiLine: boolean,
): string => {
  const host = users[availability.user || self.id];
  const [first] = availability.visibilitySelections ?? [];
  if (!first) {
    LoggingService.log('Availability with empty visibility selection', { availability }).catch(error =>
      console.error('Unable to write to the remote log', error),
    );
  }

  const invitee = users[idOf(first?.user)];
  const suffix = `${multiLine ? '\n' : ' '}${getEventSuffix(availability)}`;
  const isOneOnOne = getIsOneOnOneAvailability(availability);

  if (isPlaydate(availability)) {
    const hostChild = familyMembers.find(({ id }) => id === availability.familyMember)?.name ?? '';
    if (!isOneOnOne) return `${hostChild}'s${suffix}`;
    const invitedChild = memberOf(invitee, first?.familyMember) ?? childrenOf(invitee)[0];
    return `${hostChild} + ${invitedChild?.name || '[kid]'}${suffix}`;
  }

  const hostName = host?.familyName ?? '';
  return isOneOnOne ? `${hostName} + ${invitee?.familyName ?? ''}${suffix}` : `${hostName}${suffix}`;
};

export const formatInstigatorName = (
  availability: AnyAvailability,
  users: UserMap,
  familyMembers: readonly FamilyMember[],
): string => {
  if (!availability.user) return '';
  const familyName = users[availability.user]?.familyName ?? '';
  if (!isPlaydate(availability)) return familyName;
  const child = familyMembers.find(({ id }) => id === availability.familyMember);

  return child ? `${child.name} (${familyName})` : familyName;
};

/** Such as "Sat Mar 4, 10:00 - 2:00 PM"; the date alone for a part of the day. */
export const formatEventDateLine = ({
  slotDate,
  slotStartTime,
  slotEndTime,
  timeToBeConfirmed,
}: Pick<Availability, 'slotDate' | 'slotStartTime' | 'slotEndTime' | 'timeToBeConfirmed'>): string => {
  const day = dayjs(slotDate).format(DateFormat.Client);
  const date = timeToBeConfirmed ? `${day}, To be confirmed` : day;
  if (!slotStartTime) return date;
  const time = (value: string, format: TimeFormat) => dayjs(`${slotDate}T${value}`).format(format);
  const times = slotEndTime
    ? `${time(slotStartTime, TimeFormat.CLIENT_WITHOUT_TIME_OF_DAY_INDICATOR)} - ${time(slotEndTime, TimeFormat.CLIENT)}`
    : time(slotStartTime, TimeFormat.CLIENT);

  return `${date}${timeToBeConfirmed ? ':' : ','} ${times}`;
};

export const formatIRLSubtype = (irlSubtype: EIrlSubType | undefined): string =>
  irlSubtype === EIrlSubType.CHILD_ONLY ? 'Playdate' : 'Event';

export const formatLocation = (where: EWhereType | undefined): string => {
  if (where === EWhereType.HOME) return 'At Home';
  return where === EWhereType.OUTSIDE ? 'Out & About' : 'Footloose';
};

export const getWhereBadgeLabel = (
  irlSubtype: EIrlSubType | undefined,
  where: EWhereType | undefined,
  memberType: FamilyMemberType | undefined,
): string => {
  if (irlSubtype === EIrlSubType.CHILD_ONLY) return where === EWhereType.HOME ? 'At home' : 'Out & about';
  return memberType === FamilyMemberType.ADULT ? '#parentdate' : 'Family hang';
};

export const getChildrenName = (members: readonly Pick<FamilyMember, 'name'>[]): string =>
  members.map(({ name }) => name).join(', ');

/** Its own picture, else the host's child, else the host. */
export const getAvailabilityPhoto = (
  availability: Pick<Availability, 'photoUrl' | 'user'> & { familyMember?: Reference },
  users: UserMap,
  self: { id: number },
): string | undefined => {
  const host = users[availability.user || self.id];
  const member = memberOf(host, availability.familyMember);

  return (
    availability.photoUrl ||
    member?.originalPhotoUrl ||
    member?.photoUrl ||
    host?.originalProfilePhotoUrl ||
    host?.profilePhotoUrl ||
    undefined
  );
};

// History

const clock = (time: string) => dayjs(time, TimeFormat.SERVER).format(TimeFormat.CLIENT);

const partOfDay = (value: string) => TimeSlotNames[Number(value) as EWhenType] ?? '';

/** One line of plain text, never markup, about a changed field; empty for a field that the history does not tell. */
export const formatHistoryInfo = (
  actorName: string,
  field: string,
  { diff }: Pick<ServerAvailabilityAction, 'diff'>,
  isExactTime: boolean,
): string => {
  const updated = (name: string) => String(diff?.[name]?.updated ?? '');
  const value = updated(field);
  const wholeDate = () => dayjs(value).format(DateFormat.Client);
  const weekday = () => dayjs(value).format('dddd');

  const changes: Record<string, () => string> = {
    slotDate: () => {
      if (isExactTime) {
        return diff?.slotStartTime
          ? `time to ${wholeDate()}, ${clock(updated('slotStartTime'))}`
          : `date to ${wholeDate()}`;
      }
      return diff?.slotInDay
        ? `timeslot to ${weekday()} ${partOfDay(updated('slotInDay'))}`
        : `day to ${weekday()}`;
    },
    slotInDay: () => `time to ${partOfDay(value)}`,
    slotStartTime: () => `time to ${clock(value)}`,
    description: () => 'description',
    details: () => 'details',
    photoUrl: () => 'photo',
    whereIrl: () => 'location',
  };
  const change = Object.hasOwn(changes, field) && changes[field]?.();

  return change ? `${actorName} updated the ${change}` : '';
};

export type ServerActionMessageData = {
  /** Ids of the message catalogue; the first one that has a text is shown. */
  messageIds: string[];
  serverAction: ResolvedServerAction;
  availabilityId: number;
};

const {
  actorServerAvailabilityAction,
  instigatorServerAvailabilityAction,
  spectatorServerAvailabilityAction,
} = AppConstants;

const isAmong = (actions: Readonly<Record<string, string>>, type: string) =>
  Object.values(actions).includes(type);

const kindWords: Record<EIrlSubType, string> = {
  [EIrlSubType.CHILD_ONLY]: 'playdate',
  [EIrlSubType.FAMILY_GATHERING]: 'family',
};

/** What the history says about an action; none when this family is told nothing of it. */
export const getMessageDataForServerAction = (
  { id, irlSubtype, user }: Pick<Availability, 'id' | 'irlSubtype' | 'user'>,
  serverAction: ResolvedServerAction,
  self: { id: number },
): ServerActionMessageData | undefined => {
  const { type, actionUser } = serverAction;
  const isHost = user === self.id;
  const isActor = actionUser?.id === self.id;
  const isReaction = isAmong(actorServerAvailabilityAction, type);

  const isTold =
    (isHost && isAmong(instigatorServerAvailabilityAction, type)) ||
    (isActor && isReaction) ||
    (!isHost && !isActor && isAmong(spectatorServerAvailabilityAction, type));
  if (!isTold) return undefined;

  const base = `app.availability_action_message.${irlSubtype ? kindWords[irlSubtype] : ''}.${type.toLowerCase()}`;

  return {
    messageIds: [
      ...(isHost || isReaction ? [`${base}.instigator`] : []),
      ...(isActor && !isReaction ? [`${base}.actor`] : []),
      base,
    ],
    serverAction,
    availabilityId: id,
  };
};
