export { useAppDispatch, useAppRefresh, useAppSelector, useGlobals, useParameterizedSelector } from './hooks';
export { connectSignOut, signOutFinished } from './signOut';
export { persistor, store } from './store';
export type { AppDispatch, AppThunk, RootState } from './types';
export { useChatTabCommunity, useFeedTabCommunity, useShouldShowCalendarNux } from './tabCommunities';
export { useStaffMembersCount } from './useStaffMembersCount';
export { useUpdateApp } from './useUpdateApp';
