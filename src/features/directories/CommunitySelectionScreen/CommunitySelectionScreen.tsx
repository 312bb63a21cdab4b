import { StyleSheet } from 'react-native';

import { Radio } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useSketch } from '../../../hooks';
import { useCloseScreens, useRouteParams } from '../../../routing';
import type { Community } from '../../../store/model';
import { Theme } from '../../../theme';
import { sketchesBy } from '../../../utils';
import { Note, SetUpLayout } from '../../onboarding';
import { treeOf } from '../CommunityStructureScreen/useStructureEditor';
import { StepIntroduction } from '../structure/StepIntroduction';
import { NodeName, Tree } from '../structure/Tree';
import { useFinishWizard, useSetupCommunityStructure } from '../structure/useSetupCommunityStructure';

const joinedOf = sketchesBy<[rootName?: string], string[]>();

/** The wizard's last step: which of the new communities the family joins. */
export const CommunitySelectionScreen = () => {
  const {
    communityStructureAsArray: nodes,
    title,
    description,
    note,
    zipcode,
  } = useRouteParams(RouteConstants.private.NEW_COMMUNITY_SELECTION);
  const setUp = useSetupCommunityStructure();
  const [root] = nodes;
  const sketch = joinedOf(root?.name);
  const finish = useFinishWizard(3, [treeOf(root?.name, root?.type), sketch]);
  const close = useCloseScreens(sketch);
  const [chosenIds = [], setChosenIds] = useSketch(sketch);

  const renderNode = (node: Community) =>
    node.isMacro() ? (
      <NodeName text={node.name} isBold={node.isRoot()} />
    ) : (
      <Radio.Base
        accessibilityLabel={`${node.name} in ${node.parent?.name}`}
        text={<NodeName text={node.name} />}
        value={chosenIds.includes(node.id)}
        onChange={isOn =>
          setChosenIds(isOn ? [...chosenIds, node.id] : chosenIds.filter(id => id !== node.id))
        }
        style={styles.choice}
      />
    );

  const chosen = nodes.filter(({ id }) => chosenIds.includes(id));

  return (
    <SetUpLayout
      title="Setup your parent community"
      onBack={() => close()}
      button={{
        label: 'Create community',
        disabled: chosen.length === 0,
        onPress: () => setUp(nodes, chosen, zipcode, undefined, finish),
      }}
    >
      <StepIntroduction title={title} description={description}>
        {!!note && <Note text={note} />}
      </StepIntroduction>
      <Tree nodes={nodes} renderNode={renderNode} />
    </SetUpLayout>
  );
};

const styles = StyleSheet.create({
  choice: {
    flex: 1,
    flexDirection: 'row-reverse',
    alignSelf: 'stretch',
    gap: Theme.spacing(1),
    marginBottom: 0,
  },
});
