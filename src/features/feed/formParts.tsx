import { StyleSheet } from 'react-native';

import { LiveText, Pill, Text } from '../../components';
import { EDirectoryType } from '../../constants';
import { getSortedDirectories } from '../../store/model';
import { Theme } from '../../theme';
import type { Directory } from '../../types';

export const SectionTitle = ({ text }: { text: string }) => (
  <Text variant="defaultEmphasized" accessibilityRole="header" text={text} />
);

export const Note = ({ text }: { text: string }) => (
  <Text variant="smallMedium" color="lightBrown" style={styles.note} text={text} />
);

/** Stands under a field. */
export const Remark = ({ text }: { text: string }) => (
  <Text variant="smallMedium" color="lightBrown" style={fieldStyles.remark} text={text} />
);

export const FieldError = ({ message }: { message: string | undefined }) =>
  !!message && <LiveText variant="smallMedium" color="red" style={fieldStyles.remark} text={message} />;

type CommunityPickerProps = {
  directories: readonly Directory[];
  chosen: Directory | null;
  onChoose: (directoryId: number) => void;
  disabled?: boolean;
  /** These show, but cannot be chosen. */
  isUnavailable?: (directoryId: number) => boolean;
};

export const CommunityPicker = ({
  directories,
  chosen,
  onChoose,
  disabled,
  isUnavailable,
}: CommunityPickerProps) => (
  <Pill.Generic
    directories={getSortedDirectories(directories).filter(
      ({ directoryType }) => directoryType !== EDirectoryType.ADMIN_ONLY,
    )}
    selectedDirectory={chosen ?? undefined}
    setSelectedDirectoryFilter={({ id }) => onChoose(id)}
    shouldDisableDirectoryFilter={isUnavailable && (({ id }) => isUnavailable(id))}
    initialStateLabel="Select a community"
    shouldDropDownInheritWidth
    disabled={disabled}
    pillContentStyle={[styles.pill, disabled && styles.fixedPill]}
  />
);

export const fieldStyles = StyleSheet.create({
  /** Marks what an update draft would change. */
  changed: { borderWidth: 2, borderColor: Theme.palette.color.lightOrange },
  remark: {
    // Beside another one, it would push that off a phone's edge.
    flexShrink: 1,
    marginTop: Theme.spacing(0.5),
    marginHorizontal: Theme.spacing(1),
    lineHeight: 18,
  },
});

const styles = StyleSheet.create({
  note: { lineHeight: 18 },
  pill: { minHeight: 50, paddingLeft: Theme.spacing(1.5) },
  fixedPill: { paddingLeft: Theme.spacing(2.5) },
});
