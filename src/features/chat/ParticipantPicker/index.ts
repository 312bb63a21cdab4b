export { FriendRadio } from './FriendRadio';
export { ParticipantPicker } from './ParticipantPicker';
export { type ChatChanges, useChosenFamilies } from './useChosenFamilies';
