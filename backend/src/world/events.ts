import type { EPostType } from '../records';
import { belongsTo, sharesCommunity } from './directories';
import type { Household, World } from './world';

/** What the app is told; it fetches the records themselves. */
type RemoteEvent = {
  actionType:
    | 'no-op'
    | 'all-data-changed'
    | 'user-deleted'
    | 'self-details-changed'
    | 'user-details-changed'
    | 'friend-details-changed'
    | 'user-signed-up'
    | 'availability-created'
    | 'availability-updated'
    | 'availability-deleted'
    | 'availability-reacted-fingers-crossed'
    | 'availability-reacted-wave'
    | `care-${'ask' | 'offer' | 'swap'}-${'updated' | 'deleted'}`
    | 'fyi-created'
    | 'fyi-recurrences-created'
    | 'fyi-updated'
    | 'fyi-deleted'
    | 'group-chat-created'
    | 'group-chat-updated'
    | 'group-chat-deleted'
    | 'group-chat-posted-message'
    | 'group-chat-posted-admin-message'
    | 'group-chat-post-updated';
  actionUserId?: number;
  actionFamilyMemberId?: number;
  actionProfileImageUrl?: string;
  actionAvailabilityId?: number;
  actionCareAskId?: number;
  actionCareOfferId?: number;
  actionCareSwapId?: number;
  actionFyiId?: number;
  actionGroupChatId?: number;
  actionGroupChatPostId?: number;
  actionGroupChatPostType?: EPostType;
  actionRelatedToolId?: number;
};

export type Push = {
  /** Households; all their phones are told. */
  to: number[];
  event: RemoteEvent;
  /** Absent for news that changes what is on screen and says nothing. */
  alert?: { title: string; body: string };
  /** The phone that made the change knows already. */
  exceptSender?: boolean;
};

export const neighboursOf = (world: World, household: Household): number[] => {
  const communities = belongsTo(world, household);
  return [...world.households.values()]
    .filter(other => other !== household && sharesCommunity(world, communities, other))
    .map(other => other.id);
};

export const ownRecordChanged = (household: Household): Push => ({
  to: [household.id],
  event: { actionType: 'self-details-changed', actionUserId: household.id },
  exceptSender: true,
});

export const publicRecordChanged = (world: World, household: Household): Push => ({
  to: neighboursOf(world, household),
  event: { actionType: 'user-details-changed', actionUserId: household.id },
});

export const householdChanged = (world: World, household: Household): Push[] => [
  ownRecordChanged(household),
  publicRecordChanged(world, household),
];
