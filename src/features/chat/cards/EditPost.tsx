import { Dialogs } from '../../../components';
import { useParameterizedSelector, type RootState } from '../../../store';
import type { TextItem } from '../../../store/model';
import { select } from '../../../store/selectors';
import { DefaultChatCardMessage } from './DefaultChatCardMessage';

/** As it was written, whatever language it is shown in. */
const getOwnText = (state: RootState, chatId: number, postId: number) => {
  const isPost = ({ id }: { id: number }) => id === postId;
  const post =
    select.groupChats.normalizedById(state, chatId)?.posts.find(isPost) ??
    select.appState.chatViewData(state, chatId)?.historicChatItems?.find(isPost);

  return post?.text;
};

type Props = {
  showDialog: boolean;
  dismissDialog: () => void;
  groupChatId: number;
  groupChatPostId: number;
  data: TextItem;
};

export const EditPost = ({ data, ...dialog }: Props) => {
  const text = useParameterizedSelector(getOwnText, dialog.groupChatId, dialog.groupChatPostId);

  return (
    <Dialogs.EditPost {...dialog} data={{ text }}>
      <DefaultChatCardMessage data={data} truncateMessage />
    </Dialogs.EditPost>
  );
};
