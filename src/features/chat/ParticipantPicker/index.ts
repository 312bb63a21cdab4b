export { FriendRadio } from './FriendRadio';
export { ParticipantPicker } from './ParticipantPicker';
