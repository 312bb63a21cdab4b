import { createOnce } from '../../../services';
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
  const begun = `new grouping in ${parentDir}`;
  const form = useDetailsForm({
    begun,
    schema,
    reservedCommunityNames,
    send: values =>
      createOnce(begun, toChanges(values), {
        create: (changes, key) =>
          dispatch(
            DirectoryAction.createAndMaybeJoin({ isMacroDir: true, ...changes, parentDir, type }, false, key),
          ),
        correct: ({ id }, changes) => dispatch(DirectoryAction.updateAndMaybeJoinOrLeave(id, changes, false)),
      }),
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
    begun: `community ${id}`,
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
