import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { Button, EPrimaryButtonType, Text, TextInput } from '../../../components';
import { ESignInFlow, RouteConstants } from '../../../constants';
import { useRouteParams } from '../../../routing';
import { useAppDispatch } from '../../../store';
import { showInfo } from '../../../store/actions';
import { Theme } from '../../../theme';
import { PhoneUtil } from '../../../utils';
import { SignInLayout } from '../SignInLayout';
import { useFieldKey } from '../useFieldKey';
import { CODE_LENGTH, useCodeEntry } from './useCodeEntry';

const useExistingAccountNote = (isNeeded: boolean) => {
  const dispatch = useAppDispatch();

  useEffect(() => {
    if (isNeeded) {
      dispatch(showInfo('Note: The phone number you entered is already associated with a Tandrel account.'));
    }
  }, [dispatch, isNeeded]);
};

export const ConfirmCodeScreen = () => {
  const { phone, signInFlow, isExistingUser } = useRouteParams(RouteConstants.auth.CONFIRM_CODE);
  const entry = useCodeEntry(phone, signInFlow);
  const fieldKey = useFieldKey('code_input_key');
  useExistingAccountNote(isExistingUser && signInFlow === ESignInFlow.NEW_USER);

  return (
    <SignInLayout signInFlow={signInFlow} entry={entry}>
      <TextInput
        key={fieldKey}
        label="SMS code"
        placeholder="******"
        value={entry.code}
        isDirty={entry.isDirty}
        error={entry.isInvalid && `The code has ${CODE_LENGTH} digits`}
        shouldShowErrorAfterDelay
        handleChange={entry.change}
        handleClear={entry.clear}
        borderStyle={styles.border}
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        autoComplete="one-time-code"
        autoFocus
      />
      <Text
        tx="app.onboarding.phone_verify_a"
        defaultMessage="Enter the verification code we sent via text"
        weight="Medium"
        style={styles.centered}
      />
      {/* It may have been corrected while the code was asked for. */}
      <Text variant="defaultBold" text={PhoneUtil.formatIncomplete(phone)} style={styles.centered} />
      <Button.Primary
        label="Send the code again"
        type={EPrimaryButtonType.LABEL}
        style={styles.sendAgain}
        labelStyle={styles.sendAgainLabel}
        onPress={entry.sendAgain}
      />
    </SignInLayout>
  );
};

const styles = StyleSheet.create({
  border: { borderWidth: 2 },
  centered: { textAlign: 'center', fontSize: 16 },
  sendAgain: { alignSelf: 'center' },
  sendAgainLabel: { ...Theme.fontsPresets.SemiBold, fontSize: 16, color: Theme.palette.color.lightOrange },
});
