import { StyleSheet } from 'react-native';

import { useCloseScreens } from '../../routing';
import { Theme } from '../../theme';
import { EIRLHeaderMode, IRLHeader } from './IRLHeader';

type Props = { title: string; subtitle?: string; begun?: string };

/** A title, and a cross that closes this screen alone and ends what was begun there. */
export const ClosingHeader = ({ title, subtitle, begun }: Props) => {
  const close = useCloseScreens(begun);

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
