import { StyleSheet } from 'react-native';

import { Theme } from '../../theme';
import { Layout } from '../Layout';
import { Text } from '../Text';

type Props = { name: string; isStaff?: boolean; isBuddy?: boolean };

/** The first line of a family's row: its name, then its roles. */
export const FamilyName = ({ name, isStaff, isBuddy }: Props) => (
  <Layout.Row style={[styles.line, isBuddy && styles.wrapping]}>
    <Text variant="defaultEmphasized" numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    {isStaff && <Text style={styles.badge}>Staff</Text>}
    {isBuddy && <Text style={styles.badge}>Quillet Buddy</Text>}
  </Layout.Row>
);

const styles = StyleSheet.create({
  line: { alignItems: 'center', gap: Theme.spacing(1) },
  // That badge is as wide as a name, and would leave it no room.
  wrapping: { flexWrap: 'wrap', rowGap: Theme.spacing(0.25) },
  name: { flexShrink: 1 },
  badge: {
    ...Theme.fontsPresets.SemiBold,
    flexShrink: 0,
    paddingHorizontal: Theme.spacing(1),
    paddingVertical: Theme.spacing(0.25),
    borderRadius: Theme.spacing(1),
    fontSize: 12,
    backgroundColor: Theme.palette.color.buff,
    overflow: 'hidden',
  },
});
