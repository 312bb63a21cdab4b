import { StyleSheet } from 'react-native';

import { Theme } from '../../../theme';

const { cream, darkCream, lightBrown } = Theme.palette.color;

/** A post: its sender's face, and beside it all that belongs to the post. */
export const cardStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: Theme.spacing(1.25),
    paddingHorizontal: Theme.spacing(2.5),
    paddingVertical: Theme.spacing(0.75),
  },
  /** In place of the row: sets a post of the staff apart. */
  staffFrame: {
    flexDirection: 'row',
    gap: Theme.spacing(1.25),
    marginHorizontal: Theme.spacing(1.25),
    marginVertical: Theme.spacing(0.75),
    padding: Theme.spacing(1.25),
    borderWidth: 1,
    borderColor: cream,
    borderRadius: Theme.spacing(1.5),
    backgroundColor: darkCream,
  },
  column: { flex: 1, minWidth: 0 },
  /** Who wrote it, and when. */
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Theme.spacing(1),
    minHeight: Theme.spacing(2.25),
  },
  /** Of a line that nobody wrote. */
  lineText: { ...Theme.typography.smallMedium, color: lightBrown, textAlign: 'center' },
});
