import { EPostType } from '../../../constants';
import { useSketch } from '../../../hooks';
import { useAppSelector } from '../../../store';
import { formatPendingMessage } from '../../../store/model';
import { select } from '../../../store/selectors';
import { ChatTexts } from '../ChatTexts';

/** The texts that wait for their chat to be created; from then on the chat itself shows them. */
export const useWaitingItems = (key: string) => {
  const selfUser = useAppSelector(select.selfUser.data);
  const senderFamilyMember = useAppSelector(select.selfUser.signedInMember)?.id;
  const [texts = []] = useSketch(ChatTexts.sentSketch(key));

  return texts
    .filter(({ isUnsent }) => !isUnsent)
    .map(({ text, sentAt: createdTs }, id) =>
      formatPendingMessage(
        { id, groupChatId: 0, type: EPostType.MESSAGE, createdTs, senderFamilyMember, text },
        0,
        selfUser,
      ),
    );
};
