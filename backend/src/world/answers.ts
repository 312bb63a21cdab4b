import { EReactionType, GroupChatMuteType, type Availability } from '../records';
import { refused } from '../refusal';
import { muteChat, type Actor } from './chats';
import { endOfPart, hour, instantOf } from './clock';
import type { Push } from './events';
import { invitationFor, inviteesOf, writeHistory } from './getTogethers';
import type { World } from './world';

const endOf = ({ slotDate, slotInDay, slotStartTime, slotEndTime }: Availability): number => {
  if (slotEndTime) return instantOf(slotDate, slotEndTime);
  return slotInDay
    ? endOfPart(slotDate, slotInDay)
    : instantOf(slotDate, slotStartTime ?? '00:00') + 2 * hour;
};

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
  const before = invitationFor(world, household, id);
  if (world.clock.now() > endOf(before)) throw refused('This event has already ended.');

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
