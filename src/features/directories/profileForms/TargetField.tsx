import { useEffect } from 'react';
import { useController, type Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { Text } from '../../../components';
import { useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { TreePill } from '../DirectoryProfileScreen/TreePill';
import type { EntryValues } from './useEntryForm';

type Props = { control: Control<EntryValues>; noun: string; rootDirectoryId: number };

export const TargetField = ({ control, noun, rootDirectoryId }: Props) => {
  const { field } = useController({ control, name: 'targetDirectory' });
  const target = useParameterizedSelector(select.selfUser.directoryById, field.value);
  const isGone = !target && field.value !== rootDirectoryId;
  useEffect(() => {
    if (isGone) field.onChange(rootDirectoryId);
  }, [field, isGone, rootDirectoryId]);

  return (
    <View style={styles.field}>
      <TreePill rootDirectoryId={rootDirectoryId} directoryId={field.value} onChange={field.onChange} />
      {target?.isMacroDir && (
        <Text variant="smallMedium" color="lightBrown" style={styles.note}>
          {`Note: The ${noun} will be visible to all communities in ${target.name}`}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  field: { alignItems: 'center', gap: Theme.spacing(1) },
  note: { lineHeight: 18, textAlign: 'center' },
});
