import { Platform } from 'react-native';

import { appState } from '../platform/appState';
import { deviceInfo } from '../platform/deviceInfo';
import { push, type PushMessage } from '../platform/push';
import { AnalyticsService, identifyUser, PermissionService } from '../services';
import type { AppThunk } from '../store';
import { AppStateAction, DeviceAction, PermissionAction, reportQuietly } from '../store/actions';
import { select } from '../store/selectors';
import type { Permission, User } from '../types';
import { getNotificationData } from './NotificationData';
import { NotificationHandler } from './NotificationHandler';
import type { ServiceSubscription } from './ServiceSubscription';

/** Asks for the permission if nobody has answered yet, which may take the parent a while. */
const checkNotificationPermission =
  (user: Pick<User, 'id' | 'directories'>): AppThunk<Promise<Permission>> =>
  async (dispatch, getState) => {
    const permission = await PermissionService.requestPushPermission();
    const stored = select.permissions.notifications(getState());

    if (permission.rawValue !== stored.rawValue) {
      dispatch(PermissionAction.updateSomePermissions({ notifications: permission }));
    }

    // Analytics would take this phone for theirs again if they have signed out in the meantime.
    if (select.selfUser.id(getState()) === user.id) {
      identifyUser(user).catch(reportQuietly(dispatch));
    }

    return permission;
  };

/** Tells the backend where to send this household's push messages. */
const registerFCMToken = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const user = select.selfUser.data(getState());
  const permission = await dispatch(checkNotificationPermission(user));

  if (Platform.OS === 'android') {
    dispatch(AppStateAction.setPermVars({ hasAskedForAndroidNotificationPermission: true }));
  }

  if (!permission.isGranted) return;

  // First, or it would end this household's messages as well.
  await dispatch(DeviceAction.giveUpLeftFcmToken());
  const token = await push.token();

  if (token && token !== getState().firebase.fcmToken && select.selfUser.id(getState()) === user.id) {
    await dispatch(DeviceAction.setFcmToken(token));
  }
};

const trackOpening =
  ({ data }: PushMessage, fromBackground: boolean): AppThunk =>
  (_dispatch, getState) =>
    AnalyticsService.track('Application Opened By Notification', {
      familyMemberId: select.selfUser.signedInMember(getState())?.id,
      from_background: fromBackground,
      action_type: data['action-type'] ?? null,
      action_user_id: data['action-user-id'] ?? null,
      action_availability_id: data['action-availability-id'] ?? null,
      action_group_chat_id: data['action-group-chat-id'] ?? null,
      action_dm_chat_id: data['action-dm-chat-id'] ?? null,
    });

/** Leads the parent to what the notification that they opened is about. */
const followNotification =
  (message: PushMessage, fromBackground: boolean): AppThunk<Promise<void>> =>
  async dispatch => {
    const data = { ...message.data, userTappedOnNotification: true };
    const record = getNotificationData({ ...message, data });

    dispatch(trackOpening(message, fromBackground));
    await dispatch(NotificationHandler.initialize().handleRemoteNotification(record));
  };

const returnByNotification =
  (message: PushMessage): AppThunk<Promise<void>> =>
  async dispatch => {
    // The refresh that otherwise comes with a return leaves the way free for it.
    dispatch(AppStateAction.setIsAppOpenedViaNotification(true));
    await dispatch(followNotification(message, true)).finally(() =>
      dispatch(AppStateAction.setIsAppOpenedViaNotification(false)),
    );
  };

const startByNotification = (): AppThunk<Promise<void>> => async dispatch => {
  const message = await push.openedAtStart();
  if (message) await dispatch(followNotification(message, false));
};

/** Push messages. An open app hears of everything over the websocket; here only opened notifications count. */
export const NotificationService = {
  getNotificationData,
  checkNotificationPermission,
  registerFCMToken,

  initialize: (): AppThunk<Promise<ServiceSubscription[]>> => async dispatch => {
    // On every device: the websocket's events go through it too.
    NotificationHandler.initialize();

    // iOS has no push messages there.
    if (Platform.OS === 'ios' && (await deviceInfo.isEmulator())) return [];

    const report = reportQuietly(dispatch);
    // Not waited for: the system's question may stay open for as long as the parent likes.
    const register = () => {
      dispatch(registerFCMToken()).catch(report);
    };

    register();

    const subscriptions = [
      appState.subscribe(state => {
        if (state === 'active') {
          register();
        }
      }),
      push.onOpened(message => {
        dispatch(returnByNotification(message)).catch(report);
      }),
    ];

    dispatch(startByNotification()).catch(report);

    return subscriptions;
  },
};
