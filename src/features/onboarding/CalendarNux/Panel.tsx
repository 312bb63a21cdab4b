import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GradientText } from '../../../components';
import { Theme } from '../../../theme';

const { lightOrange, red, white } = Theme.palette.color;

type Props = { title?: string; children: ReactNode };

export const Panel = ({ title = 'Setup your smart calendar', children }: Props) => (
  <View style={styles.panel}>
    <View style={styles.heading}>
      <GradientText
        role="heading"
        colors={[lightOrange, red]}
        start={{ x: 0, y: 0 }}
        end={{ x: 0, y: 0.7 }}
        style={styles.title}
      >
        {title}
      </GradientText>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  panel: {
    gap: Theme.spacing(1.5),
    marginHorizontal: Theme.spacing(2.5),
    marginBottom: Theme.spacing(2),
    padding: Theme.spacing(2.5),
    borderRadius: 20,
    backgroundColor: white,
  },
  heading: { alignItems: 'center' },
  title: { ...Theme.typography.header2, ...Theme.fontsPresets.Bold, textAlign: 'center' },
});
