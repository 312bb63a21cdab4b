import { EUploadToDirectory, type EDirectoryRole } from '../../constants';
import { withRecordForStatus } from '../../errors';
import { BackendService, type FamilyMemberChanges, type NewFamilyMember } from '../../services';
import type { ActionErrorRecord, FamilyMember, ListEnvelope } from '../../types';
import { select } from '../selectors';
import { userSlice } from '../slices';
import type { AppThunk } from '../types';
import { reportQuietly } from './reportQuietly';
import { updateLocalUser } from './updateLocalUser';
import { catchUp, UserAction } from './UserAction';

export const FamilyMemberActionError = {
  INVALID_DATA: { code: 'family-member-0', message: "Couldn't save change.  Please try again." },
  NOT_FOUND: { code: 'family-member-1', message: "Family member doesn't exist" },
} satisfies Record<string, ActionErrorRecord>;

const refused: Record<number, ActionErrorRecord> = { 400: FamilyMemberActionError.INVALID_DATA };

const withRecords = async <Answer>(request: Promise<Answer>, records = refused): Promise<Answer> => {
  try {
    return await request;
  } catch (error) {
    throw withRecordForStatus(error, records);
  }
};

/** Stores what the backend answered, then reloads the household, whose other records may have changed with it. */
const saveMember =
  (member: FamilyMember): AppThunk<Promise<void>> =>
  async dispatch => {
    dispatch(
      userSlice.actions.addOrUpdateFamilyMember({ data: member, referenceVersion: member._nsVersion }),
    );
    await dispatch(UserAction.fetchMyUserInfo()).catch(reportQuietly(dispatch));
  };

const save =
  (request: () => Promise<FamilyMember>, records?: typeof refused): AppThunk<Promise<FamilyMember>> =>
  async dispatch => {
    const member = await withRecords(request(), records).catch(catchUp(dispatch));
    await dispatch(saveMember(member));

    return member;
  };

export const FamilyMemberAction = {
  saveMember,

  addFamilyMember: (member: NewFamilyMember, key?: string, localPhoto?: string) =>
    save(async () => {
      const photoFilename =
        localPhoto && (await BackendService.uploadPhoto(localPhoto, EUploadToDirectory.FAMILY_MEMBER));

      return BackendService.addFamilyMember(photoFilename ? { ...member, photoFilename } : member, key);
    }),

  addFamilyMembers:
    (members: NewFamilyMember[], key?: string): AppThunk<Promise<unknown>> =>
    async dispatch => {
      const answer = await withRecords(BackendService.addFamilyMembers(members, key));
      try {
        await dispatch(UserAction.fetchMyUserInfo());
      } catch (error) {
        // They exist by now: without them in the store, the next press would make them twice.
        const { data, _nsVersion } = answer as ListEnvelope<FamilyMember>;
        dispatch(userSlice.actions.batchAddOrUpdateFamilyMember({ data, referenceVersion: _nsVersion }));
        await reportQuietly(dispatch)(error);
      }

      return answer;
    },

  updateMemberInfo: (memberId: number, changes: FamilyMemberChanges) =>
    save(() => BackendService.updateFamilyMember(memberId, changes), {
      ...refused,
      404: FamilyMemberActionError.NOT_FOUND,
    }),

  deleteFamilyMember:
    (memberId: number): AppThunk<Promise<void>> =>
    async (dispatch, getState) => {
      await withRecords(BackendService.deleteFamilyMember(memberId));
      const familyMembers = select.selfUser.members(getState()).filter(({ id }) => id !== memberId);
      dispatch(updateLocalUser({ familyMembers }));
      await dispatch(UserAction.fetchMyUserInfo()).catch(reportQuietly(dispatch));
    },

  addDirectoryForAChild: (memberId: number, directoryId: number) =>
    save(() => BackendService.addDirectoryForAChild(memberId, directoryId)),

  removeDirectoryForAChild: (memberId: number, directoryId: number) =>
    save(() => BackendService.removeDirectoryForAChild(memberId, directoryId)),

  addDirectoryRole: (memberId: number, directoryId: number, role: EDirectoryRole) =>
    save(() => BackendService.addDirectoryRole(memberId, directoryId, role)),

  removeDirectoryRole: (memberId: number, directoryId: number, role: EDirectoryRole) =>
    save(() => BackendService.removeDirectoryRole(memberId, directoryId, role)),
};
