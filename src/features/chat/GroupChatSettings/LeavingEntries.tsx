import { Icons, Separator } from '../../../components';
import { handleError } from '../../../errors';
import { useAppDispatch, useAppSelector, useSaving, type AppThunk } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import type { ResolvedChat } from '../../../store/model';
import { select } from '../../../store/selectors';
import { GlobalSpinner } from '../../../utils';
import { SettingsEntry } from './SettingsEntry';
import { getArchiveRule, getExitRule } from './settingsRules';

/** Needs no screen: they have closed by the time it fails. The toast waits for the spinner, which would cover it. */
const exitChat =
  (chatId: number): AppThunk =>
  dispatch => {
    const retry = () => dispatch(exitChat(chatId));

    GlobalSpinner.wrap(() => dispatch(GroupChatAction.exitChat(chatId))).catch((error: unknown) =>
      dispatch(handleError(error, undefined, {}, true, retry, true, 'Retry')),
    );
  };

type Props = { chat: ResolvedChat; closeChat: () => void };

/** The two ways to take a chat off the list. */
export const LeavingEntries = ({ chat, closeChat }: Props) => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();
  const selfId = useAppSelector(select.selfUser.id);
  const countsAsArchived = useAppSelector(state => !!select.common.allArchivedChatMap(state)[chat.id]);
  const archiveRule = getArchiveRule(chat, countsAsArchived);
  const exitRule = getExitRule(chat, selfId);
  const partners = useAppSelector(select.selfUser.partnerNames);
  const isArchived = !!chat.membership?.archived;

  const toggleArchive = () =>
    saveUnderSpinner(async () => {
      await dispatch(GroupChatAction.setArchiveFlag(chat.id, !isArchived));
      closeChat();
    });

  const exit = () => {
    closeChat();
    dispatch(exitChat(chat.id));
  };

  return (
    <>
      <Separator />
      {archiveRule.showButton && (
        <SettingsEntry
          {...archiveRule}
          icon={isArchived ? Icons.Unarchive : Icons.Archive}
          label={isArchived || archiveRule.isArchived ? 'Unarchive chat' : 'Archive chat'}
          onPress={toggleArchive}
        />
      )}
      {exitRule.showButton && (
        <SettingsEntry
          {...exitRule}
          message={exitRule.message || (partners && `${partners} will lose this chat for good, too`)}
          icon={Icons.Exit}
          label="Exit chat"
          onPress={exit}
        />
      )}
    </>
  );
};
