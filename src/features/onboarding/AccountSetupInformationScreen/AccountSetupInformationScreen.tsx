import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Dialogs, SwitchRow, Text } from '../../../components';
import { RouteConstants } from '../../../constants';
import { backButton } from '../../../platform/backButton';
import { useRouteParams } from '../../../routing';
import { useAppSelector, type RootState } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { FamilyMember } from '../../../types';
import { PhoneUtil } from '../../../utils';
import { SetUpCard } from '../ProfileStack/SetUpCard';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';
import { Paragraph } from '../ProfileStack/texts';

const { ACCOUNT_SETUP_INFORMATION, SET_PROFILE_NAME } = RouteConstants.auth;

/** This screen and the two about the additional number. */
const PAST_WRONG_NUMBER = 3;

const selectImportedParent = (state: RootState) =>
  select.selfUser.createdViaImportIssuesFlowsEligible(state)
    ? select.selfUser.otherParentSelector(state, true)
    : undefined;

/** Only while in focus: the screen stays mounted under all later steps, which do go back. */
const useBlockedBack = (isBlocked: boolean) => {
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!isBlocked || !isFocused) return;
    const subscription = backButton.subscribe(() => true);

    return () => subscription.remove();
  }, [isBlocked, isFocused]);
};

type ToggleProps = { parent: FamilyMember; value: boolean; onChange: (value: boolean) => void };

const SeparateAccountRow = ({ parent, value, onChange }: ToggleProps) => {
  const phone = PhoneUtil.formatIncomplete(parent.approvedPhone ?? '');

  return (
    <SwitchRow label={`Separate profile for ${parent.name || phone}`} value={value} onChange={onChange}>
      <Text variant="default" color={value ? 'darkBrown' : 'lightBrown'}>
        {`If ${phone} (${parent.name}) should have a separate Tandrel profile, set toggle to on:`}
      </Text>
    </SwitchRow>
  );
};

export const AccountSetupInformationScreen = () => {
  const navigation = useNavigation();
  const { hideBackButton = false, isComingFromWrongAdditionalNumberScreen: isSettled } =
    useRouteParams(ACCOUNT_SETUP_INFORMATION) ?? {};
  const importedParent = useAppSelector(selectImportedParent);
  const otherParent = isSettled ? undefined : importedParent;
  const [wantsSeparation, setWantsSeparation] = useState(false);
  const [showDialog, setShowDialog] = useState(false);
  useBlockedBack(hideBackButton);

  const next = () =>
    otherParent && wantsSeparation ? setShowDialog(true) : navigation.navigate(SET_PROFILE_NAME);

  return (
    <SetUpLayout
      hideBackButton={hideBackButton}
      onBack={() => navigation.dispatch(StackActions.pop(isSettled ? PAST_WRONG_NUMBER : 1))}
      button={{ onPress: next }}
      overlays={
        <Dialogs.SeparateHouseholds
          showDialog={showDialog}
          dismissDialog={() => setShowDialog(false)}
          isShowingInSetupProfileScreen
        />
      }
    >
      <SetUpCard title="Now, let’s set up your Tandrel family profile" style={styles.card}>
        <Paragraph text="This should take less than 2 minutes." />
      </SetUpCard>
      <Paragraph text="Your <b>Tandrel profile</b> <h>represents everyone living together in your household</h>, including children and adults –– and any caregivers who are consistently present." />
      <Text variant="defaultEmphasized">
        If your child lives in more than one household (e.g. with separated parents), each household should
        create their own Tandrel family account.
      </Text>
      {otherParent && (
        <SeparateAccountRow parent={otherParent} value={wantsSeparation} onChange={setWantsSeparation} />
      )}
    </SetUpLayout>
  );
};

const styles = StyleSheet.create({ card: { gap: Theme.spacing(1) } });
