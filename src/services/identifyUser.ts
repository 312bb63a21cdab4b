import { appConfig } from '../config';
import type { User } from '../types';
import { AnalyticsService } from './AnalyticsService';
import { PermissionService } from './PermissionService';

/** Tells the analytics service which household is signed in. */
export const identifyUser = async (user: Pick<User, 'id' | 'directories'>): Promise<void> => {
  const contacts = await PermissionService.getContactsPermission();
  const push = await PermissionService.getPushPermission();
  const camera = await PermissionService.getCameraPermission();
  const timeSensitiveNotifications = await appConfig.AppInfo.getTimeSensitiveNotificationsStatus();

  await AnalyticsService.identify(user.id, {
    perms: JSON.stringify({
      contactsPermission: contacts.rawValue,
      pushPermission: push.details,
      cameraPermission: camera.rawValue,
      timeSensitiveNotifications,
    }),
    directoryIDs: user.directories.map(({ id }) => id).sort((a, b) => a - b),
  });
};
