import { useWatch, type FieldValues, type Path } from 'react-hook-form';
import { Keyboard } from 'react-native';
import type { ObjectSchema } from 'yup';

import type { EUploadToDirectory } from '../../../constants';
import { useCanSubmit, useValidatedForm } from '../../../hooks';
import { useCloseScreens } from '../../../routing';
import { useAppDispatch, useSaving } from '../../../store';
import { showInfo } from '../../../store/actions';
import { toastMs, type AlertOptions, type Sketch } from '../../../utils';
import { usePhotoUpload } from '../photos/usePhotoUpload';

export type PhotoValues = { photo: { uri: string } };

/** With the stored name of a newly picked photo. */
export type WithUpload<Values> = Values & { photoFilename?: string };

type Options<Values> = {
  sketch: Sketch<Partial<Values>>;
  schema: ObjectSchema<FieldValues>;
  stored: Values;
  photoFolder: EUploadToDirectory;
  /** Resolves with what the parent is to be told of. */
  send: (values: WithUpload<Values>) => Promise<AlertOptions['message'][] | void>;
};

/** What the forms for the family, a child and an adult share. */
export const useProfileForm = <Values extends FieldValues & PhotoValues>({
  sketch,
  schema,
  stored,
  photoFolder,
  send,
}: Options<Values>) => {
  const dispatch = useAppDispatch();
  const close = useCloseScreens(sketch);
  const { saveUnderSpinner } = useSaving(undefined, toastMs.short);
  const form = useValidatedForm(schema, stored, { sketch });
  const canSubmit = useCanSubmit(form.control, sketch);
  const photo: string = useWatch({ control: form.control, name: 'photo.uri' as Path<Values> });
  const uploadPhoto = usePhotoUpload(sketch, photoFolder, photo === stored.photo.uri ? undefined : photo);

  const save = form.handleSubmit(async values => {
    let news: AlertOptions['message'][] = [];
    Keyboard.dismiss();
    await saveUnderSpinner(async () => {
      const photoFilename = await uploadPhoto();
      news = (await send({ ...values, ...(photoFilename && { photoFilename }) })) ?? [];
      close();
    });
    for (const message of news) dispatch(showInfo(message));
  });

  return { form, canSubmit, save, close: () => close() };
};
