import { useState } from 'react';

import { untilDialogsAreClosed } from '../../../components';
import { useMonitoredEffect } from '../../../hooks';
import { HalfSheetsManager } from '../../../routing';
import { useAppDispatch, useAppSelector } from '../../../store';
import { AppStateAction, reportQuietly, showInfo } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { TextUtil } from '../../../utils';

/** Acts on the invite link that opened the app; gives what `ConfirmJoiningDirectory` takes. */
export const useInviteLink = () => {
  const dispatch = useAppDispatch();
  const branchParams = useAppSelector(select.appState.branchParams);
  const joined = useAppSelector(select.selfUser.directories);
  const [showDialog, setShowDialog] = useState(false);

  useMonitoredEffect(
    'DirectoryScreen.BranchIO',
    () => {
      const isOpen = !!branchParams?.directory_code && !branchParams.handled;
      const community = isOpen
        ? joined.find(({ id }) => id === Number(branchParams.directory_id))
        : undefined;

      if (community) {
        const message = `You are already a member of ${TextUtil.escapeMarkup(community.name)}`;
        dispatch(AppStateAction.setSelectedDirectory(community, false));
        dispatch(showInfo(message));
      }
      setShowDialog(false);
      if (!isOpen || community) return;

      let isLatest = true;
      const ask = async () => {
        // Beside an open sheet or dialog, iOS would never show this one.
        await HalfSheetsManager.hideAll();
        await untilDialogsAreClosed();
        if (isLatest) setShowDialog(true);
      };
      ask().catch(reportQuietly(dispatch));

      return () => {
        isLatest = false;
      };
    },
    [branchParams],
  );

  return { branchParams, showDialog, dismissDialog: () => setShowDialog(false) };
};
