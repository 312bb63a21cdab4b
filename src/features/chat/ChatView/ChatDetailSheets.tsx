import { EActionSheetIds } from '../../../constants';
import { FYIDetailsSheet } from '../../feed';
import { EventDetailsSheet, EventParticipantsSheet } from '../../get-togethers';

const { EVENT_DETAILS_CHAT, EVENT_PARTICIPANTS_CHAT, FYI_DETAILS_CHAT } = EActionSheetIds;

/** What the cards of a chat open. */
export const ChatDetailSheets = () => (
  <>
    <FYIDetailsSheet id={FYI_DETAILS_CHAT} />
    <EventDetailsSheet id={EVENT_DETAILS_CHAT} eventParticipantsSheetId={EVENT_PARTICIPANTS_CHAT} />
    <EventParticipantsSheet id={EVENT_PARTICIPANTS_CHAT} />
  </>
);
