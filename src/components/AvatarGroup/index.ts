export { AvatarGroup, type FacepileItem } from './AvatarGroup';
export { FamilyName } from './FamilyName';
export { UserRow } from './UserRow';
