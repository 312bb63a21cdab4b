import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import type { IconName } from '../../../components';
import { EToolType, RouteConstants } from '../../../constants';
import { useKeyboard } from '../../../hooks';
import { getCurrentRoute, navigation as openScreen, useGuard, type ScreenNavigation } from '../../../routing';
import { useAppDispatch, useAppSelector, useParameterizedSelector, useSaving } from '../../../store';
import {
  getSlotGroups,
  isCareToolInPast,
  type ResolvedCareTool,
  type ScreenItem,
} from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { ChatItemType } from '../../../types';
import {
  ChatView,
  DescriptionBox,
  EventChatCard,
  Reference,
  useDeliveredMessage,
  useSendText,
  type ChatCards,
} from '../../chat';
import { CareSwapGiftCard } from '../cards/CareSwapGiftCard';
import type { CareKind } from '../careKinds';
import { clearDraft } from '../useCareToolCreation';
import { getCareTimeline, getToolItems } from './careTimeline';
import { DeleteCareDialog } from './DeleteCareDialog';
import { SayYes } from './SayYes';
import { SwapChatHeader } from './SwapChatHeader';

/** Below it, the composer's usual placeholder would wrap beside "Say yes". */
const ROOMY_WIDTH = 390;

const Description = ({ data }: { data: ScreenItem }) => (
  <DescriptionBox text={String(data.extraData?.description)} isAsTyped linkTextEnabled={false} />
);

const cards: ChatCards = {
  [ChatItemType.BOX]: Description,
  [ChatItemType.GROUP_CHAT_REFERENCE]: Reference.GroupChat,
  [ChatItemType.EVENT]: EventChatCard,
  [ChatItemType.CARE_GIFT]: CareSwapGiftCard,
};

type Props = {
  kind: CareKind;
  toolId: number;
  label: string;
  icon: IconName;
  /** Of the screen; they may bring a text for the composer. */
  params: { defaultMessage?: string; autoFocusInput?: boolean };
  onAcceptPressed: () => void;
};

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

const Chat = ({ kind, tool, label, icon, params, onAcceptPressed }: Props & { tool: ResolvedCareTool }) => {
  const { parentGroupChat } = tool;
  const chatId = tool.toolChat ?? undefined;
  const dispatch = useAppDispatch();
  const navigation = useNavigation<ScreenNavigation>();
  const { saveUnderSpinner } = useSaving();
  const { isKeyboardUp } = useKeyboard();
  const isNarrow = useWindowDimensions().width < ROOMY_WIDTH;
  const [isDeleting, setIsDeleting] = useState(false);
  const isCreator = useAppSelector(select.selfUser.id) === tool.creator?.id;
  const isAccepted = !!tool.fulfilledBy;
  const canAccept = !isCreator && !isCareToolInPast(tool);

  const openSettings = () => {
    // An edit begins there, and has to begin from the stored tool.
    dispatch(clearDraft(kind));
    navigation.navigate(RouteConstants.private.GROUP_CHAT_SETTINGS, { chatId });
  };

  const deleteTool = () =>
    saveUnderSpinner(async () => {
      const route = await getCurrentRoute();
      await dispatch(kind.delete(tool.id));
      if (parentGroupChat)
        openScreen.navigateToGroupChatMessages(dispatch, navigation, parentGroupChat, route);
    });

  return (
    <>
      <ChatView
        usePagination
        useMarkRead
        chatId={chatId}
        instanceKey={`GC-${chatId}`}
        chatItems={useTimeline(tool)}
        renderMap={cards}
        HeaderComponent={
          <SwapChatHeader
            chatId={chatId}
            parentGroupChat={parentGroupChat}
            label={label}
            icon={icon}
            slotGroups={getSlotGroups(tool.toolType === EToolType.CARE_SWAP, tool.slotOptions)}
            onPress={openSettings}
            onDelete={isCreator && !isAccepted ? () => setIsDeleting(true) : undefined}
          />
        }
        footerPlaceholder={canAccept && isNarrow ? 'Comment' : undefined}
        hideFooter={isAccepted}
        footerWidget={canAccept && !isKeyboardUp && <SayYes onPress={onAcceptPressed} />}
        contentStyle={isAccepted && styles.withoutFooter}
        autoFocusInput={params.autoFocusInput}
        defaultMessage={useDeliveredMessage(params)}
        onMessageSubmitted={useSendText(chatId, kind.chatOf(tool.id))}
      />
      <DeleteCareDialog
        showDialog={isDeleting}
        dismissDialog={() => setIsDeleting(false)}
        name={label.toLowerCase()}
        onDelete={deleteTool}
      />
    </>
  );
};

/** The chat in which a care tool is talked over and accepted. Leaves by itself when the tool is gone. */
export const SwapChat = (props: Props) => {
  const tool = useParameterizedSelector(props.kind.byId, props.toolId);
  useGuard(tool);

  return tool ? <Chat key={tool.id} {...props} tool={tool} /> : null;
};

const styles = StyleSheet.create({ withoutFooter: { paddingBottom: Theme.spacing(5) } });
