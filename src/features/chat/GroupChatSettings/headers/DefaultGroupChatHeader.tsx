import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { BaseButton, Icons, Text } from '../../../../components';
import { RouteConstants, Touchable } from '../../../../constants';
import { useAppSelector, useParameterizedSelector } from '../../../../store';
import { getChatMembers, getPhotosAndInitials, type ResolvedChat } from '../../../../store/model';
import { select } from '../../../../store/selectors';
import { Theme } from '../../../../theme';
import { ChatType, DefaultChatSubtype } from '../../../../types';
import { GroupChatIcon } from '../../ChatIcons';
import { getMemberIds } from '../participants';
import { mayChangeChat } from '../settingsRules';
import { HeaderFrame, type HeaderProps } from './HeaderFrame';
import { iconWidths, sharedStyles } from './sharedStyles';

const { darkCream, lightOrange } = Theme.palette.color;

/** A chat that a family has begun shows its members, a community's own one sign. */
const isFreeform = ({ defaultChatSubtype }: ResolvedChat) =>
  !defaultChatSubtype || defaultChatSubtype === DefaultChatSubtype.FREEFORM;

export const DefaultGroupChatHeader = ({ groupChatId, directoryId }: HeaderProps) => {
  const navigation = useNavigation();
  const selfId = useAppSelector(select.selfUser.id);
  const chat = useParameterizedSelector(select.groupChats.byId, groupChatId);
  const community = useParameterizedSelector(select.selfUser.communityName, chat?.directory);
  if (!chat) return null;

  const editTopic = () =>
    navigation.navigate(RouteConstants.private.GROUP_CHAT_EDIT_TOPIC, { chatId: groupChatId, directoryId });

  return (
    <HeaderFrame groupChatId={groupChatId}>
      <GroupChatIcon
        groupChatId={groupChatId}
        avatarGroupData={getPhotosAndInitials(getChatMembers(chat))}
        width={isFreeform(chat) ? iconWidths.faces : iconWidths.sign}
        borderColor={darkCream}
      />
      <View style={sharedStyles.topicRow}>
        {chat.type === ChatType.DEFAULT && !!chat.topic && (
          <Text ownDirection accessibilityRole="header" numberOfLines={1} style={sharedStyles.topic}>
            {chat.topic}
          </Text>
        )}
        {mayChangeChat(chat, selfId) && (
          <BaseButton.TouchableOpacity
            accessibilityLabel="Rename chat"
            hitSlop={Touchable.hitSlop}
            onPress={editTopic}
          >
            <Icons.EditPen size={20} color={lightOrange} />
          </BaseButton.TouchableOpacity>
        )}
      </View>
      <Text style={sharedStyles.subtitle}>{`${getMemberIds(chat, selfId).length} families`}</Text>
      {!!community && <Text style={sharedStyles.communityName}>{community}</Text>}
    </HeaderFrame>
  );
};
