export type Press = {
  /** A gesture has taken the touch over: nothing under it is pressed when it ends. */
  drop(): void;
};
