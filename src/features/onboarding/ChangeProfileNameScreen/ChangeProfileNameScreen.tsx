import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useFormState } from 'react-hook-form';
import { Keyboard } from 'react-native';

import { FormTextInput } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useValidatedForm } from '../../../hooks';
import { useInputAutoFocus, useRouteParams } from '../../../routing';
import { saveChanges } from '../../../services';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { UserAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { Sketch } from '../../../utils';
import { nameValidationSchema } from '../../../validation';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';
import { Lead, Note } from '../ProfileStack/texts';
import { useFreshHousehold } from '../ProfileStack/useFreshHousehold';
import { useFieldKey } from '../useFieldKey';

const { SET_PROFILE_NAME, SET_PROFILE_PHOTO } = RouteConstants.auth;

const sketch = new Sketch<{ familyName?: string }>();

export const ChangeProfileNameScreen = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { save } = useSaving();
  const onboarding = useRouteParams(SET_PROFILE_NAME)?.onboarding;
  const input = useInputAutoFocus();
  const fieldKey = useFieldKey('profile_name_input_key');
  const stored = { familyName: useAppSelector(state => select.selfUser.data(state).familyName) ?? '' };
  const [startsEmpty] = useState(!stored.familyName);
  useFreshHousehold();

  const { control, getValues, handleSubmit, reset } = useValidatedForm(nameValidationSchema, stored, {
    sketch,
  });
  const { isSubmitting, isValid } = useFormState({ control });

  const next = handleSubmit(async values => {
    Keyboard.dismiss();
    const isSaved = await save(() =>
      saveChanges(sketch, values, {
        stored,
        bodyOf: ({ familyName }) => ({ familyName: familyName.trim() }),
        send: changes => dispatch(UserAction.updateUser(changes)),
      }),
    );
    // Nothing keeps a parent from correcting it meanwhile, here or on the way back.
    if (!isSaved || !navigation.isFocused() || getValues('familyName') !== values.familyName) return;
    sketch.end();
    // Or a space at its end would count as her change, and hold the other parent's news off.
    reset();
    if (onboarding) navigation.navigate(SET_PROFILE_PHOTO);
  });

  return (
    <SetUpLayout button={{ disabled: !isValid || isSubmitting, onPress: next }}>
      <Lead text="Create a profile name that represents your family household." />
      <FormTextInput
        key={fieldKey}
        ref={input}
        control={control}
        name="familyName"
        errorOnClear="Required field!"
        shouldShowErrorAfterDelay={startsEmpty}
        placeholder="Family profile name"
        autoCapitalize="words"
        returnKeyType="done"
        disableAutocorrect
      />
      <Note text="Pick a profile name that captures whoever you call family, e.g. The Okafors, Park-Sullivan Family, Dana & Kids" />
    </SetUpLayout>
  );
};
