import { BoxPlaceholder } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useRouteParams } from '../../../routing';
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
  const { form, entry, card } = useEntryForm({
    ...place,
    schema: directoryInfoFileFormValidationSchema,
    findEntry: ({ files }) => files.find(({ id }) => id === fileId),
  });
  const { file, isUploading, pickDocument } = useDocumentUpload(
    profileId,
    entry && { url: entry.fileUrl, name: entry.name, filename: entry.name },
  );

  const save = (values: EntryValues) => {
    const body = { ...values, ...file };

    return dispatch(
      entry
        ? DirectoryAction.editProfileFile(profileId, entry.id, body)
        : DirectoryAction.addProfileFile(profileId, body),
    );
  };

  return (
    <EntryForm
      {...place}
      noun="file"
      form={form}
      isUploading={isUploading}
      onSave={save}
      onDelete={entry && (() => dispatch(DirectoryAction.deleteProfileFile(profileId, entry.id)))}
    >
      {file.url ? (
        <FileCard {...card} url={file.url} filename={file.name} />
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
