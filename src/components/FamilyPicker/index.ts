export { FamilyAvatar } from './FamilyAvatar';
export { FamilyPickerBar } from './FamilyPickerBar';
export { FamilyRadio } from './FamilyRadio';
export { useInvitableFamilies } from './useInvitableFamilies';
