import { standIns } from '../standIns';
import type { MailApps } from './contract';

export const mailApps: MailApps = {
  installed: async () => standIns.mailApps,
  compose: async (appId, mail) => {
    standIns.mails.push({ appId, mail });
  },
};
