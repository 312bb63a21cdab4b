import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { CARD_NAME_LENGTH, ChatSummary, useLastPost, usePostCount } from '../../../components';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { CommunityFyi } from '../../../types';
import { TextUtil } from '../../../utils';
import { useDupeFyisActiveChatsCount } from '../useFeed';

type Props = { fyiId: number; style?: StyleProp<ViewStyle> };

/** The footer of an FYI for one community. */
export const TerminalFYICardChatSection = ({ fyiId, style }: Props) => {
  const chatId = useAppSelector(state => select.communityFyis.byId(state, fyiId)?.toolChat);
  const postCount = usePostCount(chatId);
  const lastPost = useLastPost(chatId, CARD_NAME_LENGTH);
  if (!postCount || !lastPost) return null;

  return (
    <ChatSummary
      title={TextUtil.count(postCount, 'comment')}
      lastPost={lastPost}
      style={[styles.footer, style]}
    />
  );
};

type MacroProps = Props & Pick<CommunityFyi, 'dedupeKey'>;

/** The footer of an FYI for a grouping, which each community talks about by itself. */
export const MacroFYICardChatSection = ({ dedupeKey, fyiId, style }: MacroProps) => {
  const { activeChatsCount, lastActiveChat, lastMessage } = useDupeFyisActiveChatsCount(dedupeKey, fyiId);
  const community = useParameterizedSelector(
    select.selfUser.communityName,
    lastActiveChat?.inferredDirectories[0],
  );
  if (!lastActiveChat || !lastMessage) return null;

  return (
    <ChatSummary
      title={TextUtil.count(activeChatsCount, 'active chat')}
      lastPost={{ name: TextUtil.upperFirst(community), sentAt: lastMessage.sentAt }}
      style={[styles.footer, style]}
    />
  );
};

const styles = StyleSheet.create({
  footer: { minHeight: 43.2, borderTopWidth: 1, borderTopColor: Theme.palette.color.lightCamel },
});
