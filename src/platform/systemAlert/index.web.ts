import { standIns } from '../standIns';
import type { SystemAlert } from './contract';

export const systemAlert: SystemAlert = {
  ask: async question => {
    standIns.alerts.push(question);

    return question.choices.find(choice => choice === standIns.alertAnswer);
  },
};
