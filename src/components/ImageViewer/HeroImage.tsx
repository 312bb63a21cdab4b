import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { ExpandableImageView } from './ExpandableImageView';

type Props = {
  source: { uri?: string };
  /** Not cut to the box: a blurred copy fills what it leaves free. */
  isOriginalPhoto?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A wide picture at the head of a screen, with its children above it. */
export const HeroImage = ({ source, isOriginalPhoto, style, children }: Props) => (
  <View style={[styles.box, style]}>
    <ExpandableImageView imageUri={source.uri} style={StyleSheet.absoluteFill}>
      {isOriginalPhoto && (
        <Image
          accessibilityLabel=""
          source={source}
          contentFit="cover"
          blurRadius={10}
          style={StyleSheet.absoluteFill}
        />
      )}
      <Image accessibilityLabel="" source={source} contentFit="contain" style={StyleSheet.absoluteFill} />
    </ExpandableImageView>
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  box: { width: '100%', height: Theme.spacing(24), marginBottom: Theme.spacing(8) },
});
