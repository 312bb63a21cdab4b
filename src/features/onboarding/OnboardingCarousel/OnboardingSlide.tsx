import { Image, StyleSheet, View, type ImageProps } from 'react-native';

import { Images } from '../../../assets';
import { Animate, Layout } from '../../../components';
import { AppConstants, DeviceConstants } from '../../../constants';
import { Theme } from '../../../theme';

const { TOP_BLOCK_HEIGHT, ILLUSTRATION_BLOCK_HEIGHT } = AppConstants.carousel;
/** Wider windows than a phone's leave some room for the buttons below. */
const MASCOT_HEIGHT = Math.min(ILLUSTRATION_BLOCK_HEIGHT, 0.285 * DeviceConstants.SCREEN_HEIGHT);
const PROMISE_HEIGHT = 132;
const INVITATION_HEIGHT = 60;
const GAP = Theme.spacing(2);

/** The pager would cut off whatever is higher than itself. */
export const SLIDE_HEIGHT = TOP_BLOCK_HEIGHT + PROMISE_HEIGHT + GAP + MASCOT_HEIGHT + INVITATION_HEIGHT + GAP;

const FadingPicture = ({ after, ...picture }: ImageProps & { after: number }) => (
  <Animate.FadeIn after={after} duration={500}>
    <Image resizeMode="contain" {...picture} />
  </Animate.FadeIn>
);

const OnboardingSlideOne = () => (
  <Layout.Column style={styles.slide}>
    <View style={styles.top} />
    <FadingPicture
      after={500}
      source={Images.OnboardingOne}
      accessibilityLabel="It takes a village."
      style={styles.promise}
    />
    <View style={styles.gap} />
    <FadingPicture after={1500} source={Images.Mossel} style={styles.mascot} />
    <FadingPicture
      after={2500}
      source={Images.OnboardingTwo}
      accessibilityLabel="Here is yours."
      style={styles.invitation}
    />
    <View style={styles.gap} />
  </Layout.Column>
);

export const OnboardingSlide = { One: OnboardingSlideOne };

const styles = StyleSheet.create({
  slide: { flex: 1, alignItems: 'center' },
  top: { height: TOP_BLOCK_HEIGHT },
  gap: { height: GAP },
  promise: { width: 335, height: PROMISE_HEIGHT },
  mascot: { width: 296, height: MASCOT_HEIGHT },
  invitation: { width: 335, height: INVITATION_HEIGHT },
});
