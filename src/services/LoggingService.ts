import { appConfig } from '../config';
import { monitoring } from '../platform/monitoring';
import { withoutPersonalData } from './withoutPersonalData';

/** The remote log. */
export const LoggingService = {
  async initialize(): Promise<void> {
    const { datadogClientToken, datadogRUMAppId, environment } = appConfig.AppInfo;
    const sessionId = String(Date.now());

    await monitoring.start({ clientToken: datadogClientToken, environment, applicationId: datadogRUMAppId });
    await monitoring.setAttributes({ sessionId });
  },

  /** One line at debug level. */
  log: (message: string, context: object): Promise<void> =>
    monitoring.log(message, withoutPersonalData(context)),
};
