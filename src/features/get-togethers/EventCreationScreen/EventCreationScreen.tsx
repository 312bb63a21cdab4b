import { useNavigation } from '@react-navigation/native';
import { useFormState, useWatch } from 'react-hook-form';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Button, ClosingHeader, FormSheet, Text } from '../../../components';
import { EIrlSubType, EWhereType, RouteConstants } from '../../../constants';
import { asChange, TimeHook, useValidatedForm } from '../../../hooks';
import { useRouteParams } from '../../../routing';
import { useAppDispatch, useAppSelector } from '../../../store';
import { UserFlagsAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { availabilityCreationValidationSchema } from '../../../validation';
import {
  EventFields,
  FieldNote,
  getFilledIn,
  getTimeError,
  planOf,
  useLocationCheck,
  type EventValues,
} from '../EventForm';
import { useChatInvitees } from '../useChatInvitees';
import { EventCreationNUX } from './EventCreationNUX';

const { CHAT_BASED_EVENT_CREATION, EVENT_WHO_WITH_SLIDE_FROM_RIGHT } = RouteConstants.private;

const blank: EventValues = {
  description: '',
  location: '',
  details: '',
  slotDate: '',
  slotStartTime: '',
  slotEndTime: '',
  timeToBeConfirmed: false,
};

/** The first step to a new get-together: what, where and when. */
export const EventCreationScreen = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { eventFor, groupChatId, irlSubtype } = useRouteParams(CHAT_BASED_EVENT_CREATION) ?? {};
  const isChildPlayDate = irlSubtype === EIrlSubType.CHILD_ONLY;
  const child = isChildPlayDate ? eventFor : undefined;
  const sketch = planOf({ groupChat: groupChatId, familyMember: child?.id });
  const isHintDue = useAppSelector(select.userFlags.forEventCreationOnboarding);
  const checkLocation = useLocationCheck();

  const stored = { ...blank, visibilitySelections: useChatInvitees(groupChatId, isChildPlayDate) };
  const { control, getValues, setValue } = useValidatedForm<EventValues>(
    availabilityCreationValidationSchema,
    stored,
    { sketch },
  );
  const { isValid } = useFormState({ control });
  const values = { ...blank, ...useWatch({ control }) };
  const timeError = TimeHook.useByClock(() => getTimeError(values, true));
  const isComplete =
    isValid && !!values.slotDate && !!values.slotStartTime && !timeError && (!isChildPlayDate || !!child);

  const selectInvitees = () => {
    const { visibilitySelections = [], timeToBeConfirmed = false, user: _, ...filledIn } = getValues();
    if (!checkLocation(filledIn.location)) return;
    Keyboard.dismiss();
    navigation.navigate(EVENT_WHO_WITH_SLIDE_FROM_RIGHT, {
      visibilitySelections,
      isChildPlayDate,
      goingOpenMember: child,
      eventData: {
        ...getFilledIn(filledIn),
        type: 'R',
        whereIrl: EWhereType.FOOTLOOSE,
        irlSubtype: isChildPlayDate ? EIrlSubType.CHILD_ONLY : EIrlSubType.FAMILY_GATHERING,
        slotStartTime: filledIn.slotStartTime,
        timeToBeConfirmed,
        visibilitySelections,
        ...(groupChatId && { groupChat: groupChatId }),
        ...(child && { familyMember: child.id }),
      },
    });
  };

  return (
    <>
      <FormSheet
        header={
          <ClosingHeader
            title={isChildPlayDate ? `Playdate for ${child?.name ?? ''}` : 'Add an event'}
            sketch={sketch}
          />
        }
        footer={<Button.Primary label="Select invitees" disabled={!isComplete} onPress={selectInvitees} />}
      >
        <Text variant="defaultEmphasized" accessibilityRole="header">
          {isChildPlayDate ? 'Playdate details' : 'Event details'}
        </Text>
        <EventFields
          control={control}
          timeError={timeError}
          underStartTime={
            <View style={styles.toggle}>
              <FieldNote text="Timing to be confirmed" />
              <Button.ToggleButton
                accessibilityLabel="Timing to be confirmed"
                value={!!values.timeToBeConfirmed}
                onChange={isOn => setValue('timeToBeConfirmed', isOn, asChange)}
              />
            </View>
          }
        />
      </FormSheet>
      <EventCreationNUX
        isVisible={isHintDue}
        onDismiss={() => dispatch(UserFlagsAction.incrementEventCreationOnboardingNumShown())}
      />
    </>
  );
};

const styles = StyleSheet.create({
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Theme.spacing(0.5),
  },
});
