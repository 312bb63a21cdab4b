import type { ReactNode } from 'react';

import { BaseButton, Icons, Text } from '../../../../components';
import { EActionSheetIds } from '../../../../constants';
import { EventDetailsSheetManager, FYIDetailsSheetManager, useFYIGuard } from '../../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../../store';
import { select } from '../../../../store/selectors';
import { Theme } from '../../../../theme';
import { GroupChatIcon } from '../../ChatIcons';
import { getEvent, getFyi } from '../settingsRules';
import { HeaderFrame, type HeaderProps } from './HeaderFrame';
import { iconWidths, sharedStyles } from './sharedStyles';

const { darkCream, lightOrange } = Theme.palette.color;

type Props = HeaderProps & { title?: string | null; onPress: () => void; children: ReactNode };

/** The sign of a get-together or an FYI, and its title, which opens the details. */
const ToolHeader = ({ groupChatId, title, onPress, children }: Props) => (
  <HeaderFrame groupChatId={groupChatId}>
    <GroupChatIcon groupChatId={groupChatId} width={iconWidths.sign} borderColor={darkCream} />
    {!!title && (
      <BaseButton.TouchableOpacity onPress={onPress} style={sharedStyles.topicRow}>
        <Text ownDirection numberOfLines={1} style={[sharedStyles.topic, { color: lightOrange }]}>
          {title}
        </Text>
        <Icons.WideCaret stroke={lightOrange} />
      </BaseButton.TouchableOpacity>
    )}
    {children}
  </HeaderFrame>
);

export const EventHeader = ({ groupChatId }: HeaderProps) => {
  const chat = useParameterizedSelector(select.groupChats.byId, groupChatId);
  const event = chat && getEvent(chat);

  const showDetails = () => {
    if (!event) return;
    EventDetailsSheetManager.show(EActionSheetIds.EVENT_DETAILS_CHAT_SETTINGS, {
      eventId: event.id,
      hideChatEntryPoint: true,
    });
  };

  return (
    <ToolHeader groupChatId={groupChatId} title={event?.description} onPress={showDetails}>
      <Text
        style={sharedStyles.subtitle}
      >{`${(event?.visibilitySelections?.length ?? 0) + 1} families`}</Text>
    </ToolHeader>
  );
};

export const FyiHeader = ({ groupChatId }: HeaderProps) => {
  const chat = useParameterizedSelector(select.groupChats.byId, groupChatId);
  const fyi = chat && getFyi(chat);
  const community = fyi?.directory;
  const communityName = useParameterizedSelector(select.selfUser.communityName, community);
  const friendCount = useAppSelector(state =>
    community ? select.friends.byDirectory(state, [community.id]).length : 0,
  );
  useFYIGuard(chat?.parentTool ?? undefined);

  if (!fyi) return null;

  const showDetails = () =>
    FYIDetailsSheetManager.show(EActionSheetIds.FYI_DETAILS_CHAT_SETTINGS, {
      fyiId: fyi.id,
      hideChatEntryPoint: true,
    });

  return (
    <ToolHeader groupChatId={groupChatId} title={fyi.title} onPress={showDetails}>
      {community && <Text style={sharedStyles.communityName}>{communityName}</Text>}
      <Text style={sharedStyles.subtitle}>{`${friendCount + 1} families`}</Text>
    </ToolHeader>
  );
};
