import { TimeSlotRanges } from '../../../src/constants/timeSlots';
import { EReactionType, GroupChatMuteType, type Availability } from '../records';
import { forbidden, notFound, Refusal } from '../refusal';
import { muteChat, type Actor } from './chats';
import { hour } from './clock';
import type { Push } from './events';
import { inviteesOf, writeHistory } from './getTogethers';
import type { World } from './world';

/** In this machine's time zone, as the app counts in the phone's. */
const endOf = ({ slotDate, slotInDay, slotStartTime, slotEndTime }: Availability): number => {
  const at = (time: string) => new Date(`${slotDate}T${time}`).getTime();
  if (slotEndTime) return at(slotEndTime);
  if (!slotInDay) return at(slotStartTime ?? '00:00') + 2 * hour;
  const { max } = TimeSlotRanges[slotInDay];

  return new Date(at('00:00')).setHours(max.hour, max.minute);
};

export const hasEnded = (world: World, getTogether: Availability) => world.clock.now() > endOf(getTogether);

/** What an answer is called in the history. */
export const answerAction = (getTogether: Availability, type: EReactionType) => {
  if (type === EReactionType.FINGERS_CROSSED) return 'REACTED_FINGERS_CROSSED';

  return inviteesOf(getTogether).length === 1 ? 'REACTED_WAVE' : 'REACTED_WAVE_GROUP';
};

/** A family has one answer, which its next one replaces. */
export const answerGetTogether = (
  world: World,
  actor: Actor,
  id: number,
  { type, comment }: { type: EReactionType; comment?: string },
): Push[] => {
  const { household, member } = actor;
  const before = world.availabilities.get(id);
  if (!before) throw notFound('get-together');
  if (before.user === household.id || !inviteesOf(before).includes(household.id)) {
    throw forbidden('Only an invited family can answer.');
  }
  if (hasEnded(world, before)) throw new Refusal(400, { userError: 'This event has already ended.' });

  const answer = {
    id: world.nextId(),
    type,
    fromUser: household.id,
    fromFamilyMember: member,
    comment: comment?.trim() || null,
    isAuto: false,
    ts: world.clock.stamp(),
  };
  const getTogether = {
    ...before,
    reactions: [...(before.reactions ?? []).filter(({ fromUser }) => fromUser !== household.id), answer],
    _nsVersion: world.versions.next(),
  };
  world.availabilities.set(id, getTogether);

  const action = answerAction(getTogether, type);
  if (action === 'REACTED_WAVE_GROUP' && getTogether.toolChat) {
    muteChat(world, household, getTogether.toolChat, GroupChatMuteType.ALWAYS);
  }

  const joins = type === EReactionType.FINGERS_CROSSED;
  const event: Push['event'] = {
    actionType: joins ? 'availability-reacted-fingers-crossed' : 'availability-reacted-wave',
    actionAvailabilityId: id,
    actionUserId: household.id,
    actionFamilyMemberId: member,
    actionProfileImageUrl: household.profilePhotoUrl ?? undefined,
  };
  const alert = {
    title: getTogether.description ?? '',
    body: `${household.familyName} ${joins ? 'are joining!' : 'can’t join this time.'}`,
  };

  return [
    { to: [getTogether.user], event, alert },
    { to: inviteesOf(getTogether), event },
    // Stamped after the answer: by that the app knows the line which announces the present one.
    ...writeHistory(world, getTogether, actor, action),
  ];
};
