/*
 * Connects the chat of a care tool to the store. `CareToolChat` finds the tool with the selector
 * of its kind and hands it to `Chat`, which passes the timeline, the slots and the user's actions
 * to `SwapChat`. The name, the icon, the deletion and the acceptance follow from `kind`, so a
 * further kind needs no branch here for them.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { Icons } from '../../../components';
import { EToolType, RouteConstants } from '../../../constants';
import { chatScreen, openChat, useGuard } from '../../../routing';
import { useAppDispatch, useAppSelector, useParameterizedSelector, useSaving } from '../../../store';
import { getSlotGroups, isCareToolInPast, type ResolvedCareTool } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { ChatType } from '../../../types';
import { TextUtil } from '../../../utils';
import { cardLooks } from '../cards/cardLooks';
import type { CareKind } from '../careKinds';
import { getCareTimeline, getToolItems } from './careTimeline';
import { SwapChat } from './SwapChat';

type Props = { kind: CareKind; toolId: number; autoFocusInput?: boolean };

/**
 * Combines the items derived from the tool itself with the posts of its chat. The parent chat's id
 * is looked up in the store rather than taken from the tool, so it is undefined when the store
 * does not have that chat.
 */
const useTimeline = (tool: ResolvedCareTool) => {
  const selfId = useAppSelector(select.selfUser.id);
  const posts = useParameterizedSelector(select.message.chatItemsById, tool.toolChat, true, true, true);
  const acceptingUser = useParameterizedSelector(select.users.byId, tool.fulfilledBy);
  const parentChatId = useAppSelector(
    state => select.groupChats.normalizedById(state, tool.parentGroupChat)?.id,
  );
  const toolItems = getToolItems(tool, { selfId, acceptingUser, parentChatId });

  return getCareTimeline(toolItems, posts);
};

/**
 * Separate from `CareToolChat` so that its hooks run only while there is a tool to read from.
 */
const Chat = ({ kind, tool, autoFocusInput }: Omit<Props, 'toolId'> & { tool: ResolvedCareTool }) => {
  const { parentGroupChat } = tool;
  const chatId = tool.toolChat ?? undefined;
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { saveUnderSpinner } = useSaving();
  const isCreator = useAppSelector(select.selfUser.id) === tool.creator?.id;
  // Once somebody has accepted, the whole footer goes and padding takes its place. Before that,
  // the creator, or anybody looking at a past tool, loses only the footer's widget.
  const isAccepted = !!tool.fulfilledBy;
  const Icon = Icons[cardLooks[kind.swapType].active.icon];

  const openSettings = () => {
    // A tool may have no chat, and then there are no settings to open.
    if (chatId) navigation.navigate(RouteConstants.private.GROUP_CHAT_SETTINGS, { chatId });
  };

  const deleteTool = () =>
    saveUnderSpinner(async () => {
      // Awaited first, so that a deletion that rejects skips the navigation. `parentGroupChat` was
      // read during rendering and is therefore still known after the tool has left the store.
      await dispatch(kind.delete(tool.id));
      if (parentGroupChat) openChat(chatScreen[ChatType.DEFAULT](parentGroupChat));
    });

  return (
    <SwapChat
      swapType={TextUtil.upperFirst(kind.name)}
      swapTypeIcon={<Icon size={32} stroke={Theme.palette.color.darkBrown} />}
      screen={kind.chatOf(tool.id)}
      chatId={chatId}
      parentGroupChat={parentGroupChat}
      messages={useTimeline(tool)}
      slotGroups={getSlotGroups(tool.toolType === EToolType.CARE_SWAP, tool.slotOptions)}
      isCreator={isCreator}
      hideFooter={isAccepted}
      hideFooterWidget={isCreator || isCareToolInPast(tool)}
      contentStyle={isAccepted && styles.withoutFooter}
      autoFocusInput={autoFocusInput}
      onEditPressed={openSettings}
      onAcceptPressed={() => kind.openAcceptance(tool.id)}
      onDeletePressed={deleteTool}
    />
  );
};

/** Feeds the chat of any kind of care tool from the store. Leaves by itself when the tool is gone. */
export const CareToolChat = ({ toolId, ...props }: Props) => {
  const tool = useParameterizedSelector(props.kind.byId, toolId);
  useGuard(tool);

  // Renders nothing once the tool is missing, since `Chat` reads its fields without checking.
  return tool ? <Chat {...props} tool={tool} /> : null;
};

const styles = StyleSheet.create({ withoutFooter: { paddingBottom: Theme.spacing(5) } });
