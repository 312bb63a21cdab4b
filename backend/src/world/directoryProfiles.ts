/** The links and documents that the families of a school or club share in its profile. */
import { notFound, refused } from '../refusal';
import {
  EUploadToDirectory,
  type Directory,
  type DirectoryProfile,
  type DirectoryProfileEntry,
  type DirectoryProfileLink,
} from '../records';
import { administers, joinedOrAdministered, membersOf, ownDirectory, rootOf } from './directories';
import { ownRecordChanged, type Push } from './events';
import { mediaAddress } from './files';
import type { Household, World } from './world';

/**
 * The kind plus an "s" is the name of the profile's list, `links` or `files`, so a further kind
 * needs a list named that way.
 */
export type EntryKind = 'link' | 'file';

/**
 * What can change after sharing; `targetDirectory` is left out, so an entry stays with the
 * community it was created for.
 */
type Editable = Pick<DirectoryProfileEntry, 'description' | 'pinned'>;
type NewEntry = Editable & Pick<DirectoryProfileEntry, 'targetDirectory'>;

export const emptyProfile = (world: World): DirectoryProfile => ({
  id: world.nextId(),
  links: [],
  files: [],
  addresses: [],
  phoneNumbers: [],
  emailAddresses: [],
});

/** What a change does to a profile; `rootId` is the school or club that has it. */
export type ProfileChange = (
  world: World,
  household: Household,
  place: { rootId: number; profile: DirectoryProfile },
) => void;

/**
 * Throws before anything is stored, so a refused entry leaves the profile as it was.
 */
const newEntry = (
  world: World,
  household: Household,
  rootId: number,
  { description, pinned, targetDirectory }: NewEntry,
): DirectoryProfileEntry => {
  // `has` comes first because `rootOf` throws its own not-found error for an unknown id.
  if (!world.directories.has(targetDirectory) || rootOf(world, targetDirectory) !== rootId) {
    throw refused('That community is not part of this school or club.');
  }
  if (!joinedOrAdministered(world, household).has(targetDirectory)) {
    throw refused('You can only share with communities that you belong to.', 403);
  }
  // One stamp serves both times: a second call would give a later one, and a new entry would look
  // edited.
  const now = world.clock.stamp();
  const origin = { id: world.nextId(), creator: household.id, createdTs: now, updatedTs: now };

  return { ...origin, description, pinned, targetDirectory };
};

export const addLink =
  (link: NewEntry & Pick<DirectoryProfileLink, 'url' | 'previewText' | 'previewImageUrl'>): ProfileChange =>
  (world, household, { rootId, profile }) => {
    const entry = newEntry(world, household, rootId, link);
    if (!/^https?:\/\//i.test(link.url) || !URL.canParse(link.url)) {
      throw refused('A link must start with http:// or https://.');
    }
    // `entry` is spread last, so its id, creator and times win over fields of the same name in
    // `link`.
    profile.links.push({ ...link, ...entry });
  };

export const addFile =
  (file: NewEntry & { name: string; filename: string }): ProfileChange =>
  (world, household, { rootId, profile }) => {
    const entry = newEntry(world, household, rootId, file);
    // The profile's id is part of the path, so a file uploaded under another profile's id is not
    // found here.
    const path = `${EUploadToDirectory.DIRECTORY_PROFILE}/${profile.id}/${file.filename}`;
    if (!world.files.has(path)) throw refused('Please upload a file first.');
    profile.files.push({ ...entry, name: file.name || file.filename, fileUrl: mediaAddress(path) });
  };

const changeEntry =
  (
    kind: EntryKind,
    id: number,
    change: (entry: DirectoryProfileEntry, entries: DirectoryProfileEntry[], world: World) => void,
  ): ProfileChange =>
  (world, household, { rootId, profile }) => {
    // This is the profile's own array, not a copy, so a splice in `change` takes effect in the
    // profile.
    const entries: DirectoryProfileEntry[] = profile[`${kind}s`];
    const entry = entries.find(candidate => candidate.id === id);
    if (!entry) throw notFound(kind);
    if (entry.creator !== household.id && !administers(world, household, rootId)) {
      throw refused(`Only the family that added this ${kind} or an admin can change it.`, 403);
    }
    change(entry, entries, world);
  };

/**
 * `updatedTs` is assigned last and wins over `changes`; a key that is present but undefined would
 * still overwrite the old value.
 */
export const editEntry = (kind: EntryKind, id: number, changes: Editable) =>
  changeEntry(kind, id, (entry, _, { clock }) => Object.assign(entry, changes, { updatedTs: clock.stamp() }));

/**
 * `entry` was found in this same array, so `indexOf` cannot give -1, which would remove the last
 * entry.
 */
export const deleteEntry = (kind: EntryKind, id: number) =>
  changeEntry(kind, id, (entry, entries) => entries.splice(entries.indexOf(entry), 1));

/** The profile is part of the own record of every family of the school, so all of them are told. */
export const changeProfile = (
  world: World,
  household: Household,
  profileId: number,
  change: ProfileChange,
): { root: Directory; pushes: Push[] } => {
  const root = [...world.directories.values()].find(({ profile }) => profile?.id === profileId);
  if (!root?.profile) throw notFound('profile');
  const members = membersOf(world, root.id);
  // Compares by identity, so `household` has to be the very object held in `world.households`.
  if (!members.includes(household)) throw refused('Only members can change this profile.', 403);

  // A refusal throws here, so the version rises and families are told only after a change that
  // went through.
  change(world, household, { rootId: root.id, profile: root.profile });
  root._nsVersion = world.versions.next();

  // Built after the new version is set, so that the returned copy carries it.
  return {
    root: ownDirectory(world, household, root),
    pushes: members.map(ownRecordChanged),
  };
};
