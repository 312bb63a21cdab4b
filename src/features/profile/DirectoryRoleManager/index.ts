export { DirectoryRoleManager } from './DirectoryRoleManager';
export { EditDirectoryRolesSheet } from './EditDirectoryRolesSheet';
