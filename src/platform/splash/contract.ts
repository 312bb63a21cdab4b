/** The picture that the system shows while the app starts. */
export type Splash = {
  /** Keeps it up until `hide` is called; to be called as the entry point loads. */
  keep(): void;
  /** Fades it out. */
  hide(): void;
};
