export { FamilyCellMask } from './FamilyCellMask';
export { FamilyMembersAvatar } from './FamilyMembersAvatar';
export { FriendCellMask } from './FriendCellMask';
export { Ilustration } from './Ilustration';
export { coveringColour, Picture } from './Tile';
