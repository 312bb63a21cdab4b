import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Images } from '../../../assets';
import {
  Animate,
  Background,
  Button,
  EPrimaryButtonType,
  EPrimaryButtonVariant,
  Layout,
  Slider,
  Text,
} from '../../../components';
import { ESignInFlow, RouteConstants } from '../../../constants';
import { Theme } from '../../../theme';
import { OnboardingSlide, SLIDE_HEIGHT } from './OnboardingSlide';

const { color } = Theme.palette;

const SignInChoices = () => {
  const navigation = useNavigation();

  const enterPhone = (signInFlow: ESignInFlow) =>
    navigation.navigate(RouteConstants.public.AUTH, {
      screen: RouteConstants.auth.SIGNUP_WITH_PHONE,
      params: { signInFlow },
    });

  return (
    <Layout.Column style={styles.choices}>
      <Button.Primary
        label="Create your family account"
        variant={EPrimaryButtonVariant.ORANGE}
        style={{ backgroundColor: color.lightOrange }}
        onPress={() => enterPhone(ESignInFlow.NEW_USER)}
      />
      <Layout.Row style={styles.signIn}>
        <Text variant="smallMedium">Already have an account? </Text>
        <Button.Primary
          label="Sign in"
          type={EPrimaryButtonType.LABEL}
          variant={EPrimaryButtonVariant.RED}
          hitSlop={{ top: 14, bottom: 14, left: 14, right: 14 }}
          onPress={() => enterPhone(ESignInFlow.EXISTING_USER)}
        />
      </Layout.Row>
    </Layout.Column>
  );
};

export const OnboardingCarousel = () => (
  <View style={styles.screen}>
    <Background.Picture source={Images.Onboarding} color={color.lightBuff} />
    <Slider.Container itemNum={1}>
      <ScrollView contentContainerStyle={styles.column}>
        <View style={styles.slides}>
          <Slider initialPage={0} scrollEnabled>
            <OnboardingSlide.One />
          </Slider>
        </View>
        <View style={{ flex: 0.46 }} />
        <Animate.FadeIn after={4000} duration={500}>
          <SignInChoices />
        </Animate.FadeIn>
        <View style={{ flex: 0.2 }} />
      </ScrollView>
    </Slider.Container>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { flexGrow: 1 },
  slides: { flexGrow: 1, minHeight: SLIDE_HEIGHT },
  choices: { alignItems: 'center', paddingHorizontal: Theme.spacing(2.5) },
  signIn: {
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: Theme.spacing(2.5),
  },
});
