import { StackActions, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { BaseButton, Icons, Text } from '../../../components';
import { EventDetailsSheetManager, EventParticipantsSheetManager } from '../../../routing';
import { useAppDispatch, useSaving } from '../../../store';
import { AvailabilityAction } from '../../../store/actions';
import { Theme } from '../../../theme';

export const ExitEventRow = ({ eventId, isHost }: { eventId: number; isHost: boolean }) => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();
  const navigation = useNavigation();

  const leave = () => {
    // The get-together's chat may be among the open screens.
    if (navigation.getState()?.index) navigation.dispatch(StackActions.popToTop());
    EventDetailsSheetManager.hideAllDetailsSheets();
    EventParticipantsSheetManager.hideAll();

    return dispatch(AvailabilityAction.exitAvailability(eventId));
  };

  const exit = () => saveUnderSpinner(leave);

  return (
    <BaseButton.TouchableOpacity disabled={isHost} onPress={exit}>
      <View style={[styles.row, isHost && styles.disabled]}>
        <Icons.Exit color={Theme.palette.color.lightRed} />
        <View style={styles.texts}>
          <Text variant="defaultEmphasized" color="lightRed">
            Exit event
          </Text>
          {isHost && <Text variant="smallMedium">As the event host, you cannot exit this event</Text>}
        </View>
      </View>
    </BaseButton.TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1.5) },
  disabled: { opacity: 0.5 },
  texts: { flex: 1 },
});
