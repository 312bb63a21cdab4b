import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useState } from 'react';

import { HalfSheet, useSheetClosing } from '../../../components';
import { EActionSheetIds, RouteConstants } from '../../../constants';
import { handleError, logError } from '../../../errors';
import { getCurrentRoute } from '../../../routing';
import { AnalyticsService } from '../../../services';
import { useAppDispatch, useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { DeviceEvents } from '../../../utils';
import { ShareOptions, type ShareRequest } from './ShareOptions';
import type { Choose } from './ShareSection';

export const SHARE_SHEET_LISTENER = 'share-sheet-listener';

type Props = {
  /** Makes it a composer's sheet, which opens on the event `SHARE_SHEET_LISTENER`. The global one opens by its id. */
  shouldUseDeviceEmitter?: boolean;
};

const useScreenEvent = () => {
  const dispatch = useAppDispatch();
  const familyMemberId = useAppSelector(state => select.selfUser.signedInMember(state)?.id);
  const report = useEffectEvent((previousScreen?: string) =>
    AnalyticsService.screen(RouteConstants.sheet.IRL_PLUS_WHAT, { familyMemberId, previousScreen, data: {} }),
  );

  useEffect(() => {
    getCurrentRoute()
      .then(route => report(route?.name))
      .catch((error: unknown) => dispatch(logError(error)));
  }, [dispatch]);
};

/** What a plus button offers: media for a chat, the shared calendar, the community, childcare. */
export const ShareSheet = ({ shouldUseDeviceEmitter }: Props) => {
  const dispatch = useAppDispatch();
  const screen = use(NavigationContext);
  const { sheet, close, onClose } = useSheetClosing();
  const [request, setRequest] = useState<ShareRequest>();
  useScreenEvent();

  useEffect(() => {
    if (!shouldUseDeviceEmitter) return;

    return DeviceEvents.addListener(SHARE_SHEET_LISTENER, (payload: ShareRequest) => {
      // A chat that lies beneath another hears the event as well.
      if (!screen?.isFocused()) return;
      setRequest(payload);
      sheet.current?.show();
    }).remove;
  }, [screen, sheet, shouldUseDeviceEmitter]);

  const choose: Choose = async action => {
    await close();
    requestAnimationFrame(() => {
      action().catch((error: unknown) => dispatch(handleError(error)));
    });
  };

  return (
    <HalfSheet.Regular
      ref={sheet}
      id={shouldUseDeviceEmitter ? undefined : EActionSheetIds.SHARE_SHEET}
      label={request?.isGlobalPlusBtn ? 'Create' : 'Add to chat'}
      onBeforeShow={(payload?: ShareRequest) => payload && setRequest(payload)}
      onClose={onClose}
    >
      <ShareOptions {...request} onChoose={choose} />
    </HalfSheet.Regular>
  );
};
