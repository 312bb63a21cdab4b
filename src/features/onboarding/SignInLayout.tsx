import type { ReactNode } from 'react';

import { EPrimaryButtonVariant, useTranslate } from '../../components';
import { ESignInFlow } from '../../constants';
import { SetUpLayout } from './ProfileStack/SetUpLayout';

type Props = {
  signInFlow: ESignInFlow;
  /** What the step asks for, and the way on. */
  entry: { canSubmit: boolean; submit: () => void };
  children: ReactNode;
};

/** The frame of each step that asks for something before the family is signed in. */
export const SignInLayout = ({ signInFlow, entry, children }: Props) => {
  const translate = useTranslate();
  const title =
    signInFlow === ESignInFlow.NEW_USER
      ? 'Create your family account'
      : translate({ id: 'app.onboarding.header', defaultMessage: 'Sign up for Tandrel' });

  return (
    <SetUpLayout
      title={title}
      button={{ variant: EPrimaryButtonVariant.RED, disabled: !entry.canSubmit, onPress: entry.submit }}
    >
      {children}
    </SetUpLayout>
  );
};
