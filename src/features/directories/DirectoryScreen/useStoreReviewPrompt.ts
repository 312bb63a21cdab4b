import { Platform } from 'react-native';
import { useStore } from 'react-redux';

import { handleError } from '../../../errors';
import { useMonitoredEffect, useMonitoredMemo } from '../../../hooks';
import { systemAlert } from '../../../platform/systemAlert';
import { chatScreen, openChat } from '../../../routing';
import { useAppDispatch, useAppSelector, useUpdateApp, type RootState } from '../../../store';
import { AppStateAction, FeedbackAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { ChatType } from '../../../types';
import { isReviewPromptDue } from './reviewPromptRule';

const PROMPT_DELAY_MS = 1000;

const RATE = 'Rate Tandrel';
const LATER = 'Remind me later';
const WRITE = 'DM Pindle with feedback';

/** Asks for a review in the store when that is due. */
export const useStoreReviewPrompt = () => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const isUpdateKnown = useUpdateApp();
  const touchedAt = useAppSelector(select.appState.lastTimeDirectoryWasNavigatedTo);
  const lastPromptTs = useAppSelector(select.appState.lastReviewPromptTs);

  const noteAnswer = () =>
    dispatch(AppStateAction.setPermVars({ lastReviewPromptTs: new Date().toISOString() }));

  const writeToPersona = () => {
    const state = store.getState();
    const persona = select.users.byId(state, select.appState.adminPostPindleUserId(state));
    if (!persona) return;

    noteAnswer();
    openChat(chatScreen[ChatType.GCDM](persona.id), { autoFocusInput: true });
  };

  const ask = async () => {
    const choice = await systemAlert.ask({
      title: 'Enjoying Tandrel?',
      message:
        'If you enjoy using Tandrel, please consider rating the app. It takes just a few seconds. Thank you for your support!',
      // Android gives the most weight to the last one.
      choices: Platform.OS === 'android' ? [WRITE, LATER, RATE] : [RATE, LATER, WRITE],
      preferred: RATE,
    });
    if (choice === WRITE) return writeToPersona();

    noteAnswer();
    if (choice === RATE) await dispatch(FeedbackAction.maybePromptAppStoreReview());
  };

  const showPrompt = () => {
    ask().catch(error => dispatch(handleError(error)));
  };

  // Judged only on a touch of the tab or an answer: a flag that arrives meanwhile must not interrupt a chat.
  const isDue = useMonitoredMemo(
    'DirectoryScreen.IsReviewPromptDue',
    () => isReviewPromptDue(store.getState(), isUpdateKnown),
    [touchedAt, lastPromptTs],
  );

  useMonitoredEffect(
    'DirectoryScreen.ReviewPrompt',
    () => {
      if (!isDue) return undefined;
      const timer = setTimeout(showPrompt, PROMPT_DELAY_MS);

      return () => clearTimeout(timer);
    },
    [isDue],
  );

  return { showPrompt };
};
