import { EActionSheetIds } from '../../constants';
import { handleError } from '../../errors';
import { chatScreen, getCurrentRoute, latestTap, SheetRegistry } from '../../routing';
import { AvailabilityAction } from '../../store/actions';
import type { ResolvedAvailability } from '../../store/model';
import { select } from '../../store/selectors';
import { ChatType } from '../../types';
import { TextUtil } from '../../utils';
import { DataFetchService } from '../DataFetchService';
import { debugLog } from '../debugLog';
import { lead, showInAppAlert } from '../inAppAlert';
import { newsOf } from './conversation';
import { openFeedAt } from './feed';
import { loadAndLead } from './loading';
import type { NotificationEventHandler } from './NotificationEventHandler';

const followGetTogether: NotificationEventHandler = async (record, dispatch, getState) => {
  const currentRoute = await getCurrentRoute();
  const { availabilityId } = record;
  const details = { notification: record, currentRoute };

  if (!availabilityId) {
    await dispatch(handleError(new Error(), 'Error opening availability', details, latestTap.is(record)));
    return;
  }

  const leadTo = async (availability: ResolvedAvailability) => {
    const user = select.selfUser.data(getState());
    const news = newsOf(chatScreen[ChatType.EVENT](availabilityId));
    const isViewingAvailability = news.isOnScreen();

    if (isViewingAvailability) {
      debugLog('Ignoring availability notification', { ...details, isViewingAvailability, user });
      return;
    }

    debugLog('Handling availability notification', { notification: record, user });

    const member = select.familyMembers.byIdFromAll(getState(), Number(record.familyMember));

    await lead(record, dispatch, () => openFeedAt('Event', availability, dispatch), {
      ...news,
      profilePhoto: member?.photoUrl ?? record.profileImageUrl,
      profilePhotoAlt: member && TextUtil.formatNonUserName(member.name),
    });
  };

  try {
    await loadAndLead(
      record,
      dispatch,
      () => dispatch(AvailabilityAction.fetchAvailability(availabilityId)),
      leadTo,
      record.actionType !== 'availability-updated' && select.availabilities.byId(getState(), availabilityId),
    );
  } catch (error) {
    DataFetchService.noteMissed();
    await dispatch(handleError(error, undefined, details, latestTap.is(record)));
  }
};

/** Get-togethers. */
export const AvailabilityNotificationHandler: NotificationEventHandler = async (
  record,
  dispatch,
  getState,
) => {
  switch (record.actionType) {
    case 'availability-request':
      showInAppAlert(record, dispatch, {
        profilePhoto: record.profileImageUrl,
        onPress: () => SheetRegistry.show(EActionSheetIds.SHARE_SHEET, { isGlobalPlusBtn: true }),
      });
      break;
    case 'availability-created':
    case 'availability-updated':
    case 'availability-reminder':
    case 'availability-reacted-fingers-crossed':
    case 'availability-reacted-wave':
    case 'availability-nagged-not-reacted':
      await followGetTogether(record, dispatch, getState);
      break;
    case 'availability-deleted':
      dispatch(AvailabilityAction.removeAvailability(record.availabilityId));
      break;
  }
};
