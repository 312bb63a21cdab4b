import { useEffect, type ComponentProps } from 'react';
import { useFormState, type Control } from 'react-hook-form';
import { Keyboard, StyleSheet } from 'react-native';

import { Button, FormSheet, FormTextInput, IRLHeader, Text } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useValidatedForm } from '../../../hooks';
import { useRouteParams } from '../../../routing';
import { useAppDispatch, useParameterizedSelector, useSaving } from '../../../store';
import { reportQuietly } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { sketchesBy, TextUtil } from '../../../utils';
import {
  inviteContactByFamilyNameValidationSchema,
  inviteContactByFullNameValidationSchema,
} from '../../../validation';
import { useInvitationFlow } from '../invitations/useInvitationFlow';
import { useAddFamily, type Names } from './useAddFamily';

const NAME_LENGTH = 30;

/** An iPhone takes nothing away from a text above the `maxLength` of its field. */
const cut = (name: string) => TextUtil.beginningOf(name, NAME_LENGTH);

const invitationOf = sketchesBy<[phone: string | undefined, directoryId: number], Partial<Names>>();

const NameInput = (props: ComponentProps<typeof FormTextInput<Names>>) => (
  <FormTextInput
    shouldShowErrorAfterDelay
    autoCapitalize="words"
    disableAutocorrect
    maxLength={NAME_LENGTH}
    {...props}
  />
);

const Question = ({ text }: { text: string }) => (
  <Text variant="defaultEmphasized" text={text} style={styles.question} />
);

const Remark = ({ text }: { text: string }) => (
  <Text variant="smallMedium" color="lightBrown" text={text} style={styles.remark} />
);

type FieldsProps = { control: Control<Names>; communityName: string };

const TypedNameFields = ({ control, communityName }: FieldsProps) => (
  <>
    <Question text="What is their name?" />
    <NameInput
      control={control}
      name="firstName"
      accessibilityLabel="First name"
      placeholder=" First name*"
    />
    <NameInput
      control={control}
      name="lastName"
      accessibilityLabel="Last name"
      placeholder=" Last name"
      maxLength={150}
    />
    <Remark
      text={`This name will be displayed to other families in ${communityName} for now. They will choose a family name when they create a profile.`}
    />
  </>
);

const ContactFields = ({ control, communityName }: FieldsProps) => (
  <>
    <Question text="How should we display their family’s name for now?" />
    <NameInput control={control} name="familyName" accessibilityLabel="Family name" />
    <Remark
      text={`This is what other members of ${communityName} will see until this family creates a profile.`}
    />
    <Question text="How should we display this adult’s first name for now?" />
    <NameInput control={control} name="firstName" accessibilityLabel="First name" />
    <Remark
      text={
        'When they create a family profile, this name will be pre-entered. They will be able to edit it.\n\nFirst name, last name and phone number is the only info we access from your contacts for each invited person.'
      }
    />
  </>
);

/** Asks under which name an invited family appears until it makes its own profile. */
export const InviteContactForm = () => {
  const dispatch = useAppDispatch();
  const { contact, directory, isManuallyEnteredPhoneNumber } = useRouteParams(
    RouteConstants.private.INVITE_CONTACT_FORM,
  );
  const { leave } = useInvitationFlow();
  const communityName = useParameterizedSelector(select.selfUser.communityName, directory);
  const sketch = invitationOf(contact.phoneNumbers[0]?.formattedPhoneNumber, directory.id);
  const addFamily = useAddFamily(sketch);
  const { saveUnderSpinner } = useSaving();
  const { givenName = '', familyName = '' } = contact;
  const schema = isManuallyEnteredPhoneNumber
    ? inviteContactByFullNameValidationSchema
    : inviteContactByFamilyNameValidationSchema;
  const suggested = {
    firstName: cut(givenName),
    lastName: familyName,
    familyName: cut(`${givenName} ${familyName}`.trim()),
  };
  const { control, trigger, getValues } = useValidatedForm<Names>(schema, suggested, {
    sketch,
    checksStored: true,
  });
  const { errors } = useFormState({ control });

  // A contact's own name may be too short.
  useEffect(() => {
    trigger().catch(reportQuietly(dispatch));
  }, [dispatch, trigger]);

  // Past the form's own submitting, since a fault in the last name shows but stops nobody.
  const send = () => {
    Keyboard.dismiss();

    return saveUnderSpinner(() => addFamily(getValues()));
  };

  const close = () => {
    sketch.end();
    leave();
  };

  const Fields = isManuallyEnteredPhoneNumber ? TypedNameFields : ContactFields;

  return (
    <FormSheet
      header={<IRLHeader title="Add a family" rightOnPress={close} />}
      footer={
        <Button.Primary label="Next" disabled={!!errors.firstName || !!errors.familyName} onPress={send} />
      }
    >
      <Fields control={control} communityName={communityName} />
    </FormSheet>
  );
};

const styles = StyleSheet.create({
  question: { textAlign: 'center' },
  remark: { marginBottom: Theme.spacing(1), lineHeight: 18, textAlign: 'center' },
});
