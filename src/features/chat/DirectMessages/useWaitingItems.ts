import { EPostType } from '../../../constants';
import { useBegun } from '../../../hooks';
import { useAppSelector } from '../../../store';
import { formatPendingMessage } from '../../../store/model';
import { select } from '../../../store/selectors';
import { ChatTexts, type SentText } from '../ChatTexts';

/** The texts that wait for their chat to be created; from then on the chat itself shows them. */
export const useWaitingItems = (begun: string) => {
  const selfUser = useAppSelector(select.selfUser.data);
  const senderFamilyMember = useAppSelector(select.selfUser.signedInMember)?.id;
  const [texts = []] = useBegun<readonly SentText[]>(ChatTexts.sentIn(begun));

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
