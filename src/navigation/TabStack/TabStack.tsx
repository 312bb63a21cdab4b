/* eslint-disable @typescript-eslint/no-require-imports -- a screen's module is loaded when its route first shows */
import { useState, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';

import { Icons, type IconProps } from '../../components';
import { RouteConstants } from '../../constants';
import { logError } from '../../errors';
import { imageCache } from '../../platform/imageCache';
import { getScreenComponent, type TabRouteParams } from '../../routing';
import { useAppDispatch, useAppSelector, useShouldShowCalendarNux, type RootState } from '../../store';
import { AppStateAction } from '../../store/actions';
import { select } from '../../store/selectors';
import { Theme } from '../../theme';
import { createBottomBarNavigator } from './createBottomBarNavigator';
import { FeedSheets } from './FeedSheets';
import { initialTab } from './initialTab';

const { DIRECTORY, FEED, GROUP_CHAT_LIST, PLUS_BUTTON_FAKE_TAB, PROFILE } = RouteConstants.private;

const Tabs = createBottomBarNavigator<TabRouteParams>();

const directory = getScreenComponent(
  () => require('../../features/directories/DirectoryScreen/DirectoryScreen').DirectoryScreen,
);
const feed = getScreenComponent(() => require('../../features/feed/FeedScreen/FeedScreen').FeedScreen);
const chats = getScreenComponent(
  () => require('../../features/chat/GroupChatList/GroupChatList').GroupChatList,
);
const profile = getScreenComponent(
  () => require('../../features/profile/SelfProfileScreen/SelfProfileScreen').SelfProfileScreen,
);

const readInitialTab = (state: RootState) => {
  const selected = select.selfUser.selectedDirectory(state);

  return initialTab({
    user: select.selfUser.data(state),
    selected,
    terminals: select.selfUser.terminalDirectories(state),
    selectedTree: select.selfUser.allDirectoriesInTree(state, selected.id),
  });
};

type IconState = { focused: boolean };

const icon = (Filled: ComponentType<IconProps>, Outlined: ComponentType<IconProps>) =>
  function TabIcon({ focused }: IconState): ReactNode {
    return focused ? <Filled width={24} height={24} /> : <Outlined width={24} height={24} />;
  };

const directoryIcon = icon(Icons.TandrelFilled, Icons.Tandrel);
const feedIcon = icon(Icons.FeedFilled, Icons.Feed);
const chatIcon = icon(Icons.ChatTabFilled, Icons.ChatTab);
const profileIcon = ({ focused }: IconState) =>
  focused ? <Icons.UserHexagonFilled width={28} height={32} /> : <Icons.UserHexagon width={28} height={28} />;

const plusIcon = () => <Icons.PlusTab width={57} height={48} style={styles.plus} />;

/** The plus button opens the share sheet. */
const NoPage = () => null;

const FeedIcon = ({ focused }: IconState) => (
  <View>
    {feedIcon({ focused })}
    {useShouldShowCalendarNux() && <View testID="calendar-dot" style={styles.calendarDot} />}
  </View>
);

/** The signed-in home. */
export const TabStack = () => {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const unreadChats = useAppSelector(state => select.common.totalUnreadChats(state));
  const [initialRouteName] = useState(() => readInitialTab(getState()));

  const noteDirectoryTouch = () => {
    dispatch(AppStateAction.setTempVars({ lastTimeDirectoryWasNavigatedTo: Date.now() }));

    // The button around the icon takes the touch.
    return false;
  };

  return (
    <>
      <Tabs.Navigator
        initialRouteName={initialRouteName}
        screenOptions={{ tabBarStyle: styles.bar }}
        screenListeners={{
          blur: () => {
            imageCache.clearMemory().catch(error => dispatch(logError(error)));
          },
        }}
      >
        <Tabs.Screen
          name={DIRECTORY}
          getComponent={directory}
          options={{
            tabBarLabel: 'Directory',
            tabBarIcon: state => (
              <View onStartShouldSetResponderCapture={noteDirectoryTouch}>{directoryIcon(state)}</View>
            ),
          }}
        />
        <Tabs.Screen
          name={FEED}
          getComponent={feed}
          options={{ tabBarLabel: 'Feed', tabBarIcon: state => <FeedIcon {...state} /> }}
        />
        <Tabs.Screen
          name={PLUS_BUTTON_FAKE_TAB}
          component={NoPage}
          options={{ tabBarLabel: 'Create', tabBarIcon: plusIcon }}
        />
        <Tabs.Screen
          name={GROUP_CHAT_LIST}
          getComponent={chats}
          options={{ tabBarLabel: 'Chats', tabBarIcon: chatIcon, badgeCount: unreadChats }}
        />
        <Tabs.Screen
          name={PROFILE}
          getComponent={profile}
          initialParams={{ isSelfUser: true }}
          options={{ tabBarLabel: 'Profile', tabBarIcon: profileIcon }}
        />
      </Tabs.Navigator>
      <FeedSheets />
    </>
  );
};

const DOT_SIZE = 10.4;

const styles = StyleSheet.create({
  bar: { backgroundColor: Theme.palette.color.lightCamel },
  plus: { marginTop: -Theme.spacing(2.25) },
  calendarDot: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: Theme.palette.color.lightRed,
  },
});
