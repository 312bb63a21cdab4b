import type { View } from 'react-native';

/** One stay of the focus in a menu or layer that the system does not know as a window of its own. */
export type FocusVisit = {
  /** Moves the focus into the view, unless it is there already. */
  enter(view: View): void;
  /** Gives the focus back, unless something else has taken it meanwhile. */
  leave(): void;
};

export type Focus = {
  /**
   * To be called before the layer is drawn. A phone does not tell what has the
   * screen reader's focus, so there it goes back only to a named `opener`.
   */
  beginVisit(opener?: View | null): FocusVisit;
};
