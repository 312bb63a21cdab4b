import { connection } from './client';
import { account } from './endpoints/account';
import { careTools } from './endpoints/careTools';
import { chats } from './endpoints/chats';
import { communityFyis } from './endpoints/communityFyis';
import { directories } from './endpoints/directories';
import { familyMembers } from './endpoints/familyMembers';
import { files } from './endpoints/files';
import { friends } from './endpoints/friends';
import { general } from './endpoints/general';
import { getTogethers } from './endpoints/getTogethers';

/**
 * The only way to the REST API: one operation for each endpoint. An operation
 * answers the converted body and lets every failure through to its caller.
 */
export const BackendService = {
  ...connection,
  ...account,
  ...familyMembers,
  ...friends,
  ...chats,
  ...directories,
  ...getTogethers,
  ...careTools,
  ...communityFyis,
  ...files,
  ...general,
};
