/*
 * Lays out a chat icon beside the title and, if there is a last post, a line about that post.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { Icons } from '../Icons';
import { Text } from '../Text';
import { LastPostLine, type LastPost } from './LastPostLine';

type Props = {
  title: string;
  /**
   * When absent, the title may run to two lines and so use the room that the post's line would
   * take.
   */
  lastPost?: LastPost;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ViewStyle>;
};

/** What a card tells of its chat. */
export const ChatSummary = ({ title, lastPost, style, iconStyle }: Props) => (
  <View style={[styles.row, style]}>
    <View style={[styles.icon, iconStyle]}>
      <Icons.MessageCircle size={22} />
    </View>
    <View style={styles.texts}>
      <Text variant="smallEmphasized" numberOfLines={lastPost ? 1 : 2} text={title} />
      {lastPost && <LastPostLine {...lastPost} color="lightBrown" />}
    </View>
  </View>
);

/**
 * The flex on texts gives them the width left by the icon, so long titles are cut off inside the
 * card.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1) },
  icon: { width: 36, alignItems: 'center' },
  texts: { flex: 1 },
});
