import { CommonActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { Icons, type HeaderProps } from '../../../components';
import { EDirectoryType, RouteConstants } from '../../../constants';
import { useGuard, useRouteParams } from '../../../routing';
import { useAppSelector } from '../../../store';
import { getRootDirectory, isAdminInRoot } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { DirectoryInfoTab, type TabName } from './DirectoryInfoTab';
import { MemberSummary } from './MemberSummary';
import { ProfileLayout } from './ProfileLayout';
import { TabButtons } from './TabButtons';

export const DirectoryProfileScreen = () => {
  const navigation = useNavigation();
  const { directoryId, defaultSelectedDirectoryId } = useRouteParams(
    RouteConstants.private.DIRECTORY_PROFILE,
  );
  const map = useAppSelector(select.selfUser.directoryMap);
  const { directories, familyMembers } = useAppSelector(select.selfUser.data);
  // Kept, since the community that led here may be deleted while its school stays.
  const [rootId] = useState(() => getRootDirectory(directoryId, map));
  const [tab, setTab] = useState<TabName>('Info');
  const root = map[rootId];
  useGuard(root);

  if (!root) return null;

  // The selection lives in the route, where the pill and a form that has saved both write it.
  const selectedId = map[defaultSelectedDirectoryId ?? rootId]?.id ?? rootId;
  const selectDirectory = (id: number) =>
    navigation.dispatch(CommonActions.setParams({ defaultSelectedDirectoryId: id }));

  const settings: HeaderProps = {
    leftIcon: Icons.Settings,
    leftIconColor: Theme.palette.color.darkBrown,
    leftLabel: 'Community settings',
    leftOnPress: () => navigation.navigate(RouteConstants.private.MANAGE_COMMUNITY_STRUCTURE, { rootId }),
  };
  const Tab = DirectoryInfoTab[tab];

  return (
    <ProfileLayout
      header={{
        title: `${root.directoryType === EDirectoryType.TEAM ? 'Club' : 'School'} profile`,
        ...(isAdminInRoot(directories, familyMembers, rootId) && settings),
      }}
    >
      <MemberSummary root={root} />
      <TabButtons selected={tab} onSelect={setTab} />
      <Tab
        rootDirectoryId={rootId}
        selectedDirectoryId={selectedId}
        setSelectedDirectoryId={selectDirectory}
      />
    </ProfileLayout>
  );
};
