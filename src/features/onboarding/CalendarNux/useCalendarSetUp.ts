import { EDirectoryRole, urls } from '../../../constants';
import { links } from '../../../platform/links';
import { chatScreen, openChat } from '../../../routing';
import { useAppDispatch, useSaving, type AppThunk } from '../../../store';
import {
  CommunityFyiAction,
  DirectoryAction,
  FamilyMemberAction,
  GroupChatAction,
  reportQuietly,
  UserAction,
} from '../../../store/actions';
import { select } from '../../../store/selectors';
import { ChatType, type Directory } from '../../../types';

const openReviewChat = (chatId: number) => openChat(chatScreen[ChatType.DEFAULT](chatId));

/** The chat comes with a community's first buddy, so the stored record may not know of it yet. */
const findReviewChat =
  ({ id, reviewChannelId }: Directory): AppThunk<Promise<number>> =>
  async dispatch => {
    if (reviewChannelId) return reviewChannelId;
    const { directories } = await dispatch(UserAction.fetchMyUserInfo());
    const chatId = directories.find(directory => directory.id === id)?.reviewChannelId;
    if (!chatId) throw new Error(`Community ${id} has no review chat`);

    return chatId;
  };

const becomeBuddy =
  (community: Directory): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const adult = select.selfUser.signedInMember(getState());
    if (!adult) throw new Error('No adult is signed in');
    await dispatch(FamilyMemberAction.addDirectoryRole(adult.id, community.id, EDirectoryRole.AI_BUDDY));

    const chatId = await dispatch(findReviewChat(community));
    await Promise.all([
      dispatch(GroupChatAction.fetchChat(chatId)),
      !community.hasStartedCalendarSetup &&
        dispatch(DirectoryAction.setHasStartedCalendarSetup(community.id)),
    ]);
    dispatch(CommunityFyiAction.fetchCommunityFyis()).catch(reportQuietly(dispatch));
    openReviewChat(chatId);
  };

/** All that the card's buttons do. */
export const useCalendarSetUp = (community: Directory, root: Directory) => {
  const dispatch = useAppDispatch();
  const { save, saveUnderSpinner } = useSaving(() => null);

  return {
    begin: () => saveUnderSpinner(() => dispatch(becomeBuddy(community))),
    openReviewChat: () => save(() => dispatch(findReviewChat(community)).then(openReviewChat)),
    openBookingPage: () => save(() => links.open(urls.BOOK_A_CALL)),
    skip: () => saveUnderSpinner(() => dispatch(DirectoryAction.skipCalendarSetup(root.id))),
    finish: () => saveUnderSpinner(() => dispatch(DirectoryAction.setHasFinishedCalendarSetup(community.id))),
  };
};
