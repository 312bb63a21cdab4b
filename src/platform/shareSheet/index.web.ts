import { standIns } from '../standIns';
import type { ShareSheet } from './contract';

export const shareSheet: ShareSheet = {
  share: async content => {
    standIns.shared.push(content);

    return { action: standIns.dismissesShares ? 'dismissedAction' : 'sharedAction' };
  },
};
