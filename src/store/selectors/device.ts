import type { RootState } from '../types';

export const device = {
  data: (state: RootState) => state.deviceInfo,
  loaded: (state: RootState) => !!state.deviceInfo.loaded,
  isEmulator: (state: RootState) => !!state.deviceInfo.isEmulator,
  /** The label of the installed or pending script update. */
  codePushVersion: (state: RootState) => state.deviceInfo.codePushMetadata?.label,
};
