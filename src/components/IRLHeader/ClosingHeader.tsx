import { StyleSheet } from 'react-native';

import { useCloseScreens } from '../../routing';
import { Theme } from '../../theme';
import type { Sketch } from '../../utils';
import { EIRLHeaderMode, IRLHeader } from './IRLHeader';

type Props = { title: string; subtitle?: string; sketch?: Sketch };

/** A title, and a cross that closes this screen alone and ends what was begun there. */
export const ClosingHeader = ({ title, subtitle, sketch }: Props) => {
  const close = useCloseScreens(sketch);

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
