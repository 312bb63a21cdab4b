import type { EDirectorySourceType, EDirectoryType } from '../../../constants';
import type {
  Directory,
  DirectoryNotPartOf,
  DirectoryProfileFile,
  DirectoryProfileLink,
} from '../../../types';
import { ApiPaths } from '../ApiPaths';
import { api, route } from '../client';

/** The approximate number of families, which a form sends as it was typed; -1 when not given. */
type OpportunitySize = number | string;

export type NewDirectory = {
  isMacroDir: boolean;
  name: string;
  opportunitySize: OpportunitySize;
  parentDir: number;
  type: EDirectoryType;
  /** Whether its creator joins it at once. */
  joinDirectory: boolean;
};

export type DirectoryChanges = {
  name?: string;
  opportunitySize?: OpportunitySize | null;
  /** Only on roots; an empty text for none. */
  zipcode?: string | null;
};

/** Each community as the list of names from the root down to it. */
export type DirectoryStructureSetup = {
  subdirectories: string[][];
  subdirectoriesWithMembership: string[][];
  subdirectoriesWithAiBuddy?: string[][];
  /** The root's. */
  directoryType: EDirectoryType;
  isStructureComplete: boolean;
  rootOpportunitySize: OpportunitySize;
  /** Of every community in the tree. */
  defaultTerminalOpportunitySize?: OpportunitySize;
  zipcode?: string | null;
  sourceType: EDirectorySourceType;
};

type SetByBackend = 'id' | 'creator' | 'createdTs' | 'updatedTs';

export type ProfileLinkBody = Omit<DirectoryProfileLink, SetByBackend>;
export type ProfileFileBody = Omit<DirectoryProfileFile, SetByBackend | 'fileUrl'> & {
  url: string;
  filename?: string;
};

export const directories = {
  createNewDirectory: (directory: NewDirectory, key?: string) =>
    api.post<DirectoryNotPartOf>(ApiPaths.DIRECTORIES, directory, key),

  updateDirectory: (directoryId: number, changes: DirectoryChanges) =>
    api.patch<DirectoryNotPartOf>(route(ApiPaths.DIRECTORY, { directoryId }), changes),

  deleteDirectory: (directoryId: number) => api.remove<unknown>(route(ApiPaths.DIRECTORY, { directoryId })),

  joinDirectory: (directoryId: number) => api.post<unknown>(route(ApiPaths.JOIN_DIRECTORY, { directoryId })),

  leaveDirectory: (directoryId: number) =>
    api.remove(route(ApiPaths.LEAVE_DIRECTORY, { directoryId }), {
      method: 'post',
      goneAs: [403, 404],
    }),

  resetDirectoryInviteLink: (directoryId: number) =>
    api.post<Directory>(route(ApiPaths.DIRECTORIES_RESET_INVITE_LINK, { directoryId })),

  /** `fileUrl` is the stored name of the uploaded picture. */
  setDirectoryTabSnapshot: (directoryId: number, fileUrl: string) =>
    api.post<Directory>(route(ApiPaths.DIRECTORY_UPDATE_SNAPSHOT, { directoryId }), { fileUrl }),

  setHasStartedCalendarSetup: (directoryId: number) =>
    api.post<Directory>(route(ApiPaths.DIRECTORY_HAS_STARTED_CALENDAR_SETUP, { directoryId })),

  setHasFinishedCalendarSetup: (directoryId: number) =>
    api.post<Directory>(route(ApiPaths.DIRECTORY_HAS_FINISHED_CALENDAR_SETUP, { directoryId })),

  skipCalendarSetup: (directoryId: number) =>
    api.post<Directory>(route(ApiPaths.DIRECTORY_SKIP_CALENDAR_SETUP, { directoryId })),

  setupDirectoryStructure: (structure: DirectoryStructureSetup, key?: string) =>
    api.post<DirectoryNotPartOf>(ApiPaths.DIRECTORY_STRUCTURE_SETUP, structure, key),

  importGoogleCalendar: (
    directory: number,
    calendarId: string,
    notificationsEnabled: boolean,
    key?: string,
  ) =>
    api.post<unknown>(
      ApiPaths.DIRECTORY_IMPORT_GOOGLE_CALENDAR,
      { calendarId, directory, notificationsEnabled },
      key,
    ),

  // The profile operations answer the whole root, unless what they delete was gone already.

  addProfileLink: (directoryProfileId: number, link: ProfileLinkBody, key?: string) =>
    api.post<Directory>(route(ApiPaths.DIRECTORY_PROFILE_ADD_LINK, { directoryProfileId }), link, key),

  editProfileLink: (directoryProfileId: number, linkId: number, link: ProfileLinkBody) =>
    api.patch<Directory>(route(ApiPaths.DIRECTORY_PROFILE_EDIT_LINK, { directoryProfileId }), link, {
      link_id: linkId,
    }),

  deleteProfileLink: (directoryProfileId: number, linkId: number) =>
    api.remove<Directory>(route(ApiPaths.DIRECTORY_PROFILE_DELETE_LINK, { directoryProfileId }), {
      query: { link_id: linkId },
    }),

  addProfileFile: (directoryProfileId: number, file: ProfileFileBody, key?: string) =>
    api.post<Directory>(route(ApiPaths.DIRECTORY_PROFILE_ADD_FILE, { directoryProfileId }), file, key),

  editProfileFile: (directoryProfileId: number, fileId: number, file: ProfileFileBody) =>
    api.patch<Directory>(route(ApiPaths.DIRECTORY_PROFILE_EDIT_FILE, { directoryProfileId }), file, {
      file_id: fileId,
    }),

  deleteProfileFile: (directoryProfileId: number, fileId: number) =>
    api.remove<Directory>(route(ApiPaths.DIRECTORY_PROFILE_DELETE_FILE, { directoryProfileId }), {
      query: { file_id: fileId },
    }),
};
