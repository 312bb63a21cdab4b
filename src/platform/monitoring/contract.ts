export type MonitoringOptions = { clientToken: string; environment: string; applicationId: string };

export type MonitoredUser = { id?: number };

/** The remote log. Interactions, network requests and errors are not tracked by it. */
export type Monitoring = {
  start(options: MonitoringOptions): Promise<void>;
  /** Sent along with every later line. */
  setAttributes(attributes: Record<string, unknown>): Promise<void>;
  /** An empty record forgets the person. */
  setUser(user: MonitoredUser): Promise<void>;
  /** One line at debug level. */
  log(message: string, context?: Record<string, unknown>): Promise<void>;
};
