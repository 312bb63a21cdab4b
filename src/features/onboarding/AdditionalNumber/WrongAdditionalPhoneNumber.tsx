import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { Dialogs } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useAppDispatch, useSaving } from '../../../store';
import { FamilyMemberAction, FEEDBACK_TYPE, FeedbackAction, reportQuietly } from '../../../store/actions';
import { CommonUtil, GlobalSpinner } from '../../../utils';
import { Action, Or } from '../ProfileStack/Action';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';
import { Lead } from '../ProfileStack/texts';
import { useAdditionalNumber } from './useAdditionalNumber';

/** Lets the spinner fade before the dialog comes. */
const DIALOG_DELAY_MS = 200;

export const WrongAdditionalPhoneNumber = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { save } = useSaving();
  const { otherParent, number, name } = useAdditionalNumber();
  const [dialog, setDialog] = useState<'separate' | 'disconnected'>();
  const isDisconnecting = useRef(false);
  const dismissDialog = () => setDialog(undefined);

  const disconnect = async (memberId: number) => {
    // The spinner stops fingers, but not a keyboard.
    if (isDisconnecting.current) return;
    isDisconnecting.current = true;

    GlobalSpinner.show();
    if (await save(() => dispatch(FamilyMemberAction.deleteFamilyMember(memberId)))) {
      // The number has no access by now, whatever becomes of the report.
      const { INCORRECT_ADDITIONAL_PHONE } = FEEDBACK_TYPE;
      dispatch(FeedbackAction.sendFeedback(`data: ${name}, ${number}`, INCORRECT_ADDITIONAL_PHONE)).catch(
        reportQuietly(dispatch),
      );
      requestAnimationFrame(GlobalSpinner.hideNow);
      await CommonUtil.sleep(DIALOG_DELAY_MS);
      setDialog('disconnected');
    } else {
      await GlobalSpinner.hide();
    }
    isDisconnecting.current = false;
  };

  /** For whoever comes back here after the other adult has left. */
  const leadOn = () =>
    navigation.navigate(RouteConstants.auth.ACCOUNT_SETUP_INFORMATION, {
      isComingFromWrongAdditionalNumberScreen: true,
    });

  return (
    <SetUpLayout
      overlays={
        <>
          <Dialogs.SeparateHouseholds
            showDialog={dialog === 'separate'}
            dismissDialog={dismissDialog}
            isShowingInSetupProfileScreen={false}
          />
          <Dialogs.DisconnectingWrongNumber
            showDialog={dialog === 'disconnected'}
            dismissDialog={dismissDialog}
            wrongNumber={number}
          />
        </>
      }
    >
      <Lead text="<b>Let's fix your issue!</b>" />
      <Action
        title="Separate households"
        description={
          'If your child lives in more than one household (e.g. with separated parents), each household should create their own Tandrel profile.\n\n' +
          `Disconnect ${number ? `${number} (${name})` : 'the additional number'} from my profile and create a separate Tandrel profile for them.`
        }
        action="Set up separate accounts"
        actionCallback={otherParent ? () => setDialog('separate') : leadOn}
      />
      <Or />
      <Action
        title="Number that should not have access to my account"
        description="I don’t recognize the number, or it is not a number that should have access to my Tandrel profile (e.g. an emergency contact, a landline, etc.)."
        action="Disconnect number"
        actionCallback={otherParent ? () => disconnect(otherParent.id) : leadOn}
      />
    </SetUpLayout>
  );
};
