import { useTranslate } from '../../../components';
import { useAppSelector } from '../../../store';
import type { ActionItem } from '../../../store/model';
import { select } from '../../../store/selectors';
import { formatServerMessage, renderFirstAvailableMessage } from './serverMessages';

/** What the catalogue says about an action, in markup. */
export const useServerMessage = (
  { messageIds = [], serverAction, availabilityId }: ActionItem['extraData'],
  { shortWeekday }: { shortWeekday: boolean },
): string => {
  const text = renderFirstAvailableMessage(useTranslate(), messageIds);

  return useAppSelector(state => {
    const availability = select.availabilities.byId(state, availabilityId);
    if (!availability || !serverAction) return '';

    return formatServerMessage(
      text,
      serverAction,
      availability,
      select.selfUser.data(state),
      select.users.map(state),
      select.familyMembers.map(state),
      shortWeekday,
    );
  });
};
