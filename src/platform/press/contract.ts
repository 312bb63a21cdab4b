export type Press = {
  /** A gesture has taken the touch over: nothing under it is pressed when it ends. */
  drop(): void;
  /** Lets the keyboard switch whatever can be switched. */
  acceptSpaceKey(): void;
};
