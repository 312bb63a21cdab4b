import { PermissionService } from '../../services';
import { permissionSlice, type DevicePermissionsState } from '../slices';
import type { AppThunk } from '../types';

const updateSomePermissions =
  (permissions: Partial<DevicePermissionsState>): AppThunk =>
  dispatch => {
    dispatch(permissionSlice.actions.updatePermissions(permissions));
  };

export const PermissionAction = {
  updateSomePermissions,

  updateAllPermissions: (): AppThunk<Promise<DevicePermissionsState>> => async dispatch => {
    const permissions = await PermissionService.getAllPermissions();
    dispatch(updateSomePermissions(permissions));

    return permissions;
  },
};
