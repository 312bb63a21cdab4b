import { standIns } from '../standIns';
import type { Contacts } from './contract';

export const contacts: Contacts = { getAll: async () => standIns.contacts };
