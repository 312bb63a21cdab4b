import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { DeviceInfo } from '../../types';
import { ObjectUtil } from '../../utils';
import { plain } from './merging';

const initialState: DeviceInfo = { loaded: false };

export const deviceSlice = createSlice({
  name: 'device',
  initialState,
  reducers: {
    updateDeviceInfo: (state, { payload }: PayloadAction<Partial<DeviceInfo>>) => {
      const updated = { ...plain(state), ...payload };

      return ObjectUtil.isEqual(updated, plain(state)) ? state : updated;
    },
  },
});
