import { EActionSheetIds } from '../../constants';
import { FYIDetailsSheet } from '../../features/feed/FYIDetailsSheet';
import { EventDetailsSheet } from '../../features/get-togethers/EventDetailsSheet';
import { EventParticipantsSheet } from '../../features/get-togethers/EventParticipantsSheet';

const { EVENT_DETAILS_FEED, EVENT_PARTICIPANTS_FEED, FYI_DETAILS_FEED } = EActionSheetIds;

/** Beside the tabs and not in the feed's page, so that they cover the bar too. */
export const FeedSheets = () => (
  <>
    <FYIDetailsSheet id={FYI_DETAILS_FEED} />
    <EventDetailsSheet id={EVENT_DETAILS_FEED} eventParticipantsSheetId={EVENT_PARTICIPANTS_FEED} />
    <EventParticipantsSheet id={EVENT_PARTICIPANTS_FEED} />
  </>
);
