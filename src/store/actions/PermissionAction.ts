import { PermissionService } from '../../services';
import { permissionSlice, type DevicePermissionsState } from '../slices';
import type { AppThunk } from '../types';

const updateSomePermissions = permissionSlice.actions.updatePermissions;

export const PermissionAction = {
  updateSomePermissions,

  updateAllPermissions: (): AppThunk<Promise<DevicePermissionsState>> => async dispatch => {
    const permissions = await PermissionService.getAllPermissions();
    dispatch(updateSomePermissions(permissions));

    return permissions;
  },
};
