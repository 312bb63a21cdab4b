/*
 * Sets a small caption above its children with an even gap between them all. The caller's style
 * comes last in the list, so it overrides the group's own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '../../components';
import { Theme } from '../../theme';

type Props = { title: string; style?: StyleProp<ViewStyle>; children: ReactNode };

export const CaptionedGroup = ({ title, style, children }: Props) => (
  <View style={[styles.group, style]}>
    <Text variant="smallEmphasized" color="lightBrown">
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({ group: { gap: Theme.spacing(0.5) } });
