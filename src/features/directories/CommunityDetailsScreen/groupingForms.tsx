import { useAppDispatch } from '../../../store';
import { DirectoryAction } from '../../../store/actions';
import { MacroDirectoryValidationSchema as schema } from '../../../validation';
import { DeleteButton } from './DeleteButton';
import { DetailsLayout, NameField, SizeField } from './DetailsLayout';
import type { AddFormProps, EditFormProps } from './formProps';
import { toChanges, useDetailsForm } from './useDetailsForm';

const sampleName = 'E.g. 3rd grade, PTA committees';

export const AddMacro = ({ header, parentDir, type, reservedCommunityNames }: AddFormProps) => {
  const dispatch = useAppDispatch();
  const form = useDetailsForm({
    schema,
    reservedCommunityNames,
    send: values =>
      dispatch(
        DirectoryAction.createAndMaybeJoin(
          { isMacroDir: true, ...toChanges(values), parentDir, type },
          false,
        ),
      ),
  });

  return (
    <DetailsLayout header={header} form={form} action="Save">
      <NameField control={form.control} placeholder={sampleName} />
      <SizeField control={form.control} placeholder="Optional" />
    </DetailsLayout>
  );
};

export const EditMacro = ({ header, directory, isDeletable, reservedCommunityNames }: EditFormProps) => {
  const dispatch = useAppDispatch();
  const { id, notPartOf } = directory;
  const form = useDetailsForm({
    schema,
    reservedCommunityNames,
    directory,
    send: values => dispatch(DirectoryAction.updateAndMaybeJoinOrLeave(id, toChanges(values), !notPartOf)),
  });

  return (
    <DetailsLayout
      header={header}
      form={form}
      action="Update"
      belowButton={
        isDeletable && <DeleteButton label="Delete grouping..." directoryId={id} control={form.control} />
      }
    >
      <NameField control={form.control} placeholder={sampleName} />
      <SizeField control={form.control} />
    </DetailsLayout>
  );
};
