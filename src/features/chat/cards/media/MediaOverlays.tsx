import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { BaseButton, Hexagon, Icons } from '../../../../components';
import { Theme } from '../../../../theme';
import { mediaStyles } from './mediaStyles';

export const BusyOverlay = () => (
  <View pointerEvents="none" style={[styles.shade, mediaStyles.centred]}>
    <Hexagon.Spinner SHAPE_RADIUS={24} />
  </View>
);

type RetryProps = { label: string; onPress: () => void; style?: StyleProp<ViewStyle> };

export const RetryOverlay = ({ label, onPress, style }: RetryProps) => (
  <BaseButton.TouchableOpacity
    accessibilityLabel={label}
    onPress={onPress}
    style={[styles.shade, mediaStyles.centred, style]}
  >
    <View style={styles.disc}>
      <Icons.Reload width={24} height={24} strokeWidth={2} />
    </View>
  </BaseButton.TouchableOpacity>
);

const styles = StyleSheet.create({
  shade: { ...StyleSheet.absoluteFill, backgroundColor: Theme.palette.derivedColor.black(0.2) },
  // The icon alone would get lost in a photo.
  disc: {
    padding: Theme.spacing(1.5),
    borderRadius: Theme.spacing(3),
    backgroundColor: Theme.palette.color.white,
  },
});
