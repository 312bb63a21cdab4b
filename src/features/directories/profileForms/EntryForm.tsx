import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';
import { useState, type ReactNode } from 'react';
import { Controller } from 'react-hook-form';
import { Keyboard, StyleSheet } from 'react-native';

import {
  Button,
  Dialogs,
  EPrimaryButtonType,
  EPrimaryButtonVariant,
  FormTextInput,
  SwitchRow,
} from '../../../components';
import { getErrorRecord, isGone } from '../../../errors';
import { useCanSubmit } from '../../../hooks';
import { useCancelOnBack, useCloseScreens } from '../../../routing';
import { createOnce, saveChanges } from '../../../services';
import { useAppDispatch, useSaving, type AppThunk } from '../../../store';
import { showInfo } from '../../../store/actions';
import { Theme } from '../../../theme';
import type { DirectoryProfileEntry } from '../../../types';
import { TextUtil, type Sketch } from '../../../utils';
import { ProfileLayout } from '../DirectoryProfileScreen/ProfileLayout';
import { TargetField } from './TargetField';
import type { EntryValues, Noun, useEntryForm } from './useEntryForm';

/** The longest placeholder still fits a small phone. */
export const fieldText = { fontSize: 15 };

/** Somebody else may have deleted the entry, and the form then has nothing more to offer. */
const useEntrySaving = (sketch: Sketch, fallback: string) => {
  const close = useCloseScreens(sketch);
  const { saveUnderSpinner } = useSaving(
    error => (isGone(error) && getErrorRecord(error)?.message) || fallback,
  );

  const save = (run: () => Promise<unknown>) =>
    saveUnderSpinner(() =>
      run().catch((error: unknown) => {
        if (isGone(error)) close();
        throw error;
      }),
    );

  return { save, close };
};

type DeleteProps = { noun: Noun; sketch: Sketch; onDelete: () => Promise<unknown> };

const DeleteButton = ({ noun, sketch, onDelete }: DeleteProps) => {
  const dispatch = useAppDispatch();
  const { save, close } = useEntrySaving(sketch, `Failed to delete ${noun}`);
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

type Made = { id: number; targetDirectory: number; url?: string };

type Props<Entry extends DirectoryProfileEntry, Body> = ReturnType<typeof useEntryForm<Entry>>['shared'] & {
  /** What is being uploaded would be missing from the saved entry. */
  isUploading?: boolean;
  bodyOf: (values: EntryValues) => Body;
  actions: {
    add: (profileId: number, body: Body, key: string) => AppThunk<Promise<Made>>;
    edit: (profileId: number, id: number, change: (newest: Entry) => Body) => AppThunk<Promise<unknown>>;
    remove: (profileId: number, id: number) => AppThunk<Promise<unknown>>;
  };
  /** The link or document itself, above the fields that both have. */
  children: ReactNode;
};

export const EntryForm = <
  Entry extends DirectoryProfileEntry,
  Body extends { targetDirectory: number; url: string },
>({
  rootDirectoryId,
  directoryProfileId: profileId,
  sketch,
  noun,
  form,
  entry,
  valuesOf,
  isUploading = false,
  bodyOf,
  actions,
  children,
}: Props<Entry, Body>) => {
  const { control, handleSubmit } = form;
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { key } = useRoute();
  const { save, close } = useEntrySaving(sketch, `Failed to save ${noun}`);
  const canSubmit = useCanSubmit(control, sketch);
  const isAdding = !entry;
  useCancelOnBack(close, !isAdding);

  const edit = (id: number, change: (newest: Entry) => Body) => dispatch(actions.edit(profileId, id, change));
  const remove = (id: number) => dispatch(actions.remove(profileId, id));
  const add = (body: Body) =>
    createOnce(sketch, body, {
      create: (first, key) => dispatch(actions.add(profileId, first, key)),
      correct: (made, changed) => edit(made.id, () => changed),
      withdraw: (made, { targetDirectory, url }) =>
        made.targetDirectory !== targetDirectory || (made.url ?? url) !== url ? remove(made.id) : undefined,
    });

  const toBody = (values: EntryValues) => bodyOf({ ...values, description: values.description.trim() });

  const submit = async (values: EntryValues) => {
    Keyboard.dismiss();
    const isSaved = await save(() =>
      entry
        ? saveChanges(sketch, values, {
            stored: valuesOf(entry),
            bodyOf: toBody,
            send: changes => edit(entry.id, newest => ({ ...toBody(valuesOf(newest)), ...changes })),
          })
        : add(toBody(values)),
    );
    if (!isSaved) return;
    // The profile beneath shows the community that the entry was aimed at.
    const { routes = [] } = navigation.getState() ?? {};
    const profile = routes[routes.findIndex(route => route.key === key) - 1];
    navigation.dispatch({
      ...CommonActions.setParams({ defaultSelectedDirectoryId: values.targetDirectory }),
      source: profile?.key,
    });
    close();
  };

  return (
    <ProfileLayout
      sketch={sketch}
      header={{ title: isAdding ? `Add a ${noun}` : `Edit ${noun}` }}
      footer={
        <>
          <Button.Primary
            label={isAdding ? 'Add' : 'Save'}
            disabled={!canSubmit || isUploading}
            onPress={() => handleSubmit(submit)()}
          />
          {!!entry && <DeleteButton noun={noun} sketch={sketch} onDelete={() => remove(entry.id)} />}
        </>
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
  delete: { ...Theme.typography.defaultEmphasized, color: Theme.palette.color.lightRed },
});
