import { RouteConstants } from '../../../constants';
import { chatScreen, useFYIGuard, useRouteParams } from '../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import type { ResolvedFyi, ScreenItem } from '../../../store/model';
import { select } from '../../../store/selectors';
import { ChatItemType, ChatType } from '../../../types';
import { ActionCard, DescriptionBox, type ChatCards } from '../cards';
import { ChatView } from '../ChatView';
import { FyiChatHeader } from './FyiChatHeader';
import { getFyiItems } from './fyiItems';
import { useFyiChat } from './useFyiChat';

const { FYI_MESSAGING } = RouteConstants.private;

const FyiDescriptionBox = ({ data }: { data: ScreenItem }) => {
  const fyi = useParameterizedSelector(select.communityFyis.byId, Number(data.extraData?.fyiId));

  return <DescriptionBox text={fyi?.descriptionV2 ?? ''} />;
};

const cards: ChatCards = { [ChatItemType.BOX]: FyiDescriptionBox, [ChatItemType.FYI_ACTION]: ActionCard };

const FyiChat = ({ fyi }: { fyi: ResolvedFyi }) => {
  const { chatId, createChat } = useFyiChat(fyi);
  const posts = useParameterizedSelector(select.message.chatItemsById, chatId, true, true, true);
  const isInCommunity = useAppSelector(
    state => !!select.groupChats.directoryChatById(state, fyi.directory?.id),
  );
  const communityName = useParameterizedSelector(select.selfUser.communityName, fyi.directory);
  const opening = getFyiItems(fyi, isInCommunity ? communityName : undefined);

  return (
    <ChatView
      usePagination
      useMarkRead
      screen={chatScreen[ChatType.FYI](fyi.id)}
      chatId={chatId}
      chatItems={[...opening, ...posts]}
      renderMap={cards}
      HeaderComponent={<FyiChatHeader fyi={fyi} chatId={chatId} />}
      createGroupChatCB={createChat}
    />
  );
};

/** The comments on an FYI. Leaves by itself when the FYI is gone. */
export const FyiMessaging = () => {
  const { fyiId } = useRouteParams(FYI_MESSAGING);
  const fyi = useParameterizedSelector(select.communityFyis.byId, fyiId);
  useFYIGuard(fyiId);

  return fyi ? <FyiChat fyi={fyi} /> : null;
};
