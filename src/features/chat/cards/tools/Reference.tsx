import { StyleSheet, View } from 'react-native';

import { BaseButton, TextLine } from '../../../../components';
import { chatScreen, openChat, screenOfChat } from '../../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../../store';
import type { GroupChatReferenceItem, ResolvedAvailability } from '../../../../store/model';
import { select } from '../../../../store/selectors';
import { Theme } from '../../../../theme';
import { ChatType } from '../../../../types';
import { TextUtil } from '../../../../utils';
import { cardStyles } from '../cardStyles';
import { getReferenceText } from './referenceText';

const useCreatorName = (id: number | undefined) =>
  useAppSelector(state =>
    id === select.selfUser.id(state) ? 'You' : select.users.byId(state, id)?.familyName,
  );

const Line = ({ text, onPress }: { text: string; onPress?: () => void }) => {
  const words = (
    <TextLine.Html
      text={text}
      selectable={false}
      baseStyle={cardStyles.lineText}
      containerTextStyle={cardStyles.lineText}
    />
  );

  return onPress ? (
    <BaseButton.TouchableOpacity onPress={onPress} style={styles.line}>
      {words}
    </BaseButton.TouchableOpacity>
  ) : (
    <View style={styles.line}>{words}</View>
  );
};

const GroupChatReference = ({ data }: { data: GroupChatReferenceItem }) => {
  const { groupChat, toolCreatorId, createdToolType } = data.extraData;
  const chat = useParameterizedSelector(select.groupChats.byId, groupChat);
  const who = useCreatorName(toolCreatorId);
  const selfId = useAppSelector(select.selfUser.id);
  if (!chat || !who) return null;

  const screen = screenOfChat(chat, selfId);

  return (
    <Line text={getReferenceText(who, createdToolType, chat)} onPress={screen && (() => openChat(screen))} />
  );
};

const EventReference = ({ data }: { data: { extraData: { availability: ResolvedAvailability } } }) => {
  const { id, user } = data.extraData.availability;
  const who = useCreatorName(user);

  return who ? (
    <Line
      text={`${TextUtil.escapeMarkup(who)} created an event from this group chat`}
      onPress={() => openChat(chatScreen[ChatType.EVENT](id))}
    />
  ) : null;
};

/** The lines that lead from a tool to the chat it was made in, and the other way. */
export const Reference = { GroupChat: GroupChatReference, Event: EventReference };

const styles = StyleSheet.create({
  line: { alignSelf: 'center', width: '85%', paddingVertical: Theme.spacing(1) },
});
