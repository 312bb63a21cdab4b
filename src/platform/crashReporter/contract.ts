export type CrashLevel = 'fatal' | 'error' | 'warning' | 'info' | 'debug';

/** `level`, `tags` and `user` are read as such; every other member goes along as further detail. */
export type CrashContext = {
  level?: CrashLevel;
  tags?: Record<string, string | number | boolean | null | undefined>;
  user?: { id: string | number };
  [detail: string]: unknown;
};

export type CrashReporter = {
  /** Without a DSN nothing leaves the device. */
  start(options: { dsn: string; environment: string }): void;
  captureException(error: unknown, context?: CrashContext): void;
  captureMessage(message: string, context?: CrashContext): void;
  /** Null forgets the person. */
  setUser(user: { id: string } | null): void;
};
