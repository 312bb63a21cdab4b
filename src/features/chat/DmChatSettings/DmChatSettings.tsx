import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { BaseButton, SheetScreen, Text, type HalfSheetHandle } from '../../../components';
import { RouteConstants } from '../../../constants';
import { pushFriendProfile, useRouteParams } from '../../../routing';
import { useAppSelector, useFamily, useParameterizedSelector } from '../../../store';
import { getPhotosAndInitials, isAdmin } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { GroupChatIcon } from '../ChatIcons';
import { ChatSheetHeader } from '../ChatSheetHeader';
import { iconWidths, sharedStyles } from '../GroupChatSettings/headers/sharedStyles';
import { MuteAction } from '../Mute';
import { TandrelStaffInfoSheet } from '../TandrelStaffInfoSheet';

export const DmChatSettings = () => {
  const { otherUser } = useRouteParams(RouteConstants.private.DIRECT_MESSAGE_CHAT_SETTINGS);
  const { user, name, isFriend } = useFamily(otherUser);
  const chat = useParameterizedSelector(select.groupChats.dmByOtherUserId, otherUser);
  const isPersona = Number(useAppSelector(select.appState.adminPostPindleUserId)) === otherUser;
  const isStaff = isAdmin(otherUser);
  const staffSheet = useRef<HalfSheetHandle>(null);

  return (
    <SheetScreen header={<ChatSheetHeader title="DM Settings" />}>
      <ScrollView contentContainerStyle={[sharedStyles.titleBlock, styles.body]}>
        <BaseButton.TouchableOpacity
          accessibilityLabel={`Profile of ${name}`}
          disabled={!isStaff && !isFriend}
          onPress={() => (isStaff ? staffSheet.current?.show() : pushFriendProfile(otherUser))}
        >
          <GroupChatIcon
            groupChatId={chat?.id}
            avatarGroupData={getPhotosAndInitials(user ? [user] : [])}
            width={isPersona ? iconWidths.sign : iconWidths.faces}
          />
        </BaseButton.TouchableOpacity>
        <Text numberOfLines={1} style={sharedStyles.topic}>
          {name}
        </Text>
        {chat && <MuteAction chatId={chat.id} />}
      </ScrollView>
      <TandrelStaffInfoSheet ref={staffSheet} staffId={otherUser} hideDmButton />
    </SheetScreen>
  );
};

const styles = StyleSheet.create({ body: { paddingHorizontal: Theme.spacing(2.5) } });
