import { useNavigation } from '@react-navigation/native';

import { FeedbackButton, IconNode, Icons, TabHeader, TabsPill } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useAppSelector } from '../../../store';
import { isAdminInRoot } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';

/** Where the school has a profile, its administrators go through the grid's header tile instead. */
const SettingsButton = () => {
  const navigation = useNavigation();
  const { directories, familyMembers } = useAppSelector(select.selfUser.data);
  const root = useAppSelector(state =>
    select.selfUser.rootForDirectoryId(state, select.selfUser.selectedDirectory(state).id),
  );

  if (!root || root.directoryProfileEnabled || !isAdminInRoot(directories, familyMembers, root.id))
    return null;

  return (
    <IconNode.Touchable
      icon={Icons.Settings}
      width={28}
      color={Theme.palette.color.darkBrown}
      accessibilityLabel="Community settings"
      onPress={() =>
        navigation.navigate(RouteConstants.private.MANAGE_COMMUNITY_STRUCTURE, { rootId: root.id })
      }
    />
  );
};

export const DirectoryHeader = ({
  setShowFeedbackNux,
}: {
  setShowFeedbackNux: (isShown: boolean) => void;
}) => (
  <TabHeader
    left={<SettingsButton />}
    pill={<TabsPill.Directory />}
    right={<FeedbackButton onPress={() => setShowFeedbackNux(true)} />}
  />
);
