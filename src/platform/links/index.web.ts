import { linkListeners, standIns } from '../standIns';
import type { DeviceLinks } from './contract';

export const links: DeviceLinks = {
  initial: async () => standIns.linkAtStart,
  subscribe: linkListeners.subscribe,
  open: async url => {
    standIns.openedLinks.push(url);

    // A journey reads the address; a person wants to see the page.
    if (/^https?:/.test(url) && !navigator.webdriver) {
      window.open(url, '_blank', 'noopener');
    }
  },
  canOpen: async () => true,
  openSettings: async () => {
    standIns.openedLinks.push('app-settings:');
  },
};
