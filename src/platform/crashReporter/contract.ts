export type CrashLevel = 'fatal' | 'error' | 'warning' | 'info' | 'debug';

/** `level`, `tags` and `user` are read as such; every other member is further detail, as far as the filter lets it go. */
export type CrashContext = {
  level?: CrashLevel;
  /** Of the request that failed. */
  tags?: Record<string, string | number | boolean | null | undefined>;
  user?: { id: string | number };
  [detail: string]: unknown;
};

/** What a report is made of. On a phone it also tells about the device and the release. */
export type CrashReport = {
  /** The error and what caused it, each with its name and its message. */
  exception?: { values?: { type?: string; value?: string }[] };
  message?: string;
  level?: string;
  tags?: Record<string, unknown>;
  user?: { id?: string | number };
  extra?: Record<string, unknown>;
  /** What happened before. */
  breadcrumbs?: { category?: string; data?: Record<string, unknown> }[];
};

/** Must not fail: what it can't filter would be lost, or go out as it is. */
export type CrashFilter = <Report extends CrashReport>(report: Report) => Report;

export type CrashReporter = {
  /** Without a DSN nothing leaves the device. All reports pass the filter but those of crashes in native code. */
  start(options: { dsn: string; environment: string; filter: CrashFilter }): void;
  captureException(error: unknown, context?: CrashContext): void;
  /** The words are always the same; what differs goes into the context. */
  captureMessage(message: string, context?: CrashContext): void;
  /** Null forgets the person. */
  setUser(user: { id: string } | null): void;
};
