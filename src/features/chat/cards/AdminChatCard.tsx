import { StyleSheet, View } from 'react-native';

import {
  Avatar,
  BaseButton,
  ContextMenuItem,
  ContextMenuReactionsSurface,
  Text,
  TextLine,
  useOpenOverlay,
} from '../../../components';
import { useAppDispatch } from '../../../store';
import type { TextItem } from '../../../store/model';
import { Theme } from '../../../theme';
import { smallHexagonCroppedImage } from '../../../utils';
import { StaffInfoOverlay } from '../TandrelStaffInfoSheet';
import { cardStyles } from './cardStyles';
import { DefaultChatCardMessage } from './DefaultChatCardMessage';
import { getTextEntries, getTextParams, getTranslationEntries } from './postMenu';
import { PostReactions } from './PostReactions';
import { AVATAR_WIDTH } from './SenderAvatar';
import { SentTime } from './SentTime';

type Props = { data: TextItem };

/** A text post by the people behind the app, or by their assistant. */
export const AdminChatCard = ({ data }: Props) => {
  const { id, chatId = 0, sender, photoUrl, sentAt, text, emojiReactions = [], extraData } = data;
  const postId = Number(id);
  const dispatch = useAppDispatch();
  const openOverlay = useOpenOverlay();
  const introduceSender = () =>
    openOverlay(StaffInfoOverlay, { staffId: sender?.id, hideDmButton: extraData.isDmPost });

  return (
    <View style={cardStyles.staffFrame}>
      <BaseButton.TouchableOpacity
        accessibilityLabel={`About ${sender?.familyName ?? 'the sender'}`}
        onPress={introduceSender}
        style={styles.avatar}
      >
        <Avatar width={AVATAR_WIDTH} photo={smallHexagonCroppedImage(photoUrl)} />
      </BaseButton.TouchableOpacity>
      <View style={cardStyles.column}>
        <ContextMenuItem
          author={sender?.familyName}
          items={[...getTextEntries(dispatch), ...getTranslationEntries(dispatch, data)]}
          actionParams={getTextParams(text)}
          blurredViewComponent={
            <>
              <ContextMenuReactionsSurface reactions={emojiReactions} groupChatId={chatId} postId={postId} />
              <DefaultChatCardMessage data={data} truncateMessage />
            </>
          }
        >
          <View style={cardStyles.header}>
            <BaseButton.TouchableOpacity onPress={introduceSender} style={styles.name}>
              <Text variant="smallBold" color="lightOrange" numberOfLines={1}>
                {sender?.familyName}
              </Text>
            </BaseButton.TouchableOpacity>
            <SentTime sentAt={sentAt} />
          </View>
          {!!text && (
            <TextLine.Html
              text={text}
              baseStyle={Theme.typography.default}
              selectable={false}
              ownDirection
              linkTextEnabled
            />
          )}
        </ContextMenuItem>
        <PostReactions reactions={emojiReactions} groupChatId={chatId} postId={postId} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  avatar: { alignSelf: 'flex-start' },
  name: { flexShrink: 1 },
});
