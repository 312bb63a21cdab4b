import { useNavigation } from '@react-navigation/native';
import { useState, type ReactNode } from 'react';
import { Controller, type UseFormReturn } from 'react-hook-form';
import { Keyboard, StyleSheet, View } from 'react-native';

import {
  Button,
  Dialogs,
  EPrimaryButtonType,
  EPrimaryButtonVariant,
  FormTextInput,
  SwitchRow,
} from '../../../components';
import { RouteConstants } from '../../../constants';
import { getErrorRecord, isGone } from '../../../errors';
import { useCanSubmit } from '../../../hooks';
import { useCloseScreens } from '../../../routing';
import { useAppDispatch, useSaving } from '../../../store';
import { showInfo } from '../../../store/actions';
import { Theme } from '../../../theme';
import { Begun, TextUtil } from '../../../utils';
import { ProfileLayout } from '../DirectoryProfileScreen/ProfileLayout';
import { TargetField } from './TargetField';
import type { EntryValues } from './useEntryForm';

type Noun = 'link' | 'file';

/** The longest placeholder still fits a small phone. */
export const fieldText = { fontSize: 15 };

/** Somebody else may have deleted the entry, and the form then has nothing more to offer. */
const useEntrySaving = (begun: string, fallback: string) => {
  const close = useCloseScreens(begun);
  const { saveUnderSpinner, isUnanswered } = useSaving(error => getErrorRecord(error)?.message ?? fallback);

  const save = (run: () => Promise<unknown>) =>
    saveUnderSpinner(() =>
      run().catch((error: unknown) => {
        if (isGone(error)) close();
        throw error;
      }),
    );

  return { save, isUnanswered, close };
};

type DeleteProps = { noun: Noun; begun: string; onDelete: () => Promise<unknown> };

const DeleteButton = ({ noun, begun, onDelete }: DeleteProps) => {
  const dispatch = useAppDispatch();
  const { save, close } = useEntrySaving(begun, `Failed to delete ${noun}`);
  const [isAsking, setIsAsking] = useState(false);

  const remove = async () => {
    setIsAsking(false);
    if (!(await save(onDelete))) return;
    close();
    dispatch(showInfo(`${TextUtil.upperFirst(noun)} deleted!`));
  };

  return (
    <>
      <Button.Primary
        type={EPrimaryButtonType.FLAT}
        variant={EPrimaryButtonVariant.RED}
        label={`Delete ${noun}...`}
        labelStyle={styles.delete}
        onPress={() => setIsAsking(true)}
      />
      <Dialogs.Delete
        title={`Delete ${noun}`}
        dialogueText={`Are you sure you want to delete this ${noun}?`}
        showDialog={isAsking}
        dismissDialog={() => setIsAsking(false)}
        handleDelete={remove}
      />
    </>
  );
};

type Props = {
  /** Names the entry that is added or changed. */
  begun: string;
  noun: Noun;
  rootDirectoryId: number;
  directoryId: number;
  form: UseFormReturn<EntryValues>;
  /** What is being uploaded would be missing from the saved entry. */
  isUploading?: boolean;
  onSave: (values: EntryValues) => Promise<unknown>;
  /** Absent while an entry is being added. */
  onDelete?: () => Promise<unknown>;
  /** The link or document itself, above the fields that both have. */
  children: ReactNode;
};

export const EntryForm = ({
  begun,
  noun,
  rootDirectoryId,
  directoryId,
  form,
  isUploading = false,
  onSave,
  onDelete,
  children,
}: Props) => {
  const { control, handleSubmit } = form;
  const navigation = useNavigation();
  const { save, isUnanswered } = useEntrySaving(begun, `Failed to save ${noun}`);
  const canSubmit = useCanSubmit(control) || isUnanswered;
  const isAdding = !onDelete;

  const submit = async (typed: EntryValues) => {
    const values = { ...typed, description: typed.description.trim() };
    Keyboard.dismiss();
    if (!(await save(() => onSave(values)))) return;
    Begun.end(begun);
    navigation.navigate(RouteConstants.private.DIRECTORY_PROFILE, {
      directoryId,
      defaultSelectedDirectoryId: values.targetDirectory,
    });
  };

  return (
    <ProfileLayout
      begun={begun}
      header={{ title: isAdding ? `Add a ${noun}` : `Edit ${noun}` }}
      footer={
        <View style={styles.footer}>
          <Button.Primary
            label={isAdding ? 'Add' : 'Save'}
            disabled={!canSubmit || isUploading}
            onPress={() => handleSubmit(submit)()}
          />
          {onDelete && <DeleteButton noun={noun} begun={begun} onDelete={onDelete} />}
        </View>
      }
    >
      {children}
      <FormTextInput
        control={control}
        name="description"
        accessibilityLabel="Description"
        placeholder={`Give the ${noun} a (really) short description`}
        inputStyle={fieldText}
      />
      {isAdding && <TargetField control={control} noun={noun} rootDirectoryId={rootDirectoryId} />}
      <Controller
        control={control}
        name="pinned"
        render={({ field }) => (
          <SwitchRow label="Pin to the top" value={field.value} onChange={field.onChange} />
        )}
      />
    </ProfileLayout>
  );
};

const styles = StyleSheet.create({
  footer: {
    gap: Theme.spacing(0.5),
    padding: Theme.spacing(2),
    paddingHorizontal: Theme.spacing(2.5),
    paddingTop: Theme.spacing(1),
  },
  delete: { ...Theme.typography.defaultEmphasized, color: Theme.palette.color.lightRed },
});
