import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { RouteConstants } from '../../constants';
import { Dialog, type DialogControl } from './Dialog';
import { PlainText } from './PlainText';

type Props = DialogControl & {
  /** Formatted. Only the first one counts: by the time the dialog shows, the family no longer has it. */
  wrongNumber?: string;
};

export const DisconnectingWrongNumberDialog = ({ showDialog, dismissDialog, wrongNumber }: Props) => {
  const navigation = useNavigation();
  const [removed] = useState(wrongNumber || 'The number');

  const goOn = () => {
    dismissDialog();
    requestAnimationFrame(() =>
      navigation.navigate(RouteConstants.auth.ACCOUNT_SETUP_INFORMATION, {
        isComingFromWrongAdditionalNumberScreen: true,
      }),
    );
  };

  return (
    <Dialog
      showDialog={showDialog}
      dismissDialog={goOn}
      onProceed={goOn}
      title="Wrong number has been removed."
      dialogueText={
        <PlainText
          text={`${removed} has been removed from your Tandrel profile and no longer has access. You can now proceed with setting up your Tandrel profile.`}
        />
      }
      proceedButtonText="Got it"
    />
  );
};
