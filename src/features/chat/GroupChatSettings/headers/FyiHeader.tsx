import { Text } from '../../../../components';
import { EActionSheetIds } from '../../../../constants';
import { FYIDetailsSheetManager, useFYIGuard } from '../../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../../store';
import { select } from '../../../../store/selectors';
import { getFyi } from '../settingsRules';
import { HeaderFrame, type HeaderProps } from './HeaderFrame';
import { sharedStyles } from './sharedStyles';
import { ToolTitle } from './ToolTitle';

export const FyiHeader = ({ groupChatId }: HeaderProps) => {
  const chat = useParameterizedSelector(select.groupChats.byId, groupChatId);
  const fyi = chat && getFyi(chat);
  const community = fyi?.directory;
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
    <HeaderFrame groupChatId={groupChatId}>
      <ToolTitle groupChatId={groupChatId} title={fyi.title} onPress={showDetails} />
      {community && <Text style={sharedStyles.communityName}>{community.name}</Text>}
      <Text style={sharedStyles.subtitle}>{`${friendCount + 1} families`}</Text>
    </HeaderFrame>
  );
};
