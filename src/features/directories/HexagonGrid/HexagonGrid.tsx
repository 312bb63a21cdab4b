import { StyleSheet, View } from 'react-native';

import { MaxFontScale } from '../../../components';
import { CommunityInfoCell } from '../tiles/CommunityInfoCell';
import { getGridHeight, getTileRange, type Band } from './gridGeometry';
import { GridTile } from './GridTile';

/** The largest texts that the tiles of a small phone hold. */
const FONT_SCALE = 1.2;

type Props = {
  friendIds: readonly number[];
  cellWidth: number;
  cornerRadius: number;
  directoryId?: number;
  /** Only the tiles here are mounted. The grid always takes its whole height, and its host scrolls. */
  mountedBand: Band;
};

/**
 * No list, since its rows overlap: on Android a tile would take no taps where it reaches out of
 * its row. Every place is known in advance, so nothing is measured.
 */
export const HexagonGrid = ({ friendIds, cellWidth, cornerRadius, directoryId, mountedBand }: Props) => {
  const [start, end] = getTileRange(mountedBand, cellWidth);

  return (
    <MaxFontScale value={FONT_SCALE}>
      <View collapsable={false} style={[styles.grid, { height: getGridHeight(friendIds.length, cellWidth) }]}>
        <CommunityInfoCell width={cellWidth} directoryId={directoryId} />
        {friendIds.slice(start, end).map((id, position) => (
          <GridTile
            key={id}
            id={id}
            index={start + position}
            width={cellWidth}
            cornerRadius={cornerRadius}
            directoryId={directoryId}
          />
        ))}
      </View>
    </MaxFontScale>
  );
};

// A stacking order of its own, which keeps that of the tiles inside.
const styles = StyleSheet.create({ grid: { zIndex: 0 } });
