import { StyleSheet } from 'react-native';

import { Dialog, Portal, TextLine, useConfirmedRequest } from '../../../components';
import { useAppDispatch } from '../../../store';
import { AppStateAction, UserAction } from '../../../store/actions';
import type { BranchParams } from '../../../store/slices';
import { Theme } from '../../../theme';
import { TextUtil } from '../../../utils';
import { tellOfCommunity } from './useInviteLink';

type Props = {
  branchParams?: BranchParams | null;
  showDialog: boolean;
  dismissDialog: () => void;
  /** Follows a "No" at once, and a "Yes" when that is saved or has failed. */
  onAnswered: () => void;
};

export const ConfirmJoiningDirectory = ({ branchParams, showDialog, dismissDialog, onAnswered }: Props) => {
  const dispatch = useAppDispatch();

  // Anybody can write a link, and anything into it.
  const linkName = String(branchParams?.directory_name || 'this community');
  const name = `<h>${TextUtil.escapeMarkup(linkName)}</h>`;

  const join = useConfirmedRequest(dismissDialog, async () => {
    if (!branchParams) return;
    const community = await dispatch(UserAction.addExistingUserToDirectoryViaBranchParams(branchParams));
    if (community) dispatch(AppStateAction.setSelectedDirectory(community, false));

    dispatch(tellOfCommunity('You were added to', community ?? { id: 0, name: linkName }));
  });

  // The link may arrive on any screen, and iOS shows no dialog of a screen that lies beneath another.
  return branchParams && showDialog ? (
    <Portal>
      <Dialog
        showDialog
        dismissDialog={onAnswered}
        label="Join a community"
        title={
          <TextLine.Html
            text={`Joining ${name}`}
            selectable={false}
            baseStyle={Theme.typography.header2}
            containerTextStyle={Theme.typography.header2}
          />
        }
        dialogueText={
          <TextLine.Html
            text={`You opened an invite-only link to join a private community on Tandrel.\n\nBy tapping Yes, you are confirming you are a member of ${name}.`}
            selectable={false}
            baseStyle={Theme.typography.default}
            containerTextStyle={styles.text}
          />
        }
        proceedButtonText="Yes"
        cancelButtonText="No"
        onProceed={async () => {
          await join();
          onAnswered();
        }}
      />
    </Portal>
  ) : null;
};

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
