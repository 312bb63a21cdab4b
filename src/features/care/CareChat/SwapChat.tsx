import { useState, type ComponentProps, type ReactElement } from 'react';
import { useWindowDimensions } from 'react-native';

import { useKeyboard } from '../../../hooks';
import type { CareSlotGroup, ChatItem, ScreenItem } from '../../../store/model';
import { ChatItemType } from '../../../types';
import { ChatView, DescriptionBox, EventChatCard, Reference, type ChatCards } from '../../chat';
import { CareSwapGiftCard } from '../cards/CareSwapGiftCard';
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

type Props = Pick<
  ComponentProps<typeof ChatView>,
  'screen' | 'chatId' | 'instanceKey' | 'hideFooter' | 'contentStyle' | 'autoFocusInput'
> & {
  parentGroupChat?: number | null;
  messages: readonly ChatItem[];
  /** Such as "Care ask". */
  swapType: string;
  swapTypeIcon: ReactElement;
  slotGroups: CareSlotGroup[];
  isCreator: boolean;
  /** Takes "Say yes" away. */
  hideFooterWidget: boolean;
  onEditPressed: () => void;
  onAcceptPressed: () => void;
  onDeletePressed: () => void;
};

/** The chat in which a care tool is talked over and accepted. */
export const SwapChat = ({
  parentGroupChat,
  messages,
  swapType,
  swapTypeIcon,
  slotGroups,
  isCreator,
  hideFooterWidget,
  onEditPressed,
  onAcceptPressed,
  onDeletePressed,
  ...chat
}: Props) => {
  const { isKeyboardUp } = useKeyboard();
  const isNarrow = useWindowDimensions().width < ROOMY_WIDTH;
  const [isDeleting, setIsDeleting] = useState(false);

  return (
    <>
      <ChatView
        {...chat}
        usePagination
        useMarkRead
        chatItems={messages}
        renderMap={cards}
        HeaderComponent={
          <SwapChatHeader
            chatId={chat.chatId}
            parentGroupChat={parentGroupChat}
            label={swapType}
            icon={swapTypeIcon}
            slotGroups={slotGroups}
            onPress={onEditPressed}
            onDelete={isCreator && !chat.hideFooter ? () => setIsDeleting(true) : undefined}
          />
        }
        footerPlaceholder={!hideFooterWidget && isNarrow ? 'Comment' : undefined}
        footerWidget={!hideFooterWidget && !isKeyboardUp && <SayYes onPress={onAcceptPressed} />}
      />
      <DeleteCareDialog
        showDialog={isDeleting}
        dismissDialog={() => setIsDeleting(false)}
        name={swapType.toLowerCase()}
        onDelete={onDeletePressed}
      />
    </>
  );
};
