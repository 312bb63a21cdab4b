import { appInfo } from '../platform/appInfo';

export const appConfig = { AppInfo: appInfo };
