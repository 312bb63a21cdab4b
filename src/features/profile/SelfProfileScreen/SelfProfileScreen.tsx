import { useIsFocused, useRoute, type RouteProp } from '@react-navigation/native';
import { useDeferredValue, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Background, BottomSheet, EIRLHeaderMode, IRLHeader, Text } from '../../../components';
import type { RouteConstants } from '../../../constants';
import { useCloseScreens, type RouteParams } from '../../../routing';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { FamilyProfile } from './FamilyProfile';

type Route = RouteProp<RouteParams, (typeof RouteConstants.private)['PROFILE' | 'FRIEND_PROFILE']>;

const NotAvailable = () => {
  const close = useCloseScreens();

  return (
    <>
      <IRLHeader mode={EIRLHeaderMode.CLOSE_ONLY} rightOnPress={() => close()} />
      <Text variant="default" text="This family’s profile is not available." style={styles.note} />
    </>
  );
};

/** A family's profile: the own one as a tab, any other as a sheet. */
export const SelfProfileScreen = () => {
  const { params } = useRoute<Route>();
  const selfId = useAppSelector(select.selfUser.id);
  const isTab = !('userId' in params);
  const userId = isTab ? selfId : params.userId;
  const isSelfUser = userId === selfId;
  const family = useAppSelector(state =>
    isSelfUser ? select.selfUser.data(state) : select.friends.byId(state, userId),
  );

  // The tab is mounted at every start, and seldom looked at.
  const isFocused = useIsFocused();
  const [wasShown, setWasShown] = useState(!isTab);
  if (isFocused && !wasShown) setWasShown(true);
  // The tab bar answers the press first.
  const isDrawn = useDeferredValue(wasShown);

  return (
    <BottomSheet height="fullScreen" safeAreaEnabled style={styles.sheet}>
      <Background.Gradient />
      {isDrawn && family && (
        <FamilyProfile
          family={family}
          isSelfUser={isSelfUser}
          isTab={isTab}
          selectedMemberId={params.selectedMemberId}
        />
      )}
      {!family && <NotAvailable />}
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { backgroundColor: Theme.palette.color.lightBuff },
  note: { padding: Theme.spacing(4), textAlign: 'center' },
});
