import { appConfig } from './appConfig';
import { settings } from './settings';

const { environment } = appConfig.AppInfo;

/** Where this build finds pictures, files and help. */
export const addresses = {
  media: settings.mediaAddresses[environment],
  ...settings.helpPages[environment],
};
