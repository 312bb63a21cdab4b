import { StyleSheet } from 'react-native';

import { useCloseScreens } from '../../routing';
import { Theme } from '../../theme';
import { EIRLHeaderMode, IRLHeader } from './IRLHeader';

/** A title, and a cross that closes this screen alone. */
export const ClosingHeader = ({ title, subtitle }: { title: string; subtitle?: string }) => {
  const close = useCloseScreens();

  return (
    <IRLHeader
      mode={EIRLHeaderMode.EDIT}
      title={title}
      subtitle={subtitle}
      subtitleStyle={styles.subtitle}
      rightOnPress={() => close()}
    />
  );
};

const styles = StyleSheet.create({
  subtitle: { marginHorizontal: Theme.spacing(3), lineHeight: 18, textAlign: 'center' },
});
