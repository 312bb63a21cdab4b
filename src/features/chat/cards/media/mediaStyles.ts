import { StyleSheet } from 'react-native';

import { Theme } from '../../../../theme';

const { cream, darkCream } = Theme.palette.color;

export const mediaStyles = StyleSheet.create({
  column: { gap: Theme.spacing(0.5) },
  /** Has its size and a colour before its picture is there. */
  box: {
    maxWidth: '100%',
    borderRadius: Theme.spacing(1.25),
    overflow: 'hidden',
    backgroundColor: darkCream,
  },
  framed: { borderWidth: 1, borderColor: cream },
  centred: { alignItems: 'center', justifyContent: 'center' },
});
