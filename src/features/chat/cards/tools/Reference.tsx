import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { BaseButton, TextLine } from '../../../../components';
import { RouteConstants } from '../../../../constants';
import { navigation as openScreen, type ScreenNavigation } from '../../../../routing';
import { useAppDispatch, useAppSelector, useParameterizedSelector } from '../../../../store';
import type { GroupChatReferenceItem, ResolvedAvailability } from '../../../../store/model';
import { select } from '../../../../store/selectors';
import { Theme } from '../../../../theme';
import { ChatType } from '../../../../types';
import { TextUtil } from '../../../../utils';
import { getReferenceText } from './referenceText';

const routes = RouteConstants.private;

/** The screen of each kind of chat that a tool can be made from, and the parameter that takes the id. */
const sources: Partial<Record<ChatType, { route: string; param: string }>> = {
  [ChatType.DEFAULT]: { route: routes.GROUP_CHAT_MESSAGES, param: 'chatId' },
  [ChatType.CARE_ASK]: { route: routes.CARE_ASK_MESSAGES, param: 'careAskId' },
  [ChatType.CARE_OFFER]: { route: routes.CARE_OFFER_MESSAGES, param: 'offerId' },
  [ChatType.CARE_SWAP]: { route: routes.CARE_SWAP_MESSAGES, param: 'swapId' },
};

const useCreatorName = (id: number | undefined) =>
  useAppSelector(state =>
    id === select.selfUser.id(state) ? 'You' : select.users.byId(state, id)?.familyName,
  );

const Line = ({ text, onPress }: { text: string; onPress?: () => void }) => {
  const words = (
    <TextLine.Html text={text} selectable={false} baseStyle={styles.text} containerTextStyle={styles.text} />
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
  const { groupChat, toolCreatorId, parentId, createdToolType } = data.extraData;
  const navigation = useNavigation<ScreenNavigation>();
  const chat = useParameterizedSelector(select.groupChats.byId, groupChat);
  const who = useCreatorName(toolCreatorId);
  if (!chat || !who) return null;

  const source = sources[chat.type];
  const id = chat.type === ChatType.DEFAULT ? chat.id : (parentId ?? chat.parentTool);

  return (
    <Line
      text={getReferenceText(who, createdToolType, chat)}
      onPress={source && id ? () => navigation.push(source.route, { [source.param]: id }) : undefined}
    />
  );
};

const EventReference = ({ data }: { data: { extraData: { availability: ResolvedAvailability } } }) => {
  const { id, user } = data.extraData.availability;
  const dispatch = useAppDispatch();
  const navigation = useNavigation<ScreenNavigation>();
  const who = useCreatorName(user);

  return who ? (
    <Line
      text={`${TextUtil.escapeMarkup(who)} created an event from this group chat`}
      onPress={() => openScreen.pushEventDetails(dispatch, navigation, id)}
    />
  ) : null;
};

/** The lines that lead from a tool to the chat it was made in, and the other way. */
export const Reference = { GroupChat: GroupChatReference, Event: EventReference };

const styles = StyleSheet.create({
  line: { alignSelf: 'center', width: '85%', paddingVertical: Theme.spacing(1) },
  text: { ...Theme.typography.smallMedium, color: Theme.palette.color.lightBrown, textAlign: 'center' },
});
