/*
 * Builds and edits the tree of directories, and lets households join or leave its communities.
 * Bodies are validated and normalised by the schemas, then a world function checks and makes the
 * change and returns pushes. Those are appended to request.news, which must already hold a list by
 * the time a handler runs. Changes with something to show answer with the directory in one of two
 * views; deleting and leaving answer with nothing.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { array, mixed, number, object, string } from 'yup';

import { bodyOf, callerOf, idOf, nothing } from '../api';
import { flag, oneOf, text, type FieldsOf } from '../fields';
import {
  EDirectorySourceType,
  EDirectoryType,
  NumberConstant,
  type DirectoryChanges,
  type DirectoryStructureSetup,
  type NewDirectory,
} from '../records';
import { notJoinedDirectory, ownDirectory } from '../world/directories';
import type { Push } from '../world/events';
import { setUpStructure } from '../world/newCommunities';
import {
  changeDirectory,
  createDirectory,
  deleteDirectory,
  joinDirectory,
  leaveDirectory,
  resetInviteLink,
  treeChanged,
} from '../world/structure';
import type { Community, World } from '../world/world';

/**
 * A name needs at least one visible character and has a length limit, but may be absent. Schemas
 * that can't do without it add required().
 */
const name = text.matches(/\S/, 'A name cannot be blank.').max(NumberConstant.DIRECTORY_NAME_MAX);
/**
 * Accepts five digits, an empty string or null; "9720" is refused.
 */
const zipcode = string()
  .nullable()
  .matches(/^(\d{5})?$/);

/** A form sends it as it was typed. */
const size = mixed<number>().transform((sent: unknown) => {
  const families = Number(sent);
  return Number.isFinite(families) && families > 0 ? Math.ceil(families) : -1;
});

/**
 * Up to 500 paths, each a list of one to ten names from the root downwards. Both null and a
 * missing list become an empty one, so setUpStructure needs no check for either.
 */
const paths = array(array(name.required()).min(1).max(10).required())
  .max(500)
  .transform((sent: unknown) => sent ?? [])
  .default([]);

const setupBody = object({
  subdirectories: paths,
  subdirectoriesWithMembership: paths,
  subdirectoriesWithAiBuddy: paths,
  directoryType: oneOf(EDirectoryType).required(),
  rootOpportunitySize: size.default(-1),
  defaultTerminalOpportunitySize: size.default(-1),
  zipcode,
  sourceType: oneOf(EDirectorySourceType),
  isStructureComplete: flag,
} satisfies FieldsOf<DirectoryStructureSetup>);

const newBody = object({
  name: name.required(),
  parentDir: number().required(),
  isMacroDir: flag.default(false),
  type: oneOf(EDirectoryType),
  opportunitySize: size.default(-1),
  joinDirectory: flag,
} satisfies FieldsOf<NewDirectory>);

/**
 * Nothing is required, so a change may carry the name alone. The size has no default here, as a
 * default of -1 would reset it on a plain rename.
 */
const changesBody = object({ name, opportunitySize: size, zipcode } satisfies FieldsOf<DirectoryChanges>);

export const structureRoutes = (api: FastifyInstance, world: World) => {
  const householdOf = (request: FastifyRequest) => callerOf(request).household;

  // The change has already been made when this is called, since it is passed in as an argument.
  // The view therefore shows the community as it is afterwards.
  const answer = <Shape>(
    request: FastifyRequest,
    view: (...args: Parameters<typeof ownDirectory>) => Shape,
    { community, pushes }: { community: Community; pushes: Push[] },
  ) => {
    request.news.push(...pushes);
    return view(world, householdOf(request), community);
  };

  api.post('/corvane/directories/setup_directory_structure', async request => {
    const { root, pushes } = setUpStructure(world, callerOf(request), bodyOf(setupBody, request));
    // The news that the tree changed is put ahead of the pushes from the set-up itself.
    return answer(request, notJoinedDirectory, {
      community: root,
      pushes: [treeChanged(world, root.id), ...pushes],
    });
  });

  api.post('/corvane/directories', async request =>
    answer(
      request,
      notJoinedDirectory,
      createDirectory(world, householdOf(request), bodyOf(newBody, request)),
    ),
  );

  // Uses the view for a directory that was not joined, as creating does; resetting the link and
  // joining use ownDirectory instead.
  api.patch('/corvane/directories/:id', async request => {
    const change = changeDirectory(world, householdOf(request), idOf(request), bodyOf(changesBody, request));
    return answer(request, notJoinedDirectory, change);
  });

  api.delete('/corvane/directories/:id', async (request, reply) => {
    request.news.push(...deleteDirectory(world, householdOf(request), idOf(request)));
    return nothing(reply);
  });

  api.post('/corvane/directories/:id/reset_invite_link', async request =>
    answer(request, ownDirectory, resetInviteLink(world, householdOf(request), idOf(request))),
  );

  api.post('/corvane/directories/:id/join', async request =>
    answer(request, ownDirectory, joinDirectory(world, householdOf(request), idOf(request))),
  );

  // Once the household has left there is no directory of its own to show, so the pushes are queued
  // directly and the reply stays empty.
  api.post('/corvane/directories/:id/leave', async (request, reply) => {
    request.news.push(...leaveDirectory(world, householdOf(request), idOf(request)));
    return nothing(reply);
  });
};
