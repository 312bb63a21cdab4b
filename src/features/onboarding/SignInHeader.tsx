import { useNavigation } from '@react-navigation/native';

import { Icons, Layout, useTranslate } from '../../components';
import { ESignInFlow } from '../../constants';
import { Theme } from '../../theme';

export const SignInHeader = ({ signInFlow }: { signInFlow: ESignInFlow }) => {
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
