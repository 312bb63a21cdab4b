export { EventParticipantsSheet } from './EventParticipantsSheet';
