import { imageCache } from '../../platform/imageCache';
import { BackendService } from '../../services';
import type { Directory, PseudoDirectory } from '../../types';
import { select } from '../selectors';
import { appStateSlice, tempAppStateSlice, type ChatViewData } from '../slices';
import type { AppThunk } from '../types';
import { reportQuietly } from './reportQuietly';

/** Writes what the app keeps on the device. */
const setPermVars = appStateSlice.actions.addValue;

/** Writes what lasts until the app quits. */
const setTempVars = tempAppStateSlice.actions.addValue;

export const AppStateAction = {
  setPermVars,
  setTempVars,

  setCountryCode: appStateSlice.actions.setCountryCode,

  updateUserCountryCode: (countryCode: string) => setPermVars({ countryCode }),

  setIsUserDataLoaded: (): AppThunk => (dispatch, getState) => {
    if (!select.appState.isUserDataLoaded(getState())) dispatch(setPermVars({ isUserDataLoaded: true }));
  },

  setShouldResetStateOnLaunch:
    (flag?: boolean | null): AppThunk =>
    (dispatch, getState) => {
      const shouldResetStateOnLaunch = flag ?? true;
      if (select.appState.shouldResetStateOnLaunch(getState()) !== shouldResetStateOnLaunch) {
        dispatch(setPermVars({ shouldResetStateOnLaunch }));
      }
    },

  setIsAppOpenedViaNotification: (isAppOpenedViaNotification: boolean) =>
    setTempVars({ isAppOpenedViaNotification }),

  setHasTakenAnyTabSnapshot: (hasTakenAnyTabSnapshot: boolean) => setTempVars({ hasTakenAnyTabSnapshot }),

  /** Lays the fields over what the chat's view cache holds; the key is "GC-" and the chat's id. */
  setChatViewPaginationData:
    (key: string, data: ChatViewData): AppThunk =>
    (dispatch, getState) => {
      const state = getState();
      const entry = { ...select.appState.chatViewData(state, key), ...data };
      dispatch(setTempVars({ chatView: { ...select.appState.allChatData(state), [key]: entry } }));
    },

  removeChatViewPaginationData:
    (key: string): AppThunk =>
    (dispatch, getState) => {
      const { [key]: removed, ...chatView } = select.appState.allChatData(getState());
      if (removed) dispatch(setTempVars({ chatView }));
    },

  setPostTranslationData:
    (chatId: number, postId: number, text: string, translatedTo: string, original: string): AppThunk =>
    (dispatch, getState) => {
      const state = getState();
      const chat = {
        ...select.appState.postTranslationsForChat(state, chatId),
        [postId]: { text, translatedTo, original },
      };
      dispatch(
        setPermVars({ postTranslations: { ...select.appState.allPostTranslations(state), [chatId]: chat } }),
      );
    },

  addPendingRequest:
    (name: string): AppThunk =>
    (dispatch, getState) => {
      dispatch(setTempVars({ pendingRequests: [...select.appState.pendingRequests(getState()), name] }));
    },

  /** Only its first occurrence: the same request may be in flight twice. */
  removePendingRequest:
    (name: string): AppThunk =>
    (dispatch, getState) => {
      const pending = select.appState.pendingRequests(getState());
      const position = pending.indexOf(name);
      dispatch(setTempVars({ pendingRequests: pending.filter((_, index) => index !== position) }));
    },

  dismissPromoPermanently:
    (promoId: string): AppThunk =>
    (dispatch, getState) => {
      const dismissed = select.appState.permDismissedPromos(getState()) ?? [];
      dispatch(setPermVars({ permanentlyDismissedPromos: [...dismissed, promoId] }));
    },

  /** Rejects when the cache cannot be cleared; the next start then tries again. */
  clearImageCache: (): AppThunk<Promise<void>> => async dispatch => {
    await imageCache.clearDisk();
    await imageCache.clearMemory();
    dispatch(setPermVars({ hasClearedImageCacheBefore: true }));
  },

  /** The choice stands whatever becomes of the request. */
  setSelectedDirectory:
    (directory: Directory | PseudoDirectory, userChosen: boolean): AppThunk =>
    dispatch => {
      const { id } = directory;
      BackendService.setMetadata({
        activeDirectory: id,
        ...(userChosen ? { userSetDirectory: id } : undefined),
      }).catch(reportQuietly(dispatch));
      dispatch(setPermVars({ tabsSelectedDirectory: directory }));
    },

  incrementPillInstructionTextNumShown: (): AppThunk => (dispatch, getState) => {
    const shown = select.appState.pillInstructionalTextNumShown(getState());
    dispatch(setPermVars({ pillInstructionalTextNumShown: shown + 1 }));
  },
};
