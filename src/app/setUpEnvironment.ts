import { appConfig } from '../config';
import { settings } from '../config/settings';
import { logError } from '../errors';
import { crashReporter } from '../platform/crashReporter';
import { AnalyticsService, BackendService, crashReportFilter, LoggingService } from '../services';
import { store } from '../store';

const report = (error: unknown) => store.dispatch(logError(error));

export const setUpEnvironment = () => {
  const { environment, isDebug } = appConfig.AppInfo;

  BackendService.setBaseUrl(environment);
  crashReporter.start({
    dsn: settings.crashReportDsn,
    environment: environment === 'staging' && isDebug ? 'staging-debug' : environment,
    filter: crashReportFilter,
  });
  AnalyticsService.initialize().catch(report);
  LoggingService.initialize().catch(report);
};
