/*
 * Builds a new world on each call by passing the same object through a fixed sequence of steps,
 * each of which adds to it or changes it in place. Later steps look up by name what earlier ones
 * stored, so communities and families come first.
 */
import { createWorld, type World } from '../world';
import { addCalendars } from './calendars';
import { addCareTools } from './careTools';
import { addTalk, markWhatIsRead, sortPosts } from './chats';
import { addCommunities } from './communities';
import { addDirectoryProfiles } from './directoryProfiles';
import { addEmails } from './emails';
import { addFamilies } from './families';
import { addFyis } from './fyis';
import { addGetTogethers } from './getTogethers';
import { addGuidance } from './guidance';
import { addMedia } from './media';
import { addNewcomers } from './newcomers';
import { fillInProfiles } from './profiles';
import { addOpenInvitations } from './invitations';

/** Two schools, a club and about forty families, as they are when the server starts. */
export const sampleWorld = (): World => {
  const world = createWorld();
  addCommunities(world);
  addFamilies(world);
  // Throws if a member it describes is missing, so the families must be in place.
  fillInProfiles(world);
  addNewcomers(world);
  addTalk(world);
  addMedia(world);
  addGetTogethers(world);
  addCareTools(world);
  addFyis(world);
  addEmails(world);
  addCalendars(world);
  addOpenInvitations(world);
  addDirectoryProfiles(world);
  addGuidance(world);
  // These two stay at the end so that they cover the posts of all the steps above.
  sortPosts(world);
  markWhatIsRead(world);
  return world;
};
