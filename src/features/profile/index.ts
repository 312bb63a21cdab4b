export { isInCommunity } from './ChildCommunities/choices';
export { MemberRadioForGroup } from './ChildCommunities/MemberRadioForGroup';
export { DirectoryRoleManager } from './DirectoryRoleManager/DirectoryRoleManager';
export { EditDirectoryRolesSheet } from './DirectoryRoleManager/EditDirectoryRolesSheet';
export { EarlyUpload, EPhotoUploadPromiseStatus, isNewPhoto } from './photos/EarlyUpload';
export { EHexagonPhotoMode, HexagonPhotoPickerButton } from './photos/HexagonPhotoPickerButton';
export { usePhotoUpload } from './photos/usePhotoUpload';
