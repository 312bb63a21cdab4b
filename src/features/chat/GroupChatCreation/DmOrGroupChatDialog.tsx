import { StyleSheet } from 'react-native';

import { Button, Dialog, EPrimaryButtonType, Text } from '../../../components';
import { Theme } from '../../../theme';

type Props = {
  isVisible: boolean;
  familyName: string;
  onClose: () => void;
  onGroupChat: () => void;
  onDm: () => void;
};

export const DmOrGroupChatDialog = ({ isVisible, familyName, onClose, onGroupChat, onDm }: Props) => (
  <Dialog
    showDialog={isVisible}
    dismissDialog={onClose}
    shouldShowCloseButton
    shouldNotDismissOnTabOnBody
    title="DM or group chat?"
    dialogueText={
      <>
        <Text variant="default" style={styles.text}>
          {`Do you want to direct message (1:1 - only conversation) or start a group chat (you can add others later) with ${familyName}?`}
        </Text>
        <Text variant="smallMedium" color="lightBrown" style={[styles.text, styles.spaced]}>
          {"FYI you can always DM from a friend's profile."}
        </Text>
        <Button.Primary
          type={EPrimaryButtonType.FLAT}
          label="Continue with group chat"
          onPress={onGroupChat}
          style={[styles.button, styles.first]}
        />
      </>
    }
    proceedButtonText={`DM ${familyName}`}
    onProceed={onDm}
    proceedButtonStyle={[styles.button, styles.spaced]}
  />
);

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
  spaced: { marginTop: Theme.spacing(1.5) },
  button: { width: '100%', minHeight: 44 },
  first: { marginTop: Theme.spacing(2.5) },
});
