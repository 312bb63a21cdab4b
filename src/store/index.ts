export {
  useAppDispatch,
  useAppRefresh,
  useAppSelector,
  useGlobals,
  useHomeCountry,
  useParameterizedSelector,
  useToday,
} from './hooks';
export { connectSignOut } from './signOut';
export { persistor, store } from './store';
export type { AppDispatch, AppThunk, RootState } from './types';
export { useChatTabCommunity, useFeedTabCommunity, useShouldShowCalendarNux } from './tabCommunities';
export { useDirectoryFeed } from './useDirectoryFeed';
export { useFamily } from './useFamily';
export { useSaving } from './useSaving';
export { useShouldShowInvitationButtonForADirectory } from './useShouldShowInvitationButtonForADirectory';
export { useStaffMembersCount } from './useStaffMembersCount';
export { useUpdateApp } from './useUpdateApp';
