import { View, type StyleProp, type ViewStyle } from 'react-native';

import { AvatarGroup, Icons } from '../../../components';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import type { GroupChatPreview, ResolvedChat } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { ChatType, DefaultChatSubtype } from '../../../types';
import { ChatIcon } from './ChatIcon';

const { lightBuff } = Theme.palette.color;
const OVERLAP = Theme.spacing(-4);

type IconOptions = Pick<Parameters<typeof ChatIcon>[0], 'multiAvatar' | 'icon'>;

const subtypeIcons: Partial<Record<DefaultChatSubtype, IconOptions>> = {
  [DefaultChatSubtype.NEWSLETTER_FYI]: { icon: 'Checklist' },
  [DefaultChatSubtype.NEWSLETTER_SUMMARY]: { icon: 'DateEntry' },
  [DefaultChatSubtype.OPT_OUT_COMMUNITY_CHAT]: {},
};

/** Absent for a chat that shows its members. */
const getIcon = (chat: ResolvedChat, staffId: number | undefined): IconOptions | undefined => {
  switch (chat.type) {
    case ChatType.GCDM:
      return staffId && chat.memberships.some(({ user }) => user?.id === staffId) ? {} : undefined;
    case ChatType.FYI:
      return { multiAvatar: true, icon: 'WhiteFYI' };
    case ChatType.EVENT:
      return { multiAvatar: true, icon: 'WhiteEvent' };
    case ChatType.DEFAULT:
      return (
        (chat.defaultChatSubtype && subtypeIcons[chat.defaultChatSubtype]) ||
        (chat.isExplicitEveryoneChat ? { multiAvatar: true } : undefined)
      );
    default:
      return undefined;
  }
};

type Props = {
  groupChatId?: number;
  /** The members, or the one sign that stands for them. */
  avatarGroupData?: GroupChatPreview['avatars'];
  /** Of one hexagon. */
  width: number;
  borderColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The picture of a chat, wherever one is shown. */
export const GroupChatIcon = ({
  groupChatId,
  avatarGroupData = [],
  width,
  borderColor,
  containerStyle,
}: Props) => {
  const chat = useParameterizedSelector(select.groupChats.byId, groupChatId);
  const staffId = useAppSelector(select.appState.adminPostPindleUserId);
  const icon = chat && getIcon(chat, staffId);

  return (
    <View style={containerStyle}>
      {icon ? (
        <ChatIcon {...icon} gap={OVERLAP} width={width} borderColor={borderColor} />
      ) : (
        <AvatarGroup
          photoOrInitials={avatarGroupData.map(entry =>
            'icon' in entry ? { ...entry, icon: Icons[entry.icon] } : entry,
          )}
          width={width}
          borderWidth={Theme.spacing(0.33)}
          maxShownAvatars={3}
          gap={avatarGroupData.length < 3 ? Theme.spacing(-3) : OVERLAP}
          borderVisible={avatarGroupData.length > 1}
          borderColor={borderColor ?? lightBuff}
          useAvatarInLastPosition
        />
      )}
    </View>
  );
};
