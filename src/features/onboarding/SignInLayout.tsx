import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';

import {
  Background,
  Button,
  EPrimaryButtonVariant,
  Icons,
  Layout,
  ScreenLayout,
  useTranslate,
} from '../../components';
import { ESignInFlow } from '../../constants';
import { Theme } from '../../theme';

const background = <Background.Base style={{ backgroundColor: Theme.palette.color.lightBuff }} />;

const Header = ({ signInFlow }: { signInFlow: ESignInFlow }) => {
  const navigation = useNavigation();
  const translate = useTranslate();

  const title =
    signInFlow === ESignInFlow.NEW_USER
      ? 'Create your family account'
      : translate({ id: 'app.onboarding.header', defaultMessage: 'Sign up for Tandrel' });

  return (
    <Layout.Header
      leftIcon={Icons.Arrow}
      leftIconColor={Theme.palette.color.lightOrange}
      leftOnPress={() => navigation.goBack()}
      title={title}
    />
  );
};

type Props = {
  signInFlow: ESignInFlow;
  /** What the step asks for, and the way on. */
  entry: { canSubmit: boolean; submit: () => void };
  children: ReactNode;
};

/** The frame of each step that asks for something before the family is signed in. */
export const SignInLayout = ({ signInFlow, entry, children }: Props) => (
  <ScreenLayout
    isKeyboardAvoidEnabled
    background={background}
    header={<Header signInFlow={signInFlow} />}
    footer={
      <Layout.Footer
        centerComponent={
          <Button.Primary
            label="Next"
            variant={EPrimaryButtonVariant.RED}
            disabled={!entry.canSubmit}
            onPress={entry.submit}
          />
        }
      />
    }
  >
    {children}
  </ScreenLayout>
);
