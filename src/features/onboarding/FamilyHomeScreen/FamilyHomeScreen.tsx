import { Image, StyleSheet } from 'react-native';

import { Images } from '../../../assets';
import { Background, Button, EPrimaryButtonVariant, Layout, ScreenLayout, Text } from '../../../components';
import { useAppDispatch, useAppSelector } from '../../../store';
import { AuthAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';

const background = <Background.Picture source={Images.Onboarding} color={Theme.palette.color.lightBuff} />;

/** Where a signed-in family arrives. */
export const FamilyHomeScreen = () => {
  const dispatch = useAppDispatch();
  const { familyName } = useAppSelector(select.selfUser.data);

  return (
    <ScreenLayout
      background={background}
      footer={
        <Layout.Footer
          centerComponent={
            <Button.Primary
              label="Log out"
              variant={EPrimaryButtonVariant.ORANGE}
              onPress={() => dispatch(AuthAction.signOut(true))}
            />
          }
        />
      }
    >
      <Layout.Column style={styles.content}>
        <Image source={Images.Mossel} style={styles.mascot} resizeMode="contain" />
        <Text variant="header1" accessibilityRole="header" style={styles.name}>
          {familyName || 'Your family'}
        </Text>
      </Layout.Column>
    </ScreenLayout>
  );
};

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Theme.spacing(3) },
  mascot: { width: 240, height: 180 },
  name: { textAlign: 'center' },
});
