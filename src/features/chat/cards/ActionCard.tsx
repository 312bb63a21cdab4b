import { StyleSheet, View } from 'react-native';

import { TextLine } from '../../../components';
import { useParameterizedSelector } from '../../../store';
import type { ActionItem } from '../../../store/model';
import { select } from '../../../store/selectors';
import { ChatType, GroupChatActionType } from '../../../types';
import { getActionText } from './actionText';
import { cardStyles } from './cardStyles';

/** A line that the system writes into a chat. */
export const ActionCard = ({ data }: { data: ActionItem }) => {
  const { actionType, actionUser, actionFamilyMember, relatedUsers, hyperlinksMap } = data.extraData;
  const isCreation = actionType === GroupChatActionType.CREATED;
  const member = useParameterizedSelector(
    select.familyMembers.byIdFromAll,
    isCreation ? actionFamilyMember : undefined,
  );
  const chat = useParameterizedSelector(select.groupChats.normalizedById, data.chatId);
  const isDirectMessage = chat?.type === ChatType.GCDM;

  const others =
    relatedUsers.length > 0 ? relatedUsers.filter(({ id }) => id !== actionUser?.id) : [undefined];

  return others.map(other => {
    const line = getActionText({
      item: data,
      other: other?.familyName,
      memberName: member?.name,
      isDirectMessage,
    });

    return line ? (
      <View
        key={other?.id ?? 'all'}
        style={[
          styles.container,
          isCreation && styles.creation,
          actionType === GroupChatActionType.CARE_SWAP_FULFILLED && styles.careSwap,
        ]}
      >
        <TextLine.Html
          text={line}
          baseStyle={cardStyles.lineText}
          containerTextStyle={cardStyles.lineText}
          linkTextEnabled
          shouldNotClipLink
          hyperlinksMap={hyperlinksMap}
        />
      </View>
    ) : null;
  });
};

const styles = StyleSheet.create({
  container: { alignSelf: 'center', alignItems: 'center', width: '85%', marginBottom: 8 },
  creation: { marginBottom: 19 },
  careSwap: { marginTop: 36 },
});
