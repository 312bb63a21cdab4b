export type AppEnvironment = 'development' | 'staging' | 'production';

/** How this app was built, and what only the system around it knows. */
export type AppInfo = {
  readonly environment: AppEnvironment;
  /** Dotted numbers, such as "2.4.0". */
  readonly version: string;
  readonly build: number;
  /** From 0 to 1. */
  getSystemVolume(): Promise<number>;
  getTimeSensitiveNotificationsStatus(): Promise<boolean>;
};
