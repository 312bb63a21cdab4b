import { useNavigation } from '@react-navigation/native';

import { RouteConstants } from '../../constants';
import type { ScreenNavigation } from '../../routing';
import { useAppSelector } from '../../store';
import { hasAnswered } from '../../store/model';
import { select } from '../../store/selectors';

/** The way into a get-together's chat, which asks for the answer first while the family owes one. */
export const useEventChatEntry = (eventId: number) => {
  const navigation = useNavigation<ScreenNavigation>();
  const isAnswered = useAppSelector(state => {
    const availability = select.availabilities.byId(state, eventId);

    return !!availability && hasAnswered(availability, select.selfUser.id(state));
  });

  return {
    isAnswered,
    openChat: () =>
      navigation.navigate(RouteConstants.private.EVENT_MESSAGES, { eventId, showRSVPSheet: !isAnswered }),
  };
};
