import { useWatch } from 'react-hook-form';

import { BoxPlaceholder } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useRouteParams } from '../../../routing';
import { createOnce } from '../../../services';
import { useAppDispatch } from '../../../store';
import { DirectoryAction } from '../../../store/actions';
import { directoryInfoFileFormValidationSchema } from '../../../validation';
import { FileCard } from '../profileCards/FileCard';
import { EntryForm } from './EntryForm';
import { useDocumentUpload } from './useDocumentUpload';
import { useEntryForm, type EntryValues } from './useEntryForm';

export const FileFormScreen = () => {
  const dispatch = useAppDispatch();
  const {
    directoryProfileId: profileId,
    fileId,
    ...place
  } = useRouteParams(RouteConstants.private.DIRECTORY_PROFILE_FILE_FORM);
  const begun = fileId ? `file ${fileId}` : `new file for ${place.directoryId}`;
  const { form, entry, card } = useEntryForm({
    ...place,
    begun,
    schema: directoryInfoFileFormValidationSchema,
    findEntry: ({ files }) => files.find(({ id }) => id === fileId),
    subjectOf: (file, name = file?.name ?? '') => ({ url: file?.fileUrl ?? '', name, filename: name }),
  });
  const { isUploading, pickDocument } = useDocumentUpload(profileId, form);
  const [url, name = ''] = useWatch({ control: form.control, name: ['url', 'name'] });

  const edit = (id: number, values: EntryValues) =>
    dispatch(DirectoryAction.editProfileFile(profileId, id, { ...values, name }));

  const save = (values: EntryValues) =>
    entry
      ? edit(entry.id, values)
      : createOnce(begun, values, {
          create: (first, key) =>
            dispatch(DirectoryAction.addProfileFile(profileId, { ...first, name }, key)),
          correct: (made, changed) => edit(made.id, changed),
          withdraw: (made, changed) =>
            made.targetDirectory !== changed.targetDirectory
              ? dispatch(DirectoryAction.deleteProfileFile(profileId, made.id))
              : undefined,
        });

  return (
    <EntryForm
      {...place}
      begun={begun}
      noun="file"
      form={form}
      isUploading={isUploading}
      onSave={save}
      onDelete={entry && (() => dispatch(DirectoryAction.deleteProfileFile(profileId, entry.id)))}
    >
      {url ? (
        <FileCard {...card} url={url} filename={name} />
      ) : (
        <BoxPlaceholder
          label="Upload a file"
          description="E.g. campus map,  handbook, bus schedule, class timetable, etc."
          showPlusIcon
          showSpinner={isUploading}
          onPress={isUploading ? undefined : pickDocument}
        />
      )}
    </EntryForm>
  );
};
