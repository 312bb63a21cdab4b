import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

import { AppConstants } from '../../constants';
import { useCloseOnBack } from '../../routing';
import { Hexagon } from '../Hexagon';

const { GLOBAL_SPINNER_FADE_DURATION } = AppConstants;

/** Covers the whole window and takes all touches while a request runs. */
export const ActivityIndicatorModal = () => {
  // Otherwise Android's back would close the form that is being saved, and lose it if that fails.
  useCloseOnBack(() => true);

  return (
    <Animated.View
      entering={FadeIn.duration(GLOBAL_SPINNER_FADE_DURATION)}
      exiting={FadeOut.duration(GLOBAL_SPINNER_FADE_DURATION)}
      accessibilityViewIsModal
      style={styles.backdrop}
    >
      <Hexagon.Spinner style={styles.spinner} />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  backdrop: {
    ...StyleSheet.absoluteFill,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(27, 18, 8, 0.8)',
  },
  spinner: { width: 50, height: 50 },
});
