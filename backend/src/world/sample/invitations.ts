/*
 * Leaves two households in Room 9 with their set-up unfinished, then changes communities that
 * already exist: one loses its invite code, and the grid pictures are handed out.
 */
import { drawnPath } from '../../pictures/drawnPath';
import { EUserDataSource } from '../../records';
import { mediaAddress } from '../files';
import { addHousehold, joinCommunity } from '../households';
import { addMember } from '../members';
import type { Household, World } from '../world';
import { communityNamed } from './communities';
import { daysAgo } from './times';

/**
 * Returns the member, not the household, so that the caller can go on changing it, as the draft
 * does to add its email.
 */
const addToRoom9 = (world: World, record: Partial<Household>, adult: Parameters<typeof addMember>[2]) => {
  const household = addHousehold(world, record);
  const member = addMember(world, household, { ...adult, createdTs: daysAgo(world, 6) });
  joinCommunity(world, household, communityNamed(world, 'Room 9').id, daysAgo(world, 6));
  return member;
};

/** Invitations that got stuck halfway, a class that has no link, and one whose grid nobody has pictured yet. */
export const addOpenInvitations = (world: World) => {
  const draft = addToRoom9(world, { isDraftAccount: true, dataSource: EUserDataSource.INVITE }, { name: '' });
  draft.profileEmail = { email: 'jo.varga@example.com', isVisibleOnProfile: false, isVerified: false };
  addToRoom9(
    world,
    { familyName: 'Quintero', dataSource: EUserDataSource.WHATSAPP_STYLE_LINK },
    { name: 'Pilar', lastName: 'Quintero', approvedPhone: '+12003000012', phoneHasAccountAccess: true },
  );

  communityNamed(world, 'Dolphins').inviteCode = null;

  // Reaches only the communities present at this moment; one that is added later has to bring its
  // own picture. The exception goes by name alone.
  for (const community of world.directories.values()) {
    if (community.name !== 'Room 4')
      community.directoryTabSnapshotUrl = mediaAddress(drawnPath.scene('garden'));
  }
};
