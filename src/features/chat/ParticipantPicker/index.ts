export { FriendRadio } from './FriendRadio';
export { ParticipantPicker } from './ParticipantPicker';
export { type BegunChat, useChosenFamilies } from './useChosenFamilies';
