import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { RouteConstants } from '../../constants';
import { useAppDispatch, useParameterizedSelector } from '../../store';
import { FEEDBACK_TYPE, FeedbackAction, reportQuietly, UserAction } from '../../store/actions';
import { select } from '../../store/selectors';
import { Theme } from '../../theme';
import { PhoneUtil } from '../../utils';
import { Dialog, type DialogControl } from './Dialog';
import { PlainText } from './PlainText';
import { useConfirmedRequest } from './useConfirmedRequest';

const { ACCOUNT_SETUP_INFORMATION, SET_PROFILE_NAME } = RouteConstants.auth;

type Props = DialogControl & { isShowingInSetupProfileScreen?: boolean };

/** Gives the other parent, who came with the school's list, an account of their own. */
export const SeparateHouseholdsDialog = ({ isShowingInSetupProfileScreen, ...control }: Props) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const otherParent = useParameterizedSelector(select.selfUser.otherParentSelector, true);
  const name = otherParent?.name ?? '';
  const phone = PhoneUtil.formatIncomplete(otherParent?.approvedPhone ?? '');
  const whom = (name ? `${phone} (${name})` : phone) || 'the other parent';

  const separate = useConfirmedRequest(
    control.dismissDialog,
    async () => {
      if (!otherParent) return;
      await dispatch(UserAction.separateHouseholds(otherParent.id));
      // The accounts are separate by now, whatever becomes of the report.
      const { PARENT_IN_DIFFERENT_HOUSEHOLD } = FEEDBACK_TYPE;
      dispatch(FeedbackAction.sendFeedback(`data: ${name}, ${phone}`, PARENT_IN_DIFFERENT_HOUSEHOLD)).catch(
        reportQuietly(dispatch),
      );
    },
    () =>
      isShowingInSetupProfileScreen
        ? navigation.navigate(SET_PROFILE_NAME)
        : navigation.navigate(ACCOUNT_SETUP_INFORMATION, {
            isComingFromWrongAdditionalNumberScreen: true,
            didSeparateAccounts: true,
          }),
  );

  return (
    <Dialog
      {...control}
      onProceed={separate}
      title={'Your child lives in separate\nhouseholds'}
      dialogueText={
        <PlainText
          text={`We will disconnect ${whom} from your account, and create a new, separate Tandrel profile for them.`}
        />
      }
      proceedButtonText="Confirm (separate accounts)"
      cancelButtonText="Cancel (same household)"
      proceedButtonStyle={styles.pill}
      cancelButtonStyle={[styles.pill, styles.cancel]}
    />
  );
};

const styles = StyleSheet.create({
  pill: { width: '100%', borderRadius: 22 },
  cancel: {
    alignItems: 'center',
    padding: 11,
    marginTop: Theme.spacing(1.5),
    borderWidth: 1,
    borderColor: Theme.palette.color.lightOrange,
    backgroundColor: Theme.palette.color.white,
  },
});
