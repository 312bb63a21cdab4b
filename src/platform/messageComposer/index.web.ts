import { standIns } from '../standIns';
import type { MessageComposer } from './contract';

export const messageComposer: MessageComposer = {
  isAvailable: async () => true,
  compose: async message => {
    standIns.messages.push(message);

    if (standIns.cancelsMessages) {
      throw Object.assign(new Error('The message was not sent: Cancelled'), { code: 'Cancelled' });
    }

    return 'sent';
  },
};
