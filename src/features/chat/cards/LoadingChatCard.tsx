import { StyleSheet, View } from 'react-native';

import { Hexagon } from '../../../components';
import { Theme } from '../../../theme';
import { cardStyles } from './cardStyles';
import { AVATAR_WIDTH } from './SenderAvatar';

/** Stands for a post that is on its way. */
export const LoadingChatCard = () => (
  <View style={cardStyles.row}>
    <Hexagon.Shape width={AVATAR_WIDTH} cornerRadius={6} />
    <View style={[cardStyles.column, styles.bars]}>
      <View style={[styles.bar, { height: Theme.spacing(1.5), width: '40%' }]} />
      <View style={[styles.bar, { height: Theme.spacing(3.5) }]} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  bars: { gap: Theme.spacing(0.5) },
  bar: { borderRadius: Theme.spacing(0.75), backgroundColor: Theme.palette.color.lightBrown, opacity: 0.125 },
});
