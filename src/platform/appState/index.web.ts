import { appStateListeners } from '../standIns';
import type { AppState, DeviceAppState } from './contract';

const ofPage = (): AppState => (globalThis.document?.visibilityState === 'hidden' ? 'background' : 'active');

let current = ofPage();

appStateListeners.subscribe(state => (current = state));
globalThis.document?.addEventListener('visibilitychange', () => appStateListeners.notify(ofPage()));

export const appState: DeviceAppState = {
  current: () => current,
  subscribe: appStateListeners.subscribe,
};
