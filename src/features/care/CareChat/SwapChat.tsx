import { useState, type ComponentProps } from 'react';
import { useWindowDimensions } from 'react-native';

import { useKeyboard } from '../../../hooks';
import type { ChatItem, ScreenItem } from '../../../store/model';
import { ChatItemType } from '../../../types';
import { ChatView, DescriptionBox, EventChatCard, Reference, type ChatCards } from '../../chat';
import { CareSwapGiftCard } from '../cards/CareSwapGiftCard';
import { DeleteCareDialog } from './DeleteCareDialog';
import { SayYes } from './SayYes';
import { SwapChatHeader, type SwapHeaderProps } from './SwapChatHeader';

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

type Props = SwapHeaderProps &
  Pick<ComponentProps<typeof ChatView>, 'screen' | 'hideFooter' | 'contentStyle' | 'autoFocusInput'> & {
    messages: readonly ChatItem[];
    isCreator: boolean;
    /** Takes "Say yes" away. */
    hideFooterWidget: boolean;
    onAcceptPressed: () => void;
    onDeletePressed: () => void;
  };

/** The chat in which a care tool is talked over and accepted. */
export const SwapChat = (props: Props) => {
  const { hideFooter, hideFooterWidget } = props;
  const { isKeyboardUp } = useKeyboard();
  const { width, fontScale } = useWindowDimensions();
  const isNarrow = width / fontScale < ROOMY_WIDTH;
  const [isDeleting, setIsDeleting] = useState(false);

  return (
    <>
      <ChatView
        {...props}
        usePagination
        useMarkRead
        chatItems={props.messages}
        renderMap={cards}
        HeaderComponent={
          <SwapChatHeader
            {...props}
            onDelete={props.isCreator && !hideFooter ? () => setIsDeleting(true) : undefined}
          />
        }
        footerPlaceholder={!hideFooterWidget && isNarrow ? 'Comment' : undefined}
        footerWidget={!hideFooterWidget && !isKeyboardUp && <SayYes onPress={props.onAcceptPressed} />}
      />
      <DeleteCareDialog
        showDialog={isDeleting}
        dismissDialog={() => setIsDeleting(false)}
        name={props.swapType.toLowerCase()}
        onDelete={props.onDeletePressed}
      />
    </>
  );
};
