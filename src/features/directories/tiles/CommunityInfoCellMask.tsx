import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Images } from '../../../assets';
import { Hexagon, Picture } from '../../../components';
import { Theme } from '../../../theme';
import { TILE_CORNER_RADIUS, tileSize } from './tileLook';

type Props = { width: number; style?: StyleProp<ViewStyle> };

export const IOSCommunityInfoCellMask = ({ width, style }: Props) => (
  <View style={[styles.box, tileSize(width + 6), style]}>
    <Hexagon.Shape width={width} cornerRadius={TILE_CORNER_RADIUS} color={Theme.palette.color.lightOrange} />
  </View>
);

export const AndroidCommunityInfoCellMask = ({ width, style }: Props) => (
  <View style={[tileSize(width), style]}>
    <Picture source={Images.HexagonOrange} />
  </View>
);

export const CommunityInfoCellMask =
  Platform.OS === 'android' ? AndroidCommunityInfoCellMask : IOSCommunityInfoCellMask;

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
