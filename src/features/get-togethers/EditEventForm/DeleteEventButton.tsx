import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { BaseButton, Dialog, Icons, Text, useConfirmedRequest } from '../../../components';
import { EventDetailsSheetManager } from '../../../routing';
import { useAppDispatch } from '../../../store';
import { AvailabilityAction } from '../../../store/actions';
import { Theme } from '../../../theme';

export const DeleteEventButton = ({ eventId }: { eventId: number }) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const [isAsking, setIsAsking] = useState(false);
  const dismiss = () => setIsAsking(false);

  const remove = useConfirmedRequest(dismiss, () => {
    // Whatever lies beneath the form shows this get-together.
    navigation.dispatch(StackActions.popToTop());
    EventDetailsSheetManager.hideAllDetailsSheets();

    return dispatch(AvailabilityAction.deleteAvailability(eventId));
  });

  return (
    <>
      <BaseButton.TouchableOpacity onPress={() => setIsAsking(true)} style={styles.button}>
        <Icons.Trash width={20} height={20} stroke={Theme.palette.color.red} />
        <Text variant="smallEmphasized" color="red">
          Delete this Event
        </Text>
      </BaseButton.TouchableOpacity>
      <Dialog
        showDialog={isAsking}
        dismissDialog={dismiss}
        title="Delete event?"
        dialogueText="Are you sure you want to delete this event? This action cannot be undone."
        proceedButtonText="Confirm"
        onProceed={remove}
        shouldShowCloseButton
      />
    </>
  );
};

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: Theme.spacing(1),
    padding: Theme.spacing(1.5),
  },
});
