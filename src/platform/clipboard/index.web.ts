import { standIns } from '../standIns';
import type { Clipboard } from './contract';

export const clipboard: Clipboard = {
  setText: async text => {
    standIns.copiedTexts.push(text);
    await navigator.clipboard.writeText(text);
  },
  setImage: async base64 => {
    standIns.copiedImages.push(base64);
  },
};
