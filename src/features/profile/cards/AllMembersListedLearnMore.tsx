import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { NUXSheet, type SheetHandle } from '../../../components';
import { Theme } from '../../../theme';
import { AddMembersSheet } from './AddMembersSheet';

/** One sheet must have gone before the next can show. */
const SHEET_PAUSE_MS = 500;

const aboutOthers =
  'To help you feel more comfortable about drop-off playdates and sleep-overs, this family has confirmed that they have listed all members of their household.';
const aboutOwn =
  'Help other parents <b>know you better</b> and feel <b>more comfortable</b> about drop-off playdates or sleep-overs by listing all members of your household, including caregivers who may not live with you.';

type Props = {
  isViewingOtherProfile?: boolean;
  isEntireHouseholdListed: boolean;
  isVisible: boolean;
  /** Asks the host to close the sheet. */
  onPress: () => void;
};

export const AllMembersListedLearnMore = ({
  isViewingOtherProfile,
  isEntireHouseholdListed,
  isVisible,
  onPress,
}: Props) => {
  const addMembers = useRef<SheetHandle>(null);
  const offersAdding = !isViewingOtherProfile && !isEntireHouseholdListed;

  const addMember = () => {
    onPress();
    setTimeout(() => addMembers.current?.show(), SHEET_PAUSE_MS);
  };

  return (
    <>
      <NUXSheet
        isVisible={isVisible}
        title="Entire household is listed"
        info={isViewingOtherProfile ? aboutOthers : aboutOwn}
        actionLabel={offersAdding ? 'Add child or adult' : 'Got it'}
        onPress={offersAdding ? addMember : onPress}
        closeLabel="Dismiss"
        onDismiss={offersAdding ? onPress : undefined}
        closeButtonStyle={styles.dismiss}
        closeLabelStyle={styles.dismissLabel}
        onTabOutside={onPress}
        closesBySwipe
      />
      <AddMembersSheet ref={addMembers} />
    </>
  );
};

const { lightOrange, transparent } = Theme.palette.color;

const styles = StyleSheet.create({
  dismiss: { marginTop: Theme.spacing(1), borderWidth: 0, backgroundColor: transparent },
  dismissLabel: { color: lightOrange },
});
