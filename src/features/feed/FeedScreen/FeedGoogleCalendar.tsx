/*
 * Draws the calendar icon in the feed's header, which reports a press under its event key and
 * opens the screen for subscribing to the calendar; the label names the bare icon for screen
 * readers.
 */
import { useNavigation } from '@react-navigation/native';

import { EventTrackingBtn, Icons } from '../../../components';
import { AnalyticsEventKey, RouteConstants, Touchable } from '../../../constants';

export const FeedGoogleCalendar = () => {
  const navigation = useNavigation();

  return (
    <EventTrackingBtn.TouchableOpacity
      accessibilityLabel="Subscribe to calendar"
      eventKey={AnalyticsEventKey.SUBSCRIBE_TO_TANDREL_CALENDAR}
      hitSlop={Touchable.hitSlop}
      onPress={() => navigation.navigate(RouteConstants.private.SUBSCRIBE_TO_TANDREL_CALENDAR)}
    >
      <Icons.AddCalendar />
    </EventTrackingBtn.TouchableOpacity>
  );
};
