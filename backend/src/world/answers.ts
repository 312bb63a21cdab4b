import { EReactionType, GroupChatMuteType, type Availability } from '../records';
import { refused } from '../refusal';
import { muteChat, type Actor } from './chats';
import type { Push } from './events';
import { hasEnded, hasMuted, invitationFor, inviteesOf, writeHistory } from './getTogethers';
import type { World } from './world';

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
  if (hasEnded(world, before)) throw refused('This event has already ended.');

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

  const isMuted = hasMuted(getTogether, household.id);
  if (getTogether.toolChat && isMuted !== hasMuted(before, household.id)) {
    const muting = isMuted ? GroupChatMuteType.ALWAYS : GroupChatMuteType.NONE;
    muteChat(world, household, getTogether.toolChat, muting);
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
    ...writeHistory(world, getTogether, actor, answerAction(getTogether, type)),
  ];
};
