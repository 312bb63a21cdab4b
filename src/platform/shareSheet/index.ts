import Share from 'react-native-share';

import type { ShareSheet } from './contract';

export const shareSheet: ShareSheet = {
  share: async content => {
    const { success } = await Share.open({ ...content, failOnCancel: false });

    return { action: success ? 'sharedAction' : 'dismissedAction' };
  },
};
