import { useWindowDimensions } from 'react-native';

import {
  useAppSelector,
  useDirectoryFeed,
  useParameterizedSelector,
  useShouldShowInvitationButtonForADirectory,
} from '../../../store';
import { select } from '../../../store/selectors';
import { TILE_CORNER_RADIUS } from '../tiles/tileLook';
import { getCellWidth, type Band } from './gridGeometry';
import { HexagonGrid } from './HexagonGrid';
import { getTileIds } from './tileOrder';

type Props = {
  /** Absent for the families of all communities. */
  directoryId?: number;
  searchValue?: string;
  /** Exactly these tiles, in this order. */
  userIds?: readonly number[];
  hideNonUserTiles?: boolean;
  mountedBand: Band;
};

/** The families of a community on the hexagon grid. */
export const GatheringsView = ({
  directoryId,
  searchValue,
  userIds,
  hideNonUserTiles,
  mountedBand,
}: Props) => {
  const { width } = useWindowDimensions();
  const selfId = useAppSelector(select.selfUser.id);
  const joined = useAppSelector(select.selfUser.directories);
  const directory = useParameterizedSelector(select.selfUser.directoryById, directoryId);
  const families = useDirectoryFeed(directoryId);
  const [canInvite] = useShouldShowInvitationButtonForADirectory(directory);

  const ownId = !directoryId || joined.some(({ id }) => id === directoryId) ? selfId : undefined;
  const friendIds = userIds ?? getTileIds({ ownId, families, searchValue, canInvite, hideNonUserTiles });

  return (
    <HexagonGrid
      friendIds={friendIds}
      cellWidth={getCellWidth(width)}
      cornerRadius={TILE_CORNER_RADIUS}
      directoryId={directoryId}
      mountedBand={mountedBand}
    />
  );
};
