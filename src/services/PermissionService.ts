import { Platform } from 'react-native';

import { permissions, type DevicePermissionAnswer, type DevicePermissionName } from '../platform/permissions';
import { push, type PushAuthorization, type PushSettings } from '../platform/push';
import { Permission, PermissionStatus } from '../types';

const deviceStatuses: Record<DevicePermissionAnswer, PermissionStatus> = {
  granted: PermissionStatus.Granted,
  blocked: PermissionStatus.Denied,
  limited: PermissionStatus.Limited,
  denied: PermissionStatus.NotDetermined,
  unavailable: PermissionStatus.NotDetermined,
};

const pushStatuses: Record<PushAuthorization, [PermissionStatus, rawValue: string]> = {
  authorized: [PermissionStatus.Granted, 'granted'],
  provisional: [PermissionStatus.Granted, 'provisional'],
  denied: [PermissionStatus.Denied, 'denied'],
  'not-determined': [PermissionStatus.NotDetermined, 'not-determined'],
};

const ofDevice = (answer: DevicePermissionAnswer): Permission => {
  const status = deviceStatuses[answer];

  return new Permission(status, status);
};

const ofAuthorization = (settings: PushSettings): Permission => {
  const [status, rawValue] = pushStatuses[settings.authorizationStatus] ?? pushStatuses['not-determined'];

  return new Permission(status, rawValue, settings);
};

/** Android has no authorisation status of its own: what counts is whether an alert may be shown. */
const ofAlert = ({ alert }: PushSettings, details?: PushSettings): Permission => {
  const status = alert ? PermissionStatus.Granted : PermissionStatus.Denied;

  return new Permission(status, status, details);
};

const check = async (name: DevicePermissionName) => ofDevice(await permissions.check(name));
const request = async (name: DevicePermissionName) => ofDevice(await permissions.request(name));

const isIOS = () => Platform.OS === 'ios';

export const PermissionService = {
  check,
  request,

  getContactsPermission: () => check('contacts'),
  requestContactsPermission: () => request('contacts'),
  requestAndroidContactWritePermission: () => request('contactsWriting'),

  getCameraPermission: () => check('camera'),
  requestCameraPermission: () => request('camera'),

  getPhotoLibraryPermission: () => check('photoLibrary'),
  requestPhotoLibraryPermission: () => request('photoLibrary'),

  async getPushPermission(): Promise<Permission> {
    const settings = await push.settings();

    return isIOS() ? ofAuthorization(settings) : ofAlert(settings, settings);
  },

  async requestPushPermission(): Promise<Permission> {
    const settings = await push.request({ alert: true, badge: isIOS(), sound: true });

    return isIOS() ? ofAuthorization(settings) : ofAlert(settings);
  },

  /** Asked one after the other. */
  async getAllPermissions() {
    return {
      contacts: await PermissionService.getContactsPermission(),
      notifications: await PermissionService.getPushPermission(),
      photoLibrary: await PermissionService.getPhotoLibraryPermission(),
      camera: await PermissionService.getCameraPermission(),
    };
  },
};
