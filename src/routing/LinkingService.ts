import { CommonActions } from '@react-navigation/native';

import { FeedFilter, RouteConstants } from '../constants';
import { goneRecord, handleError, withGone } from '../errors';
import { links } from '../platform/links';
import type { Subscription } from '../platform/Subscription';
import { AnalyticsService } from '../services';
import type { AppThunk } from '../store';
import {
  AppStateAction,
  AuthAction,
  AvailabilityAction,
  CommunityFyiAction,
  GroupChatAction,
  reportQuietly,
  showInfo,
  UserAction,
} from '../store/actions';
import { select } from '../store/selectors';
import { ChatType } from '../types';
import { UrlUtil, type LocalLinkArgs } from '../utils';
import { chatScreen, screenOfChat } from './chatScreen';
import { HalfSheetsManager } from './HalfSheetsManager';
import { latestTap } from './latestTap';
import { leadToChat, leadToFamily, openChat } from './navigation';
import { navigationRef } from './navigationRef';

const {
  DIRECT_MESSAGES,
  DIRECTORY,
  EVENT_MESSAGES,
  FEED,
  FRIEND_PROFILE,
  FYI_MESSAGING,
  GROUP_CHAT_LIST,
  GROUP_CHAT_MESSAGES,
  PROFILE,
} = RouteConstants.private;

type LinkHandler = (args: LocalLinkArgs) => AppThunk<Promise<void>>;

const verifyEmail: LinkHandler =
  ({ code }) =>
  async dispatch => {
    if (!code) {
      console.error('ERROR: Verify email code is not defined!');
      return;
    }

    try {
      await dispatch(AuthAction.verifyEmail(code));
    } catch (error) {
      const answer = (error as { response?: { data?: { message?: string } | null } }).response?.data;
      await dispatch(handleError(error, answer?.message));
      return;
    }

    // The address is verified, whether or not the household can be read again just now.
    await dispatch(UserAction.fetchMyUserInfo()).catch(reportQuietly(dispatch));
    dispatch(
      showInfo({
        id: 'app.email_verification.verified_email',
        defaultMessage: 'Your email has been verified.',
      }),
    );
  };

const openGetTogether: LinkHandler = args => async (dispatch, getState) => {
  const id = Number(args.availabilityId);

  if (!select.availabilities.byId(getState(), id)) await dispatch(AvailabilityAction.fetchAvailability(id));
  if (latestTap.is(args)) openChat(chatScreen[ChatType.EVENT](id));
};

const openFyi: LinkHandler = args => async (dispatch, getState) => {
  const id = Number(args.id);

  if (!select.communityFyis.byId(getState(), id)) await dispatch(CommunityFyiAction.fetchCommunityFyi(id));
  if (latestTap.is(args)) openChat(chatScreen[ChatType.FYI](id));
};

/** A community that the household does not belong to leaves the selection as it is. */
const selectDirectory =
  (directoryId: string | undefined): AppThunk =>
  (dispatch, getState) => {
    const directory = select.selfUser.directoryById(getState(), Number(directoryId));

    if (directory) {
      dispatch(AppStateAction.setSelectedDirectory(directory, false));
    }
  };

const openFeed: LinkHandler =
  ({ directoryId, filterId }) =>
  async dispatch => {
    dispatch(selectDirectory(directoryId));
    navigationRef.navigate(FEED, {
      filter: FeedFilter.ACTIVITY_FILTER_OPTIONS.find(({ id }) => id === Number(filterId)),
    });
  };

const openChatOfLink: LinkHandler = args => async (dispatch, getState) => {
  const { chatId } = args;

  if (!chatId) {
    navigationRef.navigate(GROUP_CHAT_LIST);
    return;
  }

  const chat = await dispatch(GroupChatAction.fetchChat(Number(chatId))).catch((error: unknown) => {
    throw withGone(error, 'chat');
  });
  if (!latestTap.is(args)) return;

  if (!chat) {
    await dispatch(handleError(new Error(), goneRecord('chat').message, { chatId }));
    return;
  }

  const screen = screenOfChat(chat, select.selfUser.id(getState()));

  if (screen && (chat.type === ChatType.DEFAULT || chat.type === ChatType.GCDM)) {
    dispatch(leadToChat(screen));
  }
};

const openRoute: LinkHandler = args => async () =>
  navigationRef.dispatch(CommonActions.navigate(args.path, args));

const openFamilyProfile: LinkHandler =
  ({ directoryId, userId }) =>
  async dispatch => {
    dispatch(selectDirectory(directoryId));
    leadToFamily(Number(userId));
  };

/** A map, since the paths come from outside: no link may reach a member that every record has. */
const handlers = new Map<string, LinkHandler>([
  ['corvane_auth/email_verification/verify_email', verifyEmail],
  [EVENT_MESSAGES, openGetTogether],
  [FEED, openFeed],
  [GROUP_CHAT_MESSAGES, openChatOfLink],
  [DIRECT_MESSAGES, openChatOfLink],
  [DIRECTORY, openRoute],
  [PROFILE, openRoute],
  [FRIEND_PROFILE, openFamilyProfile],
  [FYI_MESSAGING, openFyi],
]);

/** Whoever reads the logs could otherwise verify the address in the parent's place. */
const withoutCode = (args: LocalLinkArgs): LocalLinkArgs => (args.code ? { ...args, code: '***' } : args);
const withoutQuery = (url: string) => url.split('?')[0];

const openLocalLink =
  (url: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    console.debug('DEBUG: LinkingService/executeLinkFunction/link', withoutQuery(url));

    if (UrlUtil.isBranchUrl(url) || UrlUtil.parseLocalUrl(url) === undefined) return;

    const args = UrlUtil.extractUrlArgs(url);
    latestTap.set(args);

    try {
      const parsedArgs = withoutCode(args);
      console.debug('DEBUG: LinkingService/executeLinkFunction/parsedPath', args.path);
      console.debug('DEBUG: LinkingService/executeLinkFunction/parsedParams', parsedArgs);

      AnalyticsService.track('Application Opened By Link', {
        familyMemberId: select.selfUser.signedInMember(getState())?.id,
        path: args.path,
        parsedArgs,
      });

      const handle = handlers.get(args.path);

      if (handle) {
        // A sheet would stay over the screen that opens.
        if (handle !== verifyEmail) await HalfSheetsManager.hideAll();
        if (latestTap.is(args)) await latestTap.load(args, () => dispatch(handle(args)));
      }
    } catch (error) {
      await dispatch(handleError(error, undefined, {}, latestTap.is(args)));
    }
  };

/** The system goes on to name a link that has been followed; it was meant for whoever was signed in then. */
let isInitialLinkHandled = false;

/** It names the link also after a restart of the app's own, which takes no longer than this. */
const LONGEST_RESTART_MS = 30_000;

const openInitialLink = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (isInitialLinkHandled) return;
  isInitialLinkHandled = true;
  if (Date.now() - select.appState.restartedAt(getState()) < LONGEST_RESTART_MS) return;

  const url = await links.initial();
  if (url) {
    console.debug('DEBUG: LinkingService/initialize/initialUrl', withoutQuery(url));
    await dispatch(openLocalLink(url));
  }
};

/** Links whose path names a route of the app. */
export const LinkingService = {
  openLocalLink,

  /** Does not wait until the link that opened the app has been followed. */
  initialize: (): AppThunk<Promise<Subscription[]>> => async dispatch => {
    const report = reportQuietly(dispatch);
    const subscription = links.subscribe(url => {
      if (url) {
        dispatch(openLocalLink(url)).catch(report);
      }
    });

    dispatch(openInitialLink()).catch(report);

    return [subscription];
  },
};
