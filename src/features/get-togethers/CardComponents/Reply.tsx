import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Button, CARD_NAME_LENGTH, ChatSummary, EPrimaryButtonType, useLastPost } from '../../../components';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { KnownUser } from '../../../types';
import { TextUtil } from '../../../utils';
import { useEventChatEntry } from '../useEventChatEntry';

type Props = {
  creator?: KnownUser;
  /** The get-together's id. */
  toolId: number;
  toolChatId?: number | null;
  toolPostCount: number;
  containerStyle?: StyleProp<ViewStyle>;
  messageCardIconStyle?: StyleProp<ViewStyle>;
};

const reach = { top: 8, bottom: 8, left: 8, right: 8 };

export const Reply = ({
  creator,
  toolId,
  toolChatId,
  toolPostCount,
  containerStyle,
  messageCardIconStyle,
}: Props) => {
  const isCreator = useAppSelector(select.selfUser.id) === creator?.id;
  const lastPost = useLastPost(toolChatId, CARD_NAME_LENGTH);
  const { owesAnswer, openChat } = useEventChatEntry(toolId);
  const summary =
    toolPostCount > 0
      ? { title: TextUtil.count(toolPostCount, 'comment'), lastPost }
      : { title: `${isCreator ? 'You' : (creator?.familyName ?? 'Somebody')} created an event` };

  return (
    <View style={[styles.row, containerStyle]}>
      <ChatSummary {...summary} style={styles.summary} iconStyle={messageCardIconStyle} />
      <Button.Primary
        type={EPrimaryButtonType.FLAT}
        label={owesAnswer ? 'RSVP' : 'Reply'}
        hitSlop={reach}
        onPress={openChat}
        style={styles.button}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1) },
  summary: { flex: 1 },
  button: { paddingVertical: Theme.spacing(1), paddingHorizontal: Theme.spacing(2) },
});
