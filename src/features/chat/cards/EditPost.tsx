import { Dialogs, type DialogControl } from '../../../components';
import type { TextItem } from '../../../store/model';
import { DefaultChatCardMessage } from './DefaultChatCardMessage';

type Props = DialogControl & {
  groupChatId: number;
  groupChatPostId: number;
  data: TextItem;
};

/** Edits a post as it was written, whatever language it is shown in. */
export const EditPost = ({ data, ...dialog }: Props) => (
  <Dialogs.EditPost {...dialog} data={{ text: data.original }}>
    <DefaultChatCardMessage data={data} truncateMessage />
  </Dialogs.EditPost>
);
