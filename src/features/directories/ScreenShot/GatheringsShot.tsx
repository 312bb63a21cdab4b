import { useEffect, useRef, type Ref } from 'react';

import { DeviceConstants } from '../../../constants';
import { imageCache } from '../../../platform/imageCache';
import { useAppSelector, useDirectoryFeed } from '../../../store';
import { select } from '../../../store/selectors';
import { GatheringsView } from '../HexagonGrid/GatheringsView';
import { getIdsByJoiningTime } from '../HexagonGrid/tileOrder';
import { OffScreenFrame, type ShotHandle } from './OffScreenFrame';

const firstScreen = { top: 0, bottom: DeviceConstants.SCREEN_HEIGHT };

type Props = {
  ref?: Ref<ShotHandle>;
  directoryId: number;
  /** As on the tab; otherwise the families stand in the order in which they joined. */
  useDefaultOrdering?: boolean;
};

export const GatheringsShot = ({ ref, directoryId, useDefaultOrdering: keepsTabOrder }: Props) => {
  const self = useAppSelector(select.selfUser.data);
  const others = useDirectoryFeed(directoryId);
  const isPrefetched = useRef(false);

  useEffect(() => {
    if (isPrefetched.current) return;

    const settle = () => {
      isPrefetched.current = true;
    };
    const photos = [self, ...others].flatMap(({ profilePhotoUrl }) => profilePhotoUrl || []);
    imageCache.prefetch(photos).then(settle, settle);
  }, [self, others]);

  return (
    <OffScreenFrame ref={ref}>
      <GatheringsView
        directoryId={directoryId}
        userIds={keepsTabOrder ? undefined : getIdsByJoiningTime([self, ...others], directoryId)}
        hideNonUserTiles
        mountedBand={firstScreen}
      />
    </OffScreenFrame>
  );
};
