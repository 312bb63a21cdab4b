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
import { handleError } from '../../../errors';
import { useCanSubmit } from '../../../hooks';
import { useCloseScreens } from '../../../routing';
import { useAppDispatch, useSaving } from '../../../store';
import { showAlert } from '../../../store/actions';
import { Theme } from '../../../theme';
import { GlobalSpinner, TextUtil } from '../../../utils';
import { ProfileLayout } from '../DirectoryProfileScreen/ProfileLayout';
import { TargetField } from './TargetField';
import type { EntryValues } from './useEntryForm';

type Noun = 'link' | 'file';

/** The longest placeholder still fits a small phone. */
export const fieldText = { fontSize: 15 };

const DeleteButton = ({ noun, onDelete }: { noun: Noun; onDelete: () => Promise<unknown> }) => {
  const dispatch = useAppDispatch();
  const close = useCloseScreens();
  const { saveUnderSpinner } = useSaving(() => `Failed to delete ${noun}`);
  const [isAsking, setIsAsking] = useState(false);

  const remove = async () => {
    setIsAsking(false);
    if (!(await saveUnderSpinner(onDelete))) return;
    close();
    dispatch(showAlert({ type: 'info', message: `${TextUtil.upperFirst(noun)} deleted!`, duration: 4000 }));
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
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const canSubmit = useCanSubmit(control);
  const isAdding = !onDelete;

  const save = async (typed: EntryValues) => {
    const values = { ...typed, description: typed.description.trim() };
    Keyboard.dismiss();
    try {
      await GlobalSpinner.wrap(() => onSave(values));
    } catch (error) {
      await dispatch(handleError(error, `Failed to save ${noun}`, values));
      return;
    }
    navigation.navigate(RouteConstants.private.DIRECTORY_PROFILE, {
      directoryId,
      defaultSelectedDirectoryId: values.targetDirectory,
    });
  };

  return (
    <ProfileLayout
      header={{ title: isAdding ? `Add a ${noun}` : `Edit ${noun}` }}
      footer={
        <View style={styles.footer}>
          <Button.Primary
            label={isAdding ? 'Add' : 'Save'}
            disabled={!canSubmit || isUploading}
            onPress={() => handleSubmit(save)()}
          />
          {onDelete && <DeleteButton noun={noun} onDelete={onDelete} />}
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
