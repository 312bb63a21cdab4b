import type { View } from 'react-native';

export const measureInWindow = (view: View) =>
  new Promise<{ screenX: number; screenY: number; width: number; height: number }>(resolve => {
    view.measureInWindow((screenX, screenY, width, height) => resolve({ screenX, screenY, width, height }));
  });
