import { useEffect, useEffectEvent, useImperativeHandle, useRef, type Ref } from 'react';

import { HalfSheet, type HalfSheetHandle } from '../../../components';
import { DeviceConstants, EActionSheetIds, RouteConstants } from '../../../constants';
import { handleError, logError } from '../../../errors';
import { getCurrentRoute } from '../../../routing';
import { AnalyticsService } from '../../../services';
import { useAppDispatch, useAppSelector } from '../../../store';
import { AppStateAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { ShareOptions } from './ShareOptions';
import type { ShareContext, ShareOption } from './shareSections';

export type ShareSheetHandle = { show: () => void };

type Props = {
  ref?: Ref<ShareSheetHandle>;
  /** Makes it the sheet of one composer, which opens it by its handle. The global sheet has none. */
  composer?: Pick<ShareContext, 'media'> & { groupChatId?: number };
};

const noDrafts = { careAskCreation: undefined, careOfferCreation: undefined, careSwapCreation: undefined };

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
export const ShareSheet = ({ ref, composer }: Props) => {
  const dispatch = useAppDispatch();
  const sheet = useRef<HalfSheetHandle>(null);
  /** The sheet would stay open over whatever opened before it is gone. */
  const choice = useRef<{ option: ShareOption; context: ShareContext }>(undefined);
  useImperativeHandle(ref, () => ({ show: () => sheet.current?.show() }));
  useScreenEvent();

  const clearDrafts = () => dispatch(AppStateAction.setTempVars(noDrafts));

  const choose = (option: ShareOption, context: ShareContext) => {
    choice.current ??= { option, context };
    sheet.current?.hide();
  };

  const followChoice = () => {
    const chosen = choice.current;
    choice.current = undefined;
    if (!chosen?.option.continuesCreation) clearDrafts();
    if (!chosen) return;

    requestAnimationFrame(() => {
      chosen.option.choose(chosen.context)?.catch((error: unknown) => dispatch(handleError(error)));
    });
  };

  return (
    <HalfSheet.Regular
      ref={sheet}
      id={composer ? undefined : EActionSheetIds.SHARE_SHEET}
      maxHeight={DeviceConstants.SCREEN_HEIGHT - Theme.spacing(8)}
      onBeforeShow={clearDrafts}
      onClose={followChoice}
    >
      <ShareOptions {...composer} isGlobal={!composer} onChoose={choose} />
    </HalfSheet.Regular>
  );
};
