import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { Permission } from '../../types';
import { plain } from './merging';

export type DevicePermissionsState = {
  camera: Permission;
  contacts: Permission;
  notifications: Permission;
  photoLibrary: Permission;
};

const initialState: DevicePermissionsState = {
  camera: new Permission(),
  contacts: new Permission(),
  notifications: new Permission(),
  photoLibrary: new Permission(),
};

const saysTheSame = (one: Permission | undefined, other: Permission | undefined) =>
  !!one?.isGranted === !!other?.isGranted && one?.status === other?.status;

export const permissionSlice = createSlice({
  name: 'permissions',
  initialState,
  reducers: {
    updatePermissions: (state, { payload }: PayloadAction<Partial<DevicePermissionsState>>) => {
      const stored = plain(state) as DevicePermissionsState;
      const names = Object.keys(payload) as (keyof DevicePermissionsState)[];

      return names.every(name => saysTheSame(stored[name], payload[name]))
        ? state
        : { ...stored, ...payload };
    },
  },
});
