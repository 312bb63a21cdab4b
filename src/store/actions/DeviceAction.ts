import { appConfig } from '../../config';
import { deviceInfo } from '../../platform/deviceInfo';
import { push } from '../../platform/push';
import { updates, type UpdateMetadata } from '../../platform/updates';
import { BackendService } from '../../services';
import type { DeviceInfo } from '../../types';
import { deviceSlice } from '../slices';
import type { AppThunk } from '../types';
import { FirebaseAction } from './FirebaseAction';
import { reportQuietly } from './reportQuietly';

let givingUp: Promise<void> | undefined;

/**
 * Ends push messages to this phone, and never rejects. Android needs the network for it. Without one the phone would
 * go on showing the messages of a household that has signed out, so it is noted until it has worked.
 */
const giveUpFcmToken = (): AppThunk<Promise<void>> => dispatch => {
  dispatch(FirebaseAction.setIsTokenLeft(true));
  givingUp ??= push
    .stop()
    .then(() => {
      dispatch(FirebaseAction.setIsTokenLeft(false));
    })
    .catch(reportQuietly(dispatch))
    .finally(() => {
      givingUp = undefined;
    });

  return givingUp;
};

export const DeviceAction = {
  giveUpFcmToken,

  /** Makes up for a sign-out that could not do it. */
  giveUpLeftFcmToken: (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    if (getState().firebase.isTokenLeft) await dispatch(giveUpFcmToken());
  },

  fetchDeviceInfo: (): AppThunk<Promise<DeviceInfo>> => async dispatch => {
    const isEmulator = await deviceInfo.isEmulator();
    // The rest is known all the same.
    const codepushUpdate = await updates.check().catch(async error => {
      await reportQuietly(dispatch)(error);
      return null;
    });
    const { version: appVersion, build: appBuild } = appConfig.AppInfo;
    const info: DeviceInfo = {
      loaded: true,
      isEmulator,
      deviceType: isEmulator ? 'emulator' : deviceInfo.type,
      deviceModel: deviceInfo.model,
      deviceVersion: deviceInfo.systemVersion,
      appVersion,
      appBuild,
      codepushUpdate,
    };
    dispatch(deviceSlice.actions.updateDeviceInfo(info));

    return info;
  },

  /** About the latest script update on the device, installed or pending. */
  fetchCodePushMetaData: (): AppThunk<Promise<UpdateMetadata | null>> => async dispatch => {
    const codePushMetadata = await updates.metadata();
    dispatch(deviceSlice.actions.updateDeviceInfo({ codePushMetadata }));

    return codePushMetadata;
  },

  /** Stored only once the backend has it, so that a failed attempt is made again. */
  setFcmToken:
    (fcmToken: string): AppThunk<Promise<void>> =>
    async dispatch => {
      await BackendService.setMetadata({ fcmToken });
      dispatch(FirebaseAction.updateFcmToken(fcmToken));
    },
};
