import type { ComponentProps, Ref } from 'react';
import { StyleSheet } from 'react-native';

import { EAdditionalDirectoryIDs } from '../../../constants';
import { FeedList, useFeed } from '../../feed';
import { OffScreenFrame, type ShotHandle } from './OffScreenFrame';

type Props = {
  ref?: Ref<ShotHandle>;
  directoryId: number;
  feedTabSelectedFilterId?: ComponentProps<typeof FeedList>['filterType'];
};

export const FeedShot = ({ ref, directoryId, feedTabSelectedFilterId }: Props) => {
  const feedData = useFeed(directoryId === EAdditionalDirectoryIDs.ALL_GROUPS ? undefined : directoryId);

  return (
    <OffScreenFrame ref={ref} style={styles.area}>
      <FeedList
        feedData={feedData}
        filterType={feedTabSelectedFilterId}
        selectedDirectoryId={directoryId}
        hideHeader
      />
    </OffScreenFrame>
  );
};

const styles = StyleSheet.create({ area: { paddingHorizontal: 10 } });
