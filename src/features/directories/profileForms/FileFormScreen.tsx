import { useState } from 'react';
import { useWatch } from 'react-hook-form';

import { BoxPlaceholder } from '../../../components';
import { RouteConstants } from '../../../constants';
import { asChange } from '../../../hooks';
import { documentPicker } from '../../../platform/documentPicker';
import { useRouteParams } from '../../../routing';
import { useAppDispatch, useSaving } from '../../../store';
import { DirectoryAction } from '../../../store/actions';
import { FileUtil } from '../../../utils';
import { directoryInfoFileFormValidationSchema } from '../../../validation';
import { FileCard } from '../profileCards/FileCard';
import { EntryForm } from './EntryForm';
import { useEntryForm } from './useEntryForm';

const actions = {
  add: DirectoryAction.addProfileFile,
  edit: DirectoryAction.editProfileFile,
  remove: DirectoryAction.deleteProfileFile,
};

export const FileFormScreen = () => {
  const dispatch = useAppDispatch();
  const { fileId, ...place } = useRouteParams(RouteConstants.private.DIRECTORY_PROFILE_FILE_FORM);
  const { form, card, shared } = useEntryForm({
    place,
    noun: 'file',
    id: fileId,
    schema: directoryInfoFileFormValidationSchema,
    entriesOf: ({ files }) => files,
    subjectOf: (file, name = file?.name ?? '') => ({ url: file?.fileUrl ?? '', name, filename: name }),
  });
  const [url, name = ''] = useWatch({ control: form.control, name: ['url', 'name'] });
  const { save } = useSaving(() => 'Failed to upload file');
  const [isUploading, setIsUploading] = useState(false);

  const uploadDocument = async () => {
    const picked = await documentPicker.pick(FileUtil.documentTypes);
    if (!picked) return;

    setIsUploading(true);
    const upload = DirectoryAction.uploadProfileFile(place.directoryProfileId, picked.uri);
    const filename = await dispatch(upload).finally(() => setIsUploading(false));
    form.setValue('filename', filename, asChange);
    form.setValue('name', picked.name, asChange);
    form.setValue('url', picked.uri, asChange);
  };

  return (
    <EntryForm
      {...shared}
      isUploading={isUploading}
      bodyOf={values => ({ ...values, name })}
      actions={actions}
    >
      {url ? (
        <FileCard {...card} url={url} filename={name} />
      ) : (
        <BoxPlaceholder
          label="Upload a file"
          description="E.g. campus map,  handbook, bus schedule, class timetable, etc."
          showPlusIcon
          showSpinner={isUploading}
          onPress={isUploading ? undefined : () => save(uploadDocument)}
        />
      )}
    </EntryForm>
  );
};
