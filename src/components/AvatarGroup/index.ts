export { AvatarGroup, type FacepileItem } from './AvatarGroup';
export { UserRow } from './UserRow';
