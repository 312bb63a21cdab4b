import type { View } from 'react-native';

export type ViewCapture = {
  /**
   * Draws a view, seen or not, into a local picture and resolves with its address. The view needs
   * `collapsable={false}`, or a phone may have optimised it away.
   */
  capture(view: View): Promise<string>;
};
