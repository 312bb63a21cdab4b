/** The id is "apple-mail", "gmail" or "outlook" on iOS and the package name on Android. */
export type MailApp = { id: string; title: string };

export type Mail = { to?: string; cc?: string; subject?: string; body?: string };

export type MailApps = {
  installed(): Promise<MailApp[]>;
  /** Opens that app's composer, filled in. */
  compose(appId: string, mail: Mail): Promise<void>;
};
