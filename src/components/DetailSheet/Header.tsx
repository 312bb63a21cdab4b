import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Theme } from '../../theme';
import { Button, EPrimaryButtonType } from '../Button';
import { Separator } from '../Separator';

type EditLinkProps = { label: string; onPress: () => void };

const reach = { top: 14, bottom: 14, left: 14, right: 14 };

export const EditLink = ({ label, onPress }: EditLinkProps) => (
  <Button.Primary
    type={EPrimaryButtonType.LABEL}
    label={label}
    labelStyle={Theme.fontsPresets.Bold}
    hitSlop={reach}
    onPress={onPress}
  />
);

type Props = { left: ReactNode; title: ReactNode; right?: ReactNode };

export const Header = ({ left, title, right }: Props) => (
  <View style={styles.header}>
    <View style={styles.row}>
      {left}
      <View role="heading" style={styles.title}>
        {title}
      </View>
      {right}
    </View>
    <Separator style={styles.line} />
  </View>
);

const styles = StyleSheet.create({
  // The panel's own space above is made for sheets without a header.
  header: { marginTop: -Theme.spacing(1.5), gap: Theme.spacing(1.5) },
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1.25) },
  title: { flex: 1 },
  line: { marginVertical: 0 },
});
