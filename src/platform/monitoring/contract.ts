/** The remote log. Interactions, network requests and errors are not tracked by it. */
export type Monitoring = {
  start(options: { clientToken: string; environment: string; applicationId: string }): Promise<void>;
  /** Sent along with every later line. */
  setAttributes(attributes: Record<string, unknown>): Promise<void>;
  /** An empty record forgets the person. */
  setUser(user: { id?: number }): Promise<void>;
  /** One line at debug level. */
  log(message: string, context?: Record<string, unknown>): Promise<void>;
};
