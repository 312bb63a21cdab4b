import { EIrlSubType, EReactionType } from '../../constants';
import type { ResolvedAvailability } from './availabilities';
import { getJoiningParts, getResponderRepresentation, getUserIdsWithReactionType } from './availabilityTexts';

type Answered = Pick<ResolvedAvailability, 'reactions'>;

/** The latest one counts. */
export const getAnswerOf = ({ reactions }: Answered, userId: number) =>
  reactions?.findLast(({ fromUser }) => fromUser?.id === userId);

export const hasJoiners = ({ reactions = [] }: Answered): boolean =>
  reactions.some(({ type }) => type === EReactionType.FINGERS_CROSSED);

/** The host has no answer to give. */
export const hasAnswered = (availability: Answered & { user: number }, userId: number): boolean =>
  availability.user === userId || !!getAnswerOf(availability, userId);

export type AnswerStatus = {
  isPast: boolean;
  isJoining: boolean;
  isDeclined: boolean;
  text: string;
  /** How the text begins, if with anybody's name. Where room is short only they are cut. */
  names: string;
};

/** How a get-together stands, as one family is told; none while there is nothing to tell. */
export const getAnswerStatus = (
  availability: ResolvedAvailability,
  selfId: number,
  isPast: boolean,
): AnswerStatus | undefined => {
  const { user, irlSubtype, visibilitySelections: invitees = [] } = availability;
  const own = getAnswerOf(availability, selfId);
  const decliners = new Set(getUserIdsWithReactionType(availability, EReactionType.WAVE));

  const isJoining = hasJoiners(availability);
  const isDeclined =
    (user === selfId && invitees.length === decliners.size) || own?.type === EReactionType.WAVE;
  if (!isPast && !isJoining && !isDeclined) return undefined;

  const getParts = (): [names: string, rest: string] => {
    if (isPast) return ['', 'This event is in the past'];
    if (isJoining) return getJoiningParts(availability, selfId) ?? ['', 'Somebody is joining'];
    if (!own?.fromUser) return ['', 'No one can make it'];
    const isPlaydate = irlSubtype === EIrlSubType.CHILD_ONLY;

    return [
      getResponderRepresentation(own.fromUser, invitees, isPlaydate, selfId).subjectName,
      "can't make it",
    ];
  };
  const [names, rest] = getParts();

  return { isPast, isJoining, isDeclined, names, text: `${names && `${names} `}${rest}!` };
};
