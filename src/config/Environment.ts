import type { AppEnvironment } from '../platform/appInfo/contract';
import { appConfig } from './appConfig';

type ByEnvironment<T> = Partial<Record<AppEnvironment | 'default', T | null>>;

export const Environment = {
  /** The value for the running environment, else the one under `default`. */
  select<T>(values: ByEnvironment<T>): T | undefined {
    return values[appConfig.AppInfo.environment] ?? values.default ?? undefined;
  },
};
