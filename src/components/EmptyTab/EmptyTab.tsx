import { Image, StyleSheet, View, type ImageRequireSource } from 'react-native';

import { useTabBarHeight } from '../../routing';
import { Theme } from '../../theme';
import { Text } from '../Text';

type Props = { picture: ImageRequireSource; text: string };

/** Tells what a tab will show, while it has nothing. */
export const EmptyTab = ({ picture, text }: Props) => (
  <View style={[styles.page, { paddingBottom: useTabBarHeight() }]}>
    <Image source={picture} resizeMode="contain" style={styles.picture} />
    <Text variant="default" style={styles.text}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Theme.spacing(3),
  },
  picture: { width: 240, height: 160 },
  // Keeps a sentence from leaving one word alone on its second line.
  text: { maxWidth: 240, textAlign: 'center' },
});
