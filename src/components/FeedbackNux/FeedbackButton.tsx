import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

import { Images } from '../../assets';
import { BaseButton } from '../BaseButton';

/** Stands at the right of a tab's header; the tab then shows `FeedbackNux`. */
export const FeedbackButton = ({ onPress }: { onPress: () => void }) => (
  <BaseButton.TouchableOpacity
    accessibilityLabel="Feedback"
    testID="feedback-button"
    hitSlop={8}
    onPress={onPress}
  >
    <Image accessibilityLabel="" source={Images.Feedback} contentFit="contain" style={styles.picture} />
  </BaseButton.TouchableOpacity>
);

const styles = StyleSheet.create({ picture: { width: 28, height: 28 } });
