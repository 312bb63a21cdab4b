import { useState } from 'react';
import { useFormState, useWatch, type FieldValues } from 'react-hook-form';
import type { ObjectSchema } from 'yup';

import type { PickedMedia } from '../../../components';
import type { EUploadToDirectory } from '../../../constants';
import { useValidatedForm } from '../../../hooks';
import { isNewPhoto } from '../photos/EarlyUpload';
import { usePhotoUpload } from '../photos/usePhotoUpload';

export type PhotoValues = { photo: { uri: string } };

/** What the three forms share: they are filled once, and their photo goes up as soon as it is picked. */
export const useProfileForm = <Values extends FieldValues & PhotoValues>(
  schema: ObjectSchema<FieldValues>,
  fill: () => Values,
  photoFolder: EUploadToDirectory,
) => {
  const [opening] = useState(fill);
  const form = useValidatedForm<Values>(schema, opening);
  const values = useWatch({ control: form.control }) as Values;
  const { isValid, isSubmitting } = useFormState({ control: form.control });
  const { onPhotoChange, uploadPhoto } = usePhotoUpload(photoFolder);

  return {
    form,
    opening,
    values,
    isReady: isValid && !isSubmitting,
    onPhotoPicked: ({ uri }: PickedMedia) => onPhotoChange(uri),
    /** Absent while the photo is the stored one. */
    newPhotoName: async () =>
      values.photo.uri !== opening.photo.uri && isNewPhoto(values.photo.uri) ? uploadPhoto() : undefined,
  };
};
