import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  Avatar,
  Background,
  Button,
  EPrimaryButtonType,
  EPrimaryButtonVariant,
  Text,
} from '../../../components';
import { useTabBarHeight } from '../../../routing';
import { useAppDispatch, useAppSelector } from '../../../store';
import { AuthAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { smallHexagonCroppedImage, TextUtil } from '../../../utils';

export const SelfProfileScreen = () => {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const tabBarHeight = useTabBarHeight();
  const { familyName, profilePhotoUrl } = useAppSelector(select.selfUser.data);

  return (
    <View
      style={[
        styles.screen,
        { paddingTop: top + Theme.spacing(4), paddingBottom: tabBarHeight + Theme.spacing(3) },
      ]}
    >
      <Background.Gradient />
      <Avatar
        width={120}
        cornerRadius={14}
        photo={smallHexagonCroppedImage(profilePhotoUrl)}
        text={TextUtil.formatNonUserName(familyName)}
        textStyle={styles.initials}
      />
      <Text variant="header1" accessibilityRole="header" style={styles.name}>
        {familyName || 'Your family'}
      </Text>
      <Button.Primary
        type={EPrimaryButtonType.FLAT}
        variant={EPrimaryButtonVariant.TRANSPARENT}
        label="Log out"
        onPress={() => dispatch(AuthAction.signOut(true))}
        style={styles.logOut}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    gap: Theme.spacing(2),
    paddingHorizontal: Theme.spacing(2.5),
    backgroundColor: Theme.palette.color.white,
  },
  initials: { fontSize: 40 },
  name: { textAlign: 'center' },
  logOut: { marginTop: 'auto', width: '100%' },
});
