import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '../../../components';
import { shadow, Theme } from '../../../theme';

type Props = { title?: string; style?: StyleProp<ViewStyle>; children: ReactNode };

export const SetUpCard = ({ title, style, children }: Props) => (
  <View style={[styles.card, style]}>
    {!!title && <Text variant="header2" weight="Bold" accessibilityRole="header" text={title} />}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: Theme.spacing(2),
    padding: Theme.spacing(2.5),
    borderRadius: 20,
    backgroundColor: Theme.palette.color.white,
    ...shadow(0, 2, 8, 0.06),
  },
});
