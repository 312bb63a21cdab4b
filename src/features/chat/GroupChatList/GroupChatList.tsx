import { useNavigation } from '@react-navigation/native';
import { FlatList, Platform, StyleSheet, View, type ListRenderItem } from 'react-native';
import { shallowEqual } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button, ContextMenuProvider, OverlayHost, Icons } from '../../../components';
import { allActiveChats, EAdditionalDirectoryIDs, RouteConstants } from '../../../constants';
import { useAppRefresh, useAppSelector, useChatTabCommunity } from '../../../store';
import { getDirectoryToUseForGroupChatCreation } from '../../../store/model';
import { select, selectListedChatIds } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { Directory, PseudoDirectory } from '../../../types';
import { ChatListRow } from './ChatListRow';
import { CHAT_ITEM_HEIGHT } from './ChatRow';
import { GroupChatListHeader } from './GroupChatListHeader';

/** So that the button and the tab bar cover no row. */
const SPACE_BELOW = Theme.spacing(Platform.OS === 'ios' ? 32 : 28);

type Scope = Directory | PseudoDirectory;

const getItemLayout = (_: unknown, index: number) => ({
  length: CHAT_ITEM_HEIGHT,
  offset: CHAT_ITEM_HEIGHT * index,
  index,
});

const ChatList = ({ scope, filterId }: { scope: Scope; filterId: number }) => {
  const { isFetchingData, fetchData } = useAppRefresh();
  const chatIds = useAppSelector(state => selectListedChatIds(state, scope.id, filterId), shallowEqual);

  const renderRow: ListRenderItem<number> = ({ item }) => (
    <ChatListRow chatId={item} directoryId={scope.id} />
  );

  return (
    <FlatList
      data={chatIds}
      keyExtractor={String}
      renderItem={renderRow}
      getItemLayout={getItemLayout}
      windowSize={6}
      // More at once would hold up the frames of a slow phone.
      maxToRenderPerBatch={4}
      refreshing={isFetchingData}
      onRefresh={fetchData}
      contentContainerStyle={styles.content}
    />
  );
};

const NewChatButton = ({ scope }: { scope: Scope }) => {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const terminals = useAppSelector(select.selfUser.terminalDirectories);
  const groupings = useAppSelector(select.selfUser.macroDirectories);

  const create = () => {
    const directory = getDirectoryToUseForGroupChatCreation(scope, terminals, groupings);
    requestAnimationFrame(() =>
      navigation.navigate(RouteConstants.private.GROUP_CHAT_CREATION, { directory }),
    );
  };

  return (
    <Button.Primary
      label="New Chat"
      icon={<Icons.ChatFilled />}
      onPress={create}
      style={[styles.newChat, { bottom: bottom + Theme.spacing(13.125) }]}
    />
  );
};

/** The Chats tab. */
export const GroupChatList = () => {
  const scope = useChatTabCommunity();
  const filter = useAppSelector(select.appState.chatTabSelectedFilter) ?? allActiveChats;

  return (
    <View style={styles.screen}>
      <OverlayHost>
        <ContextMenuProvider>
          <GroupChatListHeader />
          <ChatList scope={scope} filterId={filter.id} />
          {filter.id !== EAdditionalDirectoryIDs.ALL_ARCHIVED_CHATS && <NewChatButton scope={scope} />}
        </ContextMenuProvider>
      </OverlayHost>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Theme.palette.color.white },
  content: { paddingBottom: SPACE_BELOW },
  newChat: { position: 'absolute', right: Theme.spacing(2.5), gap: Theme.spacing(1) },
});
