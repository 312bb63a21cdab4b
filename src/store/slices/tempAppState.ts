import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { Directory, GroupChatPost, PseudoDirectory } from '../../types';

/** What a chat that is or was open has loaded beyond its recent posts. */
export type ChatViewData = {
  /** Older posts, each with its own text; photo runs and translations are made when they are shown. */
  historicChatItems?: GroupChatPost[];
  /** Where the next older page begins, as the backend gave it. */
  cursor?: string | null;
  /** The newest activity already fetched; the next sync starts there. */
  updateCursorTs?: string;
};

/** The parameters of the link that led into the app, in the link service's spelling. */
export type BranchParams = {
  '~referring_link'?: string;
  /** In seconds since the epoch. */
  '+click_timestamp'?: number;
  directory_code?: string;
  directory_id?: string | number;
  directory_name?: string;
  /** Set once the link has been acted upon. */
  handled?: boolean;
  [parameter: string]: unknown;
};

/** Settings that last until the app quits. */
export type TempVars = {
  /** Absent until the secure store was read, and again after a sign-out. */
  hasAccessToken?: boolean;
  isSubmitting?: boolean;
  branchParams?: BranchParams;
  isBranchIOInitialized?: boolean;
  /** By "GC-" and the chat id. */
  chatView: Record<string, ChatViewData | undefined>;
  /** The names of the optimistic requests in flight. */
  pendingRequests?: string[];
  isAppOpenedViaNotification?: boolean;
  hasTakenAnyTabSnapshot?: boolean;
  chatTabSelectedFilter?: Directory | PseudoDirectory;
  feedTabSelectedFilter?: PseudoDirectory;
  isAnyTabPillOpenedInThisSession?: boolean;
  directoryTabPromo?: string;
  feedTabPromo?: string;
  isDirectoryTabPromoDismissed?: boolean;
  isFeedTabPromoDismissed?: boolean;
  /** In milliseconds since the epoch. */
  lastTimeDirectoryWasNavigatedTo?: number;
  lastTimeForegroundingRefreshHappened?: string;
  /** Of the last full refresh: what happened up to this version is in the store. */
  fullRefreshVersion?: number;
  emailRoadblockBannerSnoozedTs?: string;
  bannerDismissed?: boolean;
  hasHitErrorBoundary?: boolean;
  showApiHistoryDebugger: boolean;
};

const initialState: TempVars = { chatView: {}, showApiHistoryDebugger: false };

export const tempAppStateSlice = createSlice({
  name: 'temp-app-state',
  initialState,
  reducers: {
    addValue: (state, { payload }: PayloadAction<Partial<TempVars>>) => {
      Object.assign(state, payload);
    },
  },
});
