import { useNavigation } from '@react-navigation/native';
import { useFormState } from 'react-hook-form';

import { FormTextInput } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useValidatedForm } from '../../../hooks';
import { saveChanges } from '../../../services';
import { useAppDispatch, useAppSelector, type RootState, useSaving } from '../../../store';
import { FamilyMemberAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { Sketch } from '../../../utils';
import { emailValidationSchema, tidyEmail } from '../../../validation';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';
import { Note, Paragraph } from '../ProfileStack/texts';

const { ACCOUNT_SETUP_INFORMATION, CONFIRM_ADDITIONAL_NUMBER, ONBOARDING_COMMUNITY_PREVIEW } =
  RouteConstants.auth;

const sketch = new Sketch<{ email?: string; isVisibleOnProfile?: boolean }>();

const selectNextStep = (state: RootState) => {
  if (select.selfUser.terminalDirectories(state).length === 0) return ONBOARDING_COMMUNITY_PREVIEW;

  const hasNumberToConfirm =
    select.selfUser.createdViaImportIssuesFlowsEligible(state) &&
    select.selfUser.rootDirectories(state).length === 1;

  return hasNumberToConfirm ? CONFIRM_ADDITIONAL_NUMBER : ACCOUNT_SETUP_INFORMATION;
};

export const ConfirmEmailScreen = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { save } = useSaving();
  const self = useAppSelector(select.selfUser.signedInMember);
  const nextStep = useAppSelector(selectNextStep);
  const hasCommunity = nextStep !== ONBOARDING_COMMUNITY_PREVIEW;

  const { email: storedEmail = '', isVisibleOnProfile = false } = self?.profileEmail ?? {};
  const stored = { email: storedEmail, isVisibleOnProfile };
  const { control, getValues, handleSubmit } = useValidatedForm(emailValidationSchema, stored, { sketch });
  const { isDirty, isSubmitting, isValid, errors } = useFormState({ control });

  const next = handleSubmit(async values => {
    const isSaved = await save(async () => {
      if (!self) throw new Error('No adult of the household is signed in');
      await saveChanges(sketch, values, {
        stored,
        bodyOf: ({ email }) => {
          // Another address is hidden, and one that she puts back is as it was.
          const known = [stored, sketch.storedBefore()].find(each => each?.email === email);

          return { profileEmail: { email, isVisibleOnProfile: !!known?.isVisibleOnProfile } };
        },
        send: changes => dispatch(FamilyMemberAction.updateMemberInfo(self.id, changes)),
      });
    });
    // Nothing keeps a parent from correcting it meanwhile, here or on the way back.
    if (!isSaved || !navigation.isFocused() || getValues('email') !== values.email) return;
    sketch.end();
    navigation.navigate(nextStep);
  });

  return (
    <SetUpLayout button={{ disabled: !isValid || isSubmitting, onPress: next }}>
      <FormTextInput
        control={control}
        name="email"
        format={tidyEmail}
        error={isDirty && !!errors.email && 'Not a valid email address'}
        label="Email"
        placeholder="you@example.com"
        autoCapitalize="none"
        autoComplete="email"
        textContentType="emailAddress"
        keyboardType="email-address"
        returnKeyType="done"
        disableAutocorrect
        autoFocus
      />
      <Paragraph isCentered text="For updates on timely activity in your Tandrel community." />
      {hasCommunity && (
        <Note
          isCentered
          text="If you received an invite via email, please enter the same email address here."
        />
      )}
    </SetUpLayout>
  );
};
