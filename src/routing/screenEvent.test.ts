import { allActiveChats, RouteConstants } from '../constants';
import { AppStateAction } from '../store/actions';
import { makeDirectory } from '../store/testing/factories';
import { makeStore } from '../store/testing/store';
import { getActiveRouteName } from './rootNavigation';
import { communityOfTab } from './screenEvent';

it('names the community that a tab shows', async () => {
  const store = makeStore();
  const communityOf = (name: string) => communityOfTab(store.getState(), name);

  expect(communityOf(RouteConstants.private.GROUP_CHAT_LIST)).toEqual({
    directoryName: allActiveChats.name,
    directoryId: -2,
  });
  expect(communityOf(RouteConstants.private.FEED)).toEqual({});

  await store.dispatch(
    AppStateAction.setPermVars({ tabsSelectedDirectory: makeDirectory({ id: 5, name: 'Chess club' }) }),
  );
  expect(communityOf(RouteConstants.private.DIRECTORY)).toEqual({
    directoryName: 'Chess club',
    directoryId: 5,
  });
});

it('finds the innermost focused route', () => {
  const tabs = { index: 1, routes: [{ name: 'feed' }, { name: 'chats' }] };

  expect(getActiveRouteName({ routes: [{ name: 'main', state: tabs }, { name: 'sheet' }] })).toBe('chats');
});
