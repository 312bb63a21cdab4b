import { memo } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { Images } from '../../../assets';
import { Hexagon, Ilustration, Picture } from '../../../components';
import { SpecialInviteTileIDs } from '../../../constants';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { AvailabilityCell } from '../tiles/AvailabilityCell';
import { FriendCell } from '../tiles/FriendCell';
import { FriendInvite } from '../tiles/FriendInvite';
import { tileSize } from '../tiles/tileLook';
import { getTilePlace, isRightTile } from './gridGeometry';
import { useStartInvitation } from './useStartInvitation';

/** How far a ghost reaches in from the edge of the screen. */
const GHOST_TIP = 30;

type Props = { id: number; index: number; width: number; cornerRadius: number; directoryId?: number };

/** Makes the tiling seem to run on beyond the screen. */
const Ghost = ({ index, width, cornerRadius }: Pick<Props, 'index' | 'width' | 'cornerRadius'>) => {
  const size = tileSize(width);
  const place = { top: -size.height / 2, [isRightTile(index) ? 'right' : 'left']: GHOST_TIP - width };

  return (
    <View aria-hidden style={[styles.ghost, size, place]}>
      {Platform.OS === 'android' ? (
        <Picture source={Images.HexagonBuff} />
      ) : (
        <Hexagon.Shape width={width} cornerRadius={cornerRadius} color={Theme.palette.color.buff} />
      )}
    </View>
  );
};

const InviteTile = ({ width, directoryId }: Pick<Props, 'width' | 'directoryId'>) => (
  <FriendInvite width={width} dirId={directoryId} onPress={useStartInvitation()} />
);

const Content = ({ id, index, width, directoryId }: Omit<Props, 'cornerRadius'>) => {
  switch (id) {
    case SpecialInviteTileIDs.FRIEND_INVITE:
      return <InviteTile width={width} directoryId={directoryId} />;
    case SpecialInviteTileIDs.ILLUSTRATION_1:
    case SpecialInviteTileIDs.ILLUSTRATION_2:
      return <Ilustration index={index} width={width} />;
    default:
      return <FriendCell userId={id} width={width} directoryId={directoryId} />;
  }
};

export const GridTile = memo(function GridTile({ id, index, width, cornerRadius, directoryId }: Props) {
  const isOwn = useAppSelector(state => select.selfUser.id(state) === id);
  const exists = useAppSelector(state => id < 0 || !!select.users.byId(state, id));

  if (!exists) return null;

  return (
    <View style={[styles.tile, tileSize(width), getTilePlace(index, width)]}>
      {isOwn ? (
        <AvailabilityCell width={width} directoryId={directoryId} />
      ) : (
        <>
          <Ghost index={index} width={width} cornerRadius={cornerRadius} />
          <Content id={id} index={index} width={width} directoryId={directoryId} />
        </>
      )}
    </View>
  );
});

GridTile.displayName = 'GridTile';

const styles = StyleSheet.create({
  tile: { position: 'absolute' },
  ghost: { position: 'absolute', pointerEvents: 'none' },
});
