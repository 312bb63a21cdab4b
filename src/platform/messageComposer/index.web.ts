import { standIns } from '../standIns';
import type { MessageComposer } from './contract';

export type * from './contract';

export const messageComposer: MessageComposer = {
  isAvailable: async () => true,
  compose: async message => {
    standIns.messages.push(message);

    return 'sent';
  },
};
