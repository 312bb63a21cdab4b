/** How the window makes room for the keyboard. */
export type KeyboardInput = {
  /** iOS: moves the focused input clear of the keyboard. Does nothing elsewhere. */
  setAvoidance(isOn: boolean): void;
  /** Android: the window shrinks, or moves up. Does nothing elsewhere. */
  setWindowMode(mode: 'resize' | 'pan'): void;
};
