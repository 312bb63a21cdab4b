import { useRef } from 'react';

import { getErrorStatus } from '../../../errors';
import { useMonitoredEffect } from '../../../hooks';
import { useAppDispatch, useAppSelector, type RootState } from '../../../store';
import { AppStateAction, DirectoryAction, reportQuietly } from '../../../store/actions';
import { isTerminalEligibleForChildToJoin } from '../../../store/model';
import { select } from '../../../store/selectors';
import { ObjectUtil } from '../../../utils';
import { ScreenShot, type ShotHandle } from '../ScreenShot';

const selectCommunityToPicture = (state: RootState) =>
  select.appState.hasTakenAnyTabSnapshot(state)
    ? undefined
    : select.selfUser
        .terminalDirectories(state)
        .filter(each => !each.directoryTabSnapshotUrl && isTerminalEligibleForChildToJoin(each))
        .sort(ObjectUtil.compare('-joinedTs'))[0];

/** Once in a run of the app, uploads a picture of the grid of a community that has none. */
export const TabSnapshot = () => {
  const dispatch = useAppDispatch();
  const community = useAppSelector(selectCommunityToPicture);
  const shot = useRef<ShotHandle>(null);
  /** Stays set after a success: the stored answer brings up the next community before the flag ends the choice. */
  const isUploading = useRef(false);

  useMonitoredEffect(
    'DirectoryScreen.TabSnapshot',
    () => {
      if (!community || isUploading.current) return undefined;
      let isOutdated = false;

      const report = async (error: unknown) => {
        if (getErrorStatus(error) !== 404) await reportQuietly(dispatch)(error);
      };

      const upload = async (picture: string) => {
        isUploading.current = true;
        try {
          await dispatch(DirectoryAction.uploadDirectorySnapshot(community.id, picture));
          dispatch(AppStateAction.setHasTakenAnyTabSnapshot(true));
        } catch (error) {
          isUploading.current = false;
          await report(error);
        }
      };

      shot.current?.capture().then(
        picture => (isOutdated ? undefined : upload(picture)),
        error => (isOutdated ? undefined : report(error)),
      );

      return () => {
        isOutdated = true;
      };
    },
    [community],
  );

  return community ? (
    <ScreenShot.Gatherings key={community.id} ref={shot} directoryId={community.id} />
  ) : null;
};
