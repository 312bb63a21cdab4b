import { useState } from 'react';

import { untilDialogsAreClosed } from '../../../components';
import { useMonitoredEffect } from '../../../hooks';
import { HalfSheetsManager } from '../../../routing';
import { useAppDispatch, useAppSelector, type AppThunk } from '../../../store';
import { AppStateAction, reportQuietly, showInfo } from '../../../store/actions';
import { select } from '../../../store/selectors';
import type { BranchParams } from '../../../store/slices';
import type { Directory } from '../../../types';
import { TextUtil } from '../../../utils';

/** The store may only just have learnt of the community, and of others with its name. */
export const tellOfCommunity =
  (words: string, community: Pick<Directory, 'id' | 'name'>): AppThunk =>
  (dispatch, getState) => {
    const name = select.selfUser.communityName(getState(), community);
    dispatch(showInfo(`${words} ${TextUtil.escapeMarkup(name)}`));
  };

/** Acts on the invite links that opened the app, one after the other; gives what `ConfirmJoiningDirectory` takes. */
export const useInviteLink = () => {
  const dispatch = useAppDispatch();
  const latest = useAppSelector(select.appState.branchParams);
  const joined = useAppSelector(select.selfUser.directories);
  /** The first is being asked about, or its answer saved. */
  const [links, setLinks] = useState<BranchParams[]>([]);
  const [showDialog, setShowDialog] = useState(false);
  const [link] = links;

  const goOn = () => {
    setShowDialog(false);
    setLinks(([, ...waiting]) => waiting);
  };

  useMonitoredEffect(
    'DirectoryScreen.BranchIO',
    () => {
      if (!latest?.directory_code || latest.handled) return;
      const isSame = ({ directory_code: code }: BranchParams) => code === latest.directory_code;
      setLinks(open => (open.some(isSame) ? open : [...open, latest]));
    },
    [latest],
  );

  useMonitoredEffect(
    'DirectoryScreen.AskAboutInvite',
    () => {
      if (!link) return;
      const community = joined.find(({ id }) => id === Number(link.directory_id));

      if (community) {
        dispatch(AppStateAction.setSelectedDirectory(community, false));
        dispatch(tellOfCommunity('You are already a member of', community));
        return goOn();
      }
      const ask = async () => {
        // Beside an open sheet or dialog, iOS would never show this one.
        await HalfSheetsManager.hideAll();
        await untilDialogsAreClosed();
        setShowDialog(true);
      };
      ask().catch(reportQuietly(dispatch));
    },
    [link],
  );

  return { branchParams: link, showDialog, dismissDialog: () => setShowDialog(false), onAnswered: goOn };
};
