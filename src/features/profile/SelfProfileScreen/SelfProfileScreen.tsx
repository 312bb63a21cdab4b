import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button, Text } from '../../../components';
import { useTabBarHeight } from '../../../routing';
import { useAppDispatch, useAppSelector } from '../../../store';
import { AuthAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';

export const SelfProfileScreen = () => {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const tabBarHeight = useTabBarHeight();
  const { familyName } = useAppSelector(select.selfUser.data);

  return (
    <View
      style={[
        styles.screen,
        { paddingTop: top + Theme.spacing(2), paddingBottom: tabBarHeight + Theme.spacing(3) },
      ]}
    >
      <Text variant="header1" accessibilityRole="header" style={styles.name}>
        {familyName || 'Your family'}
      </Text>
      <Button.Primary label="Log out" onPress={() => dispatch(AuthAction.signOut(true))} />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    justifyContent: 'space-between',
    paddingHorizontal: Theme.spacing(2.5),
    backgroundColor: Theme.palette.color.white,
  },
  name: { textAlign: 'center' },
});
