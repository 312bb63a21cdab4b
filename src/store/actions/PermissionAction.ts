import { Platform } from 'react-native';

import { PermissionService } from '../../services';
import { PermissionStatus } from '../../types';
import { select } from '../selectors';
import { permissionSlice, type DevicePermissionsState } from '../slices';
import type { AppThunk } from '../types';

const updateSomePermissions = permissionSlice.actions.updatePermissions;

export const PermissionAction = {
  updateSomePermissions,

  updateAllPermissions: (): AppThunk<Promise<DevicePermissionsState>> => async (dispatch, getState) => {
    const checked = await PermissionService.getAllPermissions();
    const { contacts } = select.permissions.data(getState());
    // No check says so there, but the answer to the last question did.
    const isBlocked = Platform.OS === 'android' && contacts.status === PermissionStatus.Denied;
    const permissions = isBlocked && !checked.contacts.isSet ? { ...checked, contacts } : checked;
    dispatch(updateSomePermissions(permissions));

    return permissions;
  },
};
