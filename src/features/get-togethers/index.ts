export { CardComponents } from './CardComponents';
export { EventDetailsSheet } from './EventDetailsSheet';
export { EEventCardId, EventFeedCard } from './EventFeedCard';
export { EventParticipantsSheet } from './EventParticipantsSheet';
export { type HeaderDetails, useChatCreatorDetails, useInstigatorDetails } from './headerDetails';
export { OpenToUserRow } from './OpenToUserRow';
