import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useFormState, useWatch } from 'react-hook-form';
import { Keyboard } from 'react-native';

import { EUploadToDirectory, FamilyMemberType, RouteConstants } from '../../../constants';
import { getErrorRecord, isRefusal } from '../../../errors';
import { asChange, useSketch, useValidatedForm } from '../../../hooks';
import { createOnce } from '../../../services';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { FamilyMemberAction, UserAction, UserFlagsAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import type { FamilyMember } from '../../../types';
import { DateUtil, ObjectUtil, sketchesBy } from '../../../utils';
import { addChildFormValidationSchema } from '../../../validation';
import { usePhotoUpload } from '../../profile';
import { saveMember } from '../../profile/forms/saveMember';
import type { WithUpload } from '../../profile/forms/useProfileForm';
import { findSamePerson } from '../FamilyMembers/memberRows';
import { useFreshHousehold } from '../ProfileStack/useFreshHousehold';

const schema = addChildFormValidationSchema(false);

type Values = { name: string; photo: { uri: string }; dateOfBirth: string };

const toBody = ({ photo, name, dateOfBirth, ...others }: WithUpload<Values>) => ({
  ...others,
  type: FamilyMemberType.CHILD,
  name: name.trim(),
  dateOfBirth: DateUtil.formatDateOfBirth(dateOfBirth, false),
});

const toValues = (child: FamilyMember | undefined): Values => ({
  name: child?.name ?? '',
  photo: { uri: child?.photoUrl || child?.originalPhotoUrl || '' },
  dateOfBirth: DateUtil.formatDateOfBirth(child?.dateOfBirth),
});

/** Without an id that of the first child, while it is new. */
const formOf = sketchesBy<[childId?: number], Partial<Values>>();

/** Adds the household's first child, or goes on with it on the way back to this step. */
export const useChildForm = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  // Only a refusal has words of its own: whoever has lost the connection is told so.
  const { saveUnderSpinner } = useSaving(
    error => (isRefusal(error) && getErrorRecord(error)?.message) || null,
  );
  const [typed] = useSketch(formOf());
  const first = useAppSelector(select.selfUser.firstCreatedChild);
  // What was typed for a new child says nothing about one that the other parent has added since.
  const [isAdding, setIsAdding] = useState(false);
  if (!isAdding && ObjectUtil.validObject(typed)) setIsAdding(true);
  const child = isAdding ? undefined : first;
  const sketch = formOf(child?.id);
  useFreshHousehold();
  const { control, handleSubmit, reset, setValue } = useValidatedForm(schema, toValues(child), { sketch });
  const { isValid, isSubmitting } = useFormState({ control });
  const photo = useWatch({ control, name: 'photo.uri' });
  const uploadPhoto = usePhotoUpload(sketch, EUploadToDirectory.FAMILY_MEMBER, photo);

  const next = handleSubmit(async values => {
    Keyboard.dismiss();
    const isSaved = await saveUnderSpinner(async () => {
      const photoFilename = await uploadPhoto();
      const sent = { ...values, ...(photoFilename && { photoFilename }) };
      const body = toBody(sent);
      const known =
        child ?? findSamePerson((await dispatch(UserAction.fetchMyUserInfo())).familyMembers, body);
      if (known) await dispatch(saveMember(sketch, known, sent, { stored: toValues(known), bodyOf: toBody }));
      else {
        await createOnce(sketch, body, {
          create: (first, key) => dispatch(FamilyMemberAction.addFamilyMember(first, key)),
          correct: ({ id }) => dispatch(FamilyMemberAction.updateMemberInfo(id, body)),
          // The step is about one child, also for whoever goes back and comes again.
          isSame: () => true,
        });
      }
      await dispatch(UserFlagsAction.fetchUserFlags());
    });
    if (!isSaved) return;

    sketch.end();
    reset();
    setIsAdding(false);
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
