import { createWorld, type World } from '../world';
import { addCareTools } from './careTools';
import { addTalk, markWhatIsRead, sortPosts } from './chats';
import { addCommunities } from './communities';
import { addFamilies } from './families';
import { addFyis } from './fyis';
import { addGetTogethers } from './getTogethers';
import { addMedia } from './media';
import { addNewcomers } from './newcomers';
import { addOpenInvitations } from './invitations';

/** Two schools, a club and about forty families, as they are when the server starts. */
export const sampleWorld = (): World => {
  const world = createWorld();
  addCommunities(world);
  addFamilies(world);
  addNewcomers(world);
  addTalk(world);
  addMedia(world);
  addGetTogethers(world);
  addCareTools(world);
  addFyis(world);
  addOpenInvitations(world);
  sortPosts(world);
  markWhatIsRead(world);
  return world;
};
