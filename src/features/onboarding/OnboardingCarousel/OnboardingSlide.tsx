import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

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

const Appear = ({ after, children }: { after: number; children: ReactNode }) => (
  <Animate.FadeIn after={after} duration={500}>
    {children}
  </Animate.FadeIn>
);

const OnboardingSlideOne = () => (
  <Layout.Column style={styles.slide}>
    <View style={styles.top} />
    <Appear after={500}>
      <Image
        source={Images.OnboardingOne}
        style={styles.promise}
        resizeMode="contain"
        accessibilityLabel="It takes a village."
      />
    </Appear>
    <View style={styles.gap} />
    <Appear after={1500}>
      <Image source={Images.Mossel} style={styles.mascot} resizeMode="contain" />
    </Appear>
    <Appear after={2500}>
      <Image
        source={Images.OnboardingTwo}
        style={styles.invitation}
        resizeMode="contain"
        accessibilityLabel="Here is yours."
      />
    </Appear>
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
