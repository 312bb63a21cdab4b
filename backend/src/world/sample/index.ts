import { createWorld, type World } from '../world';
import { addTalk, markWhatIsRead } from './chats';
import { addCommunities } from './communities';
import { addFamilies } from './families';
import { addTools } from './tools';

/** Two schools, a club and about forty families, as they are when the server starts. */
export const sampleWorld = (): World => {
  const world = createWorld();
  addCommunities(world);
  addFamilies(world);
  addTalk(world);
  addTools(world);
  markWhatIsRead(world);
  return world;
};
