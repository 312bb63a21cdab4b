import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Background, FeedbackNux } from '../../../components';
import { logError } from '../../../errors';
import { useMonitoredEffect } from '../../../hooks';
import { UserServices } from '../../../live';
import { useTabBarHeight } from '../../../routing';
import { useAppDispatch, useAppSelector, useGlobals, useShouldShowCalendarNux } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { EPromoManagerScreen, IntroduceTandrelSheet, PromoManager } from '../../onboarding';
import { ConfirmJoiningDirectory } from './ConfirmJoiningDirectory';
import { DirectoryHeader } from './DirectoryHeader';
import { FamilyList } from './FamilyList';
import { TabSnapshot } from './TabSnapshot';
import { useInviteLink } from './useInviteLink';
import { useStoreReviewPrompt } from './useStoreReviewPrompt';

const useUserServices = () => {
  const dispatch = useAppDispatch();
  const { hasAccessToken } = useGlobals();

  useMonitoredEffect(
    'DirectoryScreen.ServicesStarter',
    () => {
      if (hasAccessToken) {
        dispatch(UserServices.start()).catch(error => dispatch(logError(error)));
      }
    },
    [hasAccessToken],
  );
};

/** Nothing competes with the calendar's set-up on the Feed tab. */
const PromoArea = () => {
  const { id } = useAppSelector(select.selfUser.selectedDirectory);

  return useShouldShowCalendarNux() ? null : (
    <PromoManager screen={EPromoManagerScreen.DIRECTORY} directoryId={id} />
  );
};

/** The Directory tab. It is mounted as long as a family is signed in, so it also does the work of that whole time. */
export const DirectoryScreen = () => {
  const [showFeedbackNux, setShowFeedbackNux] = useState(false);
  const paddingBottom = useTabBarHeight();

  useStoreReviewPrompt();
  useUserServices();
  const inviteLink = useInviteLink();

  return (
    <View style={[styles.screen, { paddingBottom }]}>
      <DirectoryHeader setShowFeedbackNux={setShowFeedbackNux} />
      <PromoArea />
      <FamilyList />
      <Background.Gradient style={styles.fade} />
      <ConfirmJoiningDirectory {...inviteLink} />
      <FeedbackNux isVisible={showFeedbackNux} dismissNux={() => setShowFeedbackNux(false)} />
      <IntroduceTandrelSheet />
      <TabSnapshot />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Theme.palette.color.lightBuff },
  fade: { pointerEvents: 'none' },
});
