import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { SwitchRow, Text } from '../../../components';
import { DeviceConstants } from '../../../constants';
import { Theme } from '../../../theme';

const Preview = ({ picture, label }: { picture?: string; label: string }) => (
  <View style={styles.preview}>
    {!!picture && (
      <Image accessible accessibilityLabel={label} source={picture} style={StyleSheet.absoluteFill} />
    )}
  </View>
);

type Props = {
  previews: { grid?: string; feed?: string };
  shouldSave: boolean;
  onShouldSaveChange: (shouldSave: boolean) => void;
};

export const AppImages = ({ previews, shouldSave, onShouldSaveChange }: Props) => (
  <View style={styles.block}>
    <Text variant="defaultEmphasized" style={styles.centered}>
      {'Be sure to include Tandrel images in\nyour invite to encourage families to join!'}
    </Text>
    <Text variant="smallMedium" color="lightBrown" style={styles.centered}>
      You can add them from your camera roll.
    </Text>
    <View style={styles.previews}>
      <Preview picture={previews.grid} label="Picture of the families" />
      <Preview picture={previews.feed} label="Picture of the feed" />
    </View>
    <SwitchRow label="Save app images to camera roll" value={shouldSave} onChange={onShouldSaveChange} />
  </View>
);

const styles = StyleSheet.create({
  block: { gap: Theme.spacing(1) },
  centered: { textAlign: 'center' },
  previews: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: Theme.spacing(2),
    marginVertical: Theme.spacing(1),
  },
  preview: {
    width: 0.3 * DeviceConstants.SCREEN_WIDTH,
    height: 0.3 * DeviceConstants.SCREEN_HEIGHT,
    borderWidth: 2,
    borderColor: Theme.palette.color.camel,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: Theme.palette.color.buff,
  },
});
