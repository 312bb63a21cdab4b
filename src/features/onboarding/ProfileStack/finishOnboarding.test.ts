import { EDirectoryType, EPostType } from '../../../constants';
import { BackendService } from '../../../services';
import { select } from '../../../store/selectors';
import { pendingMessageSlice, userFlagSlice, userSlice } from '../../../store/slices';
import { makeDirectory, makeRefreshSnapshot, makeUser } from '../../../store/testing/factories';
import { makeStore } from '../../../store/testing/store';
import { EUserDataSource } from '../../../types';
import { Sketch } from '../../../utils';
import { finishOnboarding } from './finishOnboarding';

const administrators = makeDirectory({
  name: 'Administrators',
  directoryType: EDirectoryType.ADMIN_ONLY,
  directoryCreator: 1,
});
const joined = makeDirectory({ name: 'Bees', directoryCreator: 2 });
const created = makeDirectory({ name: 'Crickets', directoryCreator: 1 });

afterEach(() => jest.restoreAllMocks());

it.each([
  [EUserDataSource.NEW_DIRECTORY_CREATION, [created, joined, administrators], 'Crickets'],
  [EUserDataSource.NEW_DIRECTORY_CREATION, [joined, administrators], undefined],
  [EUserDataSource.INVITE, [created], undefined],
])('selects a founder’s class, ends what was begun (case %#)', async (dataSource, directories, selected) => {
  const { dispatch, getState } = makeStore();
  dispatch(userSlice.actions.updateLocalUser({ id: 1, dataSource, _nsVersion: 1 }));
  dispatch(userFlagSlice.actions.setUserFlags({ hasFinishedFamilyMembers: true, _nsVersion: 1 }));
  const user = makeUser({ id: 1, dataSource, directories, _nsVersion: 2 });
  jest.spyOn(BackendService, 'getAllData').mockResolvedValue(makeRefreshSnapshot({ user }));
  jest.spyOn(BackendService, 'setMetadata').mockResolvedValue(undefined as never);

  new Sketch().write(['survey']);
  const returned = { id: 5, groupChatId: 7, type: EPostType.MESSAGE, createdTs: '', chatKey: 'garden' };
  dispatch(pendingMessageSlice.actions.addGroupChatMessage({ data: { ...returned, place: 'field' } }));
  await dispatch(finishOnboarding());

  expect(Sketch.areBlank()).toBe(true);
  expect(getState().pendingMessages.groupChatPendingMessage).toEqual([]);
  expect(select.appState.tabsSelectedDirectory(getState())?.name).toBe(selected);
  expect(select.appState.appOpenTsForUserGuidePromo(getState())).toEqual(expect.any(String));
});
