import { Text } from '../../../../components';
import { EActionSheetIds } from '../../../../constants';
import { EventDetailsSheetManager } from '../../../../routing';
import { useParameterizedSelector } from '../../../../store';
import { select } from '../../../../store/selectors';
import { getEvent } from '../settingsRules';
import { HeaderFrame, type HeaderProps } from './HeaderFrame';
import { sharedStyles } from './sharedStyles';
import { ToolTitle } from './ToolTitle';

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
    <HeaderFrame groupChatId={groupChatId}>
      <ToolTitle groupChatId={groupChatId} title={event?.description} onPress={showDetails} />
      <Text
        style={sharedStyles.subtitle}
      >{`${(event?.visibilitySelections?.length ?? 0) + 1} families`}</Text>
    </HeaderFrame>
  );
};
