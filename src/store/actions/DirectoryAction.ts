import { EUploadToDirectory } from '../../constants';
import { goneRecord, isGone, withErrorRecord, withRecordForStatus } from '../../errors';
import {
  BackendService,
  type DirectoryChanges,
  type DirectoryStructureSetup,
  type NewDirectory,
  type ProfileFileBody,
  type ProfileLinkBody,
} from '../../services';
import type {
  Directory,
  DirectoryNotPartOf,
  DirectoryProfile,
  DirectoryProfileFile,
  DirectoryProfileLink,
} from '../../types';
import { ObjectUtil } from '../../utils';
import { toDirectory } from '../model';
import { select } from '../selectors';
import { userSlice } from '../slices';
import type { AppThunk } from '../types';
import { AppDataAction } from './AppDataAction';
import { reportQuietly } from './reportQuietly';
import { UserAction } from './UserAction';

const { addOrUpdateDirectory, addOrUpdateNotPartOfDirectory } = userSlice.actions;

// The change is made by the time the reloading begins: a failure there must not invite to make it again.

const reloadUser = (): AppThunk<Promise<unknown>> => dispatch =>
  dispatch(UserAction.fetchMyUserInfo()).catch(reportQuietly(dispatch));

/** For the calls that answer the changed directory; there is none where what to be deleted had gone already. */
const storeAnswer =
  (request: () => Promise<Directory | undefined>): AppThunk<Promise<Directory | undefined>> =>
  async dispatch => {
    const directory = await request();
    if (directory) dispatch(addOrUpdateDirectory(directory));
    else await dispatch(reloadUser());

    return directory;
  };

/** Resolves with the new entry: the latest in the answer. */
const addEntry =
  <Kind extends 'links' | 'files'>(
    kind: Kind,
    request: () => Promise<Directory>,
  ): AppThunk<Promise<DirectoryProfile[Kind][number]>> =>
  async dispatch => {
    const root = await dispatch(storeAnswer(request));
    const [latest] = [...(root?.profile?.[kind] ?? [])].sort(ObjectUtil.compare('-id'));
    if (!latest) throw new Error('The answer lacks what was added');

    return latest;
  };

const changeEntry =
  (noun: 'link' | 'file', request: () => Promise<Directory | undefined>): AppThunk<Promise<unknown>> =>
  async dispatch => {
    try {
      return await dispatch(storeAnswer(request));
    } catch (error) {
      const told = withRecordForStatus(error, { 404: goneRecord(noun) });
      if (isGone(told)) await dispatch(reloadUser());
      throw told;
    }
  };

/** The request replaces the whole entry, so it builds on the newest one. */
const editEntry =
  <Kind extends 'links' | 'files'>(
    kind: Kind,
    profileId: number,
    id: number,
    request: (newest: DirectoryProfile[Kind][number]) => Promise<Directory>,
  ): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const noun = kind === 'links' ? 'link' : 'file';
    await dispatch(UserAction.fetchMyUserInfo());
    const root = Object.values(select.selfUser.directoryMap(getState())).find(
      directory => directory?.profile?.id === profileId,
    );
    const entries: DirectoryProfile[Kind][number][] = root?.profile?.[kind] ?? [];
    const newest = entries.find(entry => entry.id === id);
    if (!newest) throw withErrorRecord(new Error(`The ${noun} ${id} is gone`), goneRecord(noun));

    return dispatch(changeEntry(noun, () => request(newest)));
  };

const reloadAll = (): AppThunk<Promise<unknown>> => dispatch =>
  dispatch(AppDataAction.fetchAllData()).catch(reportQuietly(dispatch));

const joinDirectory =
  (directoryId: number): AppThunk<Promise<void>> =>
  async dispatch => {
    await BackendService.joinDirectory(directoryId);
    await dispatch(reloadUser());
  };

const leaveDirectory =
  (directoryId: number): AppThunk<Promise<void>> =>
  async dispatch => {
    await BackendService.leaveDirectory(directoryId);
    await dispatch(reloadAll());
  };

export const DirectoryAction = {
  joinDirectory,
  leaveDirectory,

  createAndMaybeJoin:
    (
      body: Omit<NewDirectory, 'joinDirectory'>,
      join: boolean,
      key?: string,
    ): AppThunk<Promise<DirectoryNotPartOf>> =>
    async dispatch => {
      const directory = await BackendService.createNewDirectory({ ...body, joinDirectory: join }, key).catch(
        (error: unknown) => {
          throw withRecordForStatus(error, { 404: goneRecord('grouping') });
        },
      );
      await dispatch(reloadUser());

      return directory;
    },

  /** Without `shouldBeMember` the family stays in or out, as it is by now. */
  updateAndMaybeJoinOrLeave:
    (
      directoryId: number,
      changes: DirectoryChanges,
      shouldBeMember?: boolean,
    ): AppThunk<Promise<Directory | null>> =>
    async (dispatch, getState) => {
      const answer = await BackendService.updateDirectory(directoryId, changes);
      const stored = select.selfUser.directoryById(getState(), directoryId);

      if (shouldBeMember === !!stored?.notPartOf) {
        await dispatch(shouldBeMember ? joinDirectory(answer.id) : leaveDirectory(answer.id));
      } else if (stored?.notPartOf) {
        dispatch(addOrUpdateNotPartOfDirectory(answer));
      } else if (stored) {
        const { name, directoryOpportunitySize, directoryZipcode, _nsVersion } = toDirectory(answer);
        const changes = { name, directoryOpportunitySize, directoryZipcode, _nsVersion };
        dispatch(addOrUpdateDirectory({ ...stored, ...changes }));
      }

      return select.selfUser.directoryById(getState(), directoryId);
    },

  deleteDirectory:
    (directoryId: number): AppThunk<Promise<void>> =>
    async dispatch => {
      await BackendService.deleteDirectory(directoryId);
      await dispatch(reloadAll());
    },

  /** Makes a whole tree at once; resolves with its root. */
  setupDirectoryStructure:
    (structure: DirectoryStructureSetup, key?: string): AppThunk<Promise<DirectoryNotPartOf>> =>
    async dispatch => {
      const root = await BackendService.setupDirectoryStructure(structure, key);
      await dispatch(reloadUser());

      return root;
    },

  /** The answer has the shape of a joined directory also for an administrator who has not joined it. */
  resetJoinLink:
    (directoryId: number): AppThunk<Promise<Directory>> =>
    async (dispatch, getState) => {
      const answer = await BackendService.resetDirectoryInviteLink(directoryId);
      const { directoryInviteLink, _nsVersion } = answer;
      const notJoined = select.selfUser
        .data(getState())
        .directoriesNotPartOf?.find(({ id }) => id === directoryId);

      dispatch(
        notJoined
          ? addOrUpdateNotPartOfDirectory({ ...notJoined, directoryInviteLink, _nsVersion })
          : addOrUpdateDirectory(answer),
      );

      return answer;
    },

  setHasStartedCalendarSetup: (directoryId: number) =>
    storeAnswer(() => BackendService.setHasStartedCalendarSetup(directoryId)),

  setHasFinishedCalendarSetup: (directoryId: number) =>
    storeAnswer(() => BackendService.setHasFinishedCalendarSetup(directoryId)),

  skipCalendarSetup: (directoryId: number) =>
    storeAnswer(() => BackendService.skipCalendarSetup(directoryId)),

  uploadDirectorySnapshot: (directoryId: number, localPicture: string) =>
    storeAnswer(async () => {
      const folder = `${EUploadToDirectory.DIRECTORY}/${directoryId}`;
      const storedName = await BackendService.uploadFile(localPicture, folder);

      return BackendService.setDirectoryTabSnapshot(directoryId, storedName);
    }),

  /** Resolves with the stored name, for the entry that is added afterwards. */
  uploadProfileFile:
    (profileId: number, localFile: string): AppThunk<Promise<string>> =>
    () =>
      BackendService.uploadFile(localFile, `${EUploadToDirectory.DIRECTORY_PROFILE}/${profileId}`),

  // The links and files of a root's profile; each call answers the whole root.

  addProfileLink: (profileId: number, link: ProfileLinkBody, key?: string) =>
    addEntry('links', () => BackendService.addProfileLink(profileId, link, key)),

  editProfileLink: (
    profileId: number,
    linkId: number,
    change: (newest: DirectoryProfileLink) => ProfileLinkBody,
  ) =>
    editEntry('links', profileId, linkId, newest =>
      BackendService.editProfileLink(profileId, linkId, change(newest)),
    ),

  deleteProfileLink: (profileId: number, linkId: number) =>
    changeEntry('link', () => BackendService.deleteProfileLink(profileId, linkId)),

  addProfileFile: (profileId: number, file: ProfileFileBody, key?: string) =>
    addEntry('files', () => BackendService.addProfileFile(profileId, file, key)),

  editProfileFile: (
    profileId: number,
    fileId: number,
    change: (newest: DirectoryProfileFile) => ProfileFileBody,
  ) =>
    editEntry('files', profileId, fileId, newest =>
      BackendService.editProfileFile(profileId, fileId, change(newest)),
    ),

  deleteProfileFile: (profileId: number, fileId: number) =>
    changeEntry('file', () => BackendService.deleteProfileFile(profileId, fileId)),
};
