import { useEffect, useState } from 'react';

import type { ESignInFlow } from '../../../constants';
import { attribution } from '../../../platform/attribution';
import { smsCode } from '../../../platform/smsCode';
import { timeZone } from '../../../platform/timeZone';
import { useStackNavigator } from '../../../routing';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { AuthAction, reportQuietly } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { codeValidationSchema } from '../../../validation';

export const CODE_LENGTH = 6;

export const useCodeEntry = (phone: string, signInFlow: ESignInFlow) => {
  const dispatch = useAppDispatch();
  const { navigateToNextStack } = useStackNavigator();
  const { save } = useSaving();
  const isSubmitting = useAppSelector(select.appState.isSubmitting);
  const [code, setCode] = useState('');
  const [isDirty, setIsDirty] = useState(false);
  const isValid = codeValidationSchema.isValidSync({ code });

  // A code that the phone reads from the message is taken as it is, and waits for "Next" like a typed one.
  useEffect(() => {
    const subscription = smsCode.subscribe(setCode);

    return () => subscription.remove();
  }, []);

  /** Takes a pasted "123 456" as well. */
  const change = (text: string) => {
    setCode(text.replace(/\D/g, '').slice(0, CODE_LENGTH));
    setIsDirty(true);
  };

  const clear = () => {
    setCode('');
    setIsDirty(false);
  };

  const submit = async () => {
    const request = { phone, verificationCode: code, timezone: timeZone.name() };
    const isSignedIn = await save(() =>
      dispatch(AuthAction.registerOrSignIn(request, navigateToNextStack, signInFlow)),
    );
    if (isSignedIn) attribution.logEvent('login').catch(reportQuietly(dispatch));
  };

  const sendAgain = () =>
    save(() => dispatch(AuthAction.verifyPhone(phone, undefined, undefined, signInFlow)));

  return {
    code,
    isDirty,
    isInvalid: !isValid,
    canSubmit: isValid && !isSubmitting,
    change,
    clear,
    submit,
    sendAgain,
  };
};
