import { useNavigation } from '@react-navigation/native';
import { useFormState, useWatch } from 'react-hook-form';
import { Keyboard } from 'react-native';

import { EUploadToDirectory, FamilyMemberType, RouteConstants } from '../../../constants';
import { asChange, useValidatedForm } from '../../../hooks';
import { createOnce } from '../../../services';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { FamilyMemberAction, UserFlagsAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { Begun, DateUtil } from '../../../utils';
import { addChildFormValidationSchema } from '../../../validation';
import { usePhotoUpload } from '../../profile';

const schema = addChildFormValidationSchema(false);

const begun = 'first child';

/** Adds the household's first child, or goes on with it on the way back to this step. */
export const useChildForm = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { saveUnderSpinner } = useSaving();
  const child = useAppSelector(select.selfUser.firstCreatedChild);
  const stored = {
    name: child?.name ?? '',
    photo: { uri: child?.photoUrl || child?.originalPhotoUrl || '' },
    dateOfBirth: DateUtil.formatDateOfBirth(child?.dateOfBirth),
  };
  const { control, handleSubmit, reset, setValue } = useValidatedForm(schema, stored, { begun });
  const { isValid, isSubmitting } = useFormState({ control });
  const photo = useWatch({ control, name: 'photo.uri' });
  const uploadPhoto = usePhotoUpload(EUploadToDirectory.FAMILY_MEMBER, photo);

  const next = handleSubmit(async ({ name, dateOfBirth }) => {
    Keyboard.dismiss();
    const isSaved = await saveUnderSpinner(async () => {
      const photoFilename = await uploadPhoto();
      const body = {
        type: FamilyMemberType.CHILD,
        name: name.trim(),
        dateOfBirth: DateUtil.formatDateOfBirth(dateOfBirth, false),
        ...(photoFilename && { photoFilename }),
      };
      const update = (id: number) => dispatch(FamilyMemberAction.updateMemberInfo(id, body));

      if (child) await update(child.id);
      else {
        await createOnce(begun, body, {
          create: (first, key) => dispatch(FamilyMemberAction.addFamilyMember(first, key)),
          correct: ({ id }) => update(id),
        });
      }
      await dispatch(UserFlagsAction.fetchUserFlags());
    });
    if (!isSaved) return;

    Begun.end(begun);
    reset();
    navigation.navigate(RouteConstants.auth.ADD_FAMILY_MEMBERS);
  });

  return {
    control,
    photo,
    setPhoto: (uri: string) => setValue('photo.uri', uri, asChange),
    canSubmit: isValid && !isSubmitting,
    next,
  };
};
