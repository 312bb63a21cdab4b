import { memo } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '../../store';
import { EPendingActionName } from '../../store/actions';
import type { ResolvedEmojiReaction } from '../../store/model';
import { select } from '../../store/selectors';
import { Theme } from '../../theme';
import { toggled } from '../../utils';
import { BaseButton } from '../BaseButton';
import { Text } from '../Text';
import { useContextMenu } from './InternalContext';
import { reactToPost } from './reactToPost';

const emojis = ['👍', '❤️', '😂', '😮', '😢', '🙏'];

type Props = { reactions?: readonly ResolvedEmojiReaction[]; groupChatId: number; postId: number };

/** Lets the family answer a held post with an emoji, or take its answer back. */
export const ContextMenuReactionsSurface = memo(function ContextMenuReactionsSurface({
  reactions = [],
  groupChatId,
  postId,
}: Props) {
  const dispatch = useAppDispatch();
  const selfId = useAppSelector(select.selfUser.id);
  const pendingRequests = useAppSelector(select.appState.pendingRequests);
  const menu = useContextMenu();
  const ownReaction = reactions.find(({ fromUser }) => fromUser?.id === selfId);
  const isPending = [EPendingActionName.SET_POST_REACTION, EPendingActionName.REMOVE_POST_REACTION].some(
    name => pendingRequests.includes(`${name}-${postId}`),
  );

  const react = (emoji: string) => {
    menu?.close();

    return dispatch(reactToPost(groupChatId, postId, emoji, ownReaction));
  };

  return (
    <View style={styles.bar}>
      {emojis.map(emoji => (
        <BaseButton.TouchableOpacity
          key={emoji}
          accessibilityLabel={emoji}
          {...toggled(emoji === ownReaction?.text)}
          disabled={isPending}
          onPress={() => react(emoji)}
          style={[styles.button, emoji === ownReaction?.text && styles.own]}
        >
          <Text weight="Bold" style={styles.emoji}>
            {emoji}
          </Text>
        </BaseButton.TouchableOpacity>
      ))}
    </View>
  );
});

const pill = { borderRadius: Theme.spacing(10) };

const styles = StyleSheet.create({
  bar: {
    ...pill,
    flexDirection: 'row',
    padding: Theme.spacing(0.4),
    marginBottom: Theme.spacing(0.8),
    backgroundColor: Theme.palette.color.white,
  },
  button: { ...pill, flex: 1, alignItems: 'center', paddingVertical: Theme.spacing(0.7) },
  own: { backgroundColor: Theme.palette.color.darkCream },
  emoji: { fontSize: 16, lineHeight: Platform.OS === 'ios' ? 24 : 20, color: Theme.palette.color.black },
});
