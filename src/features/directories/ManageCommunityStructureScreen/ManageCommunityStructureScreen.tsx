import { Text } from '../../../components';
import { EDirectoryType, RouteConstants } from '../../../constants';
import { useCloseScreens, useGuard, useRouteParams } from '../../../routing';
import { useAppSelector } from '../../../store';
import { getCommunityStructureForRoot } from '../../../store/model';
import { select } from '../../../store/selectors';
import { getComplexStructureNote, SetUpLayout, SupportNote } from '../../onboarding';
import { Tree } from '../structure/Tree';
import { ManagedNode } from './ManagedNode';

/** An administrator's view of the whole school or club, and the way into every change of it. */
export const ManageCommunityStructureScreen = () => {
  const { rootId } = useRouteParams(RouteConstants.private.MANAGE_COMMUNITY_STRUCTURE);
  const close = useCloseScreens();
  const map = useAppSelector(select.selfUser.directoryMap);
  const root = map[rootId];
  useGuard(root);
  if (!root) return null;

  return (
    <SetUpLayout
      title={`Manage ${root.directoryType === EDirectoryType.TEAM ? 'club' : 'school'} structure`}
      hideBackButton
      onClose={() => close()}
      aboveButton={<SupportNote text={getComplexStructureNote(root.directoryType)} />}
    >
      <Tree
        nodes={getCommunityStructureForRoot(root, map).traverse()}
        renderNode={node => <ManagedNode node={node} isJoined={!map[Number(node.id)]?.notPartOf} />}
      />
      <Text variant="smallMedium" color="lightBrown">
        * communities you are part of
      </Text>
    </SetUpLayout>
  );
};
