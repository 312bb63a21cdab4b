import { useNavigation } from '@react-navigation/native';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Button } from '../../../components';
import { EDirectoryType, RouteConstants } from '../../../constants';
import { useBlurWithKeyboard } from '../../../hooks';
import { useCloseScreens, useRouteParams } from '../../../routing';
import { getNamedNodes, isReadyForSetup, type Community } from '../../../store/model';
import { Theme } from '../../../theme';
import { Note, SetUpLayout, SupportNote } from '../../onboarding';
import { StepIntroduction } from '../structure/StepIntroduction';
import { isOutOfReach, NodeName, Tree } from '../structure/Tree';
import { useFinishWizard, useSetupCommunityStructure } from '../structure/useSetupCommunityStructure';
import { getSelectionTexts } from '../structure/wizardTexts';
import { GradePill, NameField } from './NodeFields';
import { treeOf, useStructureEditor } from './useStructureEditor';

const { NEW_COMMUNITY_SELECTION, NEW_COMMUNITY_STRUCTURE } = RouteConstants.private;

const prompts = {
  [EDirectoryType.PRESCHOOL]: {
    grouping: 'Add group (e.g. Toddler, Threes)',
    community: 'Add class (e.g. Greens)',
  },
  [EDirectoryType.ELEMENTARY]: { grouping: 'Select grade', community: 'Add class' },
  [EDirectoryType.TEAM]: { grouping: 'Add group (e.g. Ballet)', community: 'Add class/team (e.g.  L1)' },
};

const labelOf = ({ name, parent }: Community, prompt: string) => {
  if (name) return `Name of ${name}`;

  return parent?.name ? `${prompt} in ${parent.name}` : prompt;
};

/** The wizard's second step: the tree below a school or club. */
export const CommunityStructureScreen = () => {
  const { name, title, description, note, type, zipcode } = useRouteParams(NEW_COMMUNITY_STRUCTURE);
  const navigation = useNavigation();
  const setUp = useSetupCommunityStructure();
  const finish = useFinishWizard(2, [treeOf(name, type)]);
  const close = useCloseScreens(treeOf(name, type));
  const editor = useStructureEditor(name, type);
  const { structure } = editor;
  const hasGrades = type === EDirectoryType.ELEMENTARY;

  // The name that is being typed would not count, and "Next" stay disabled.
  useBlurWithKeyboard();

  const next = async () => {
    // On a phone the press leaves the field in its editing.
    if (!editor.applyAllTyped() || !isReadyForSetup(structure)) return;
    Keyboard.dismiss();
    const nodes = getNamedNodes(structure);

    if (nodes.filter(node => node.isTerminal()).length === 1) {
      await setUp(nodes, nodes, zipcode, undefined, finish);
    } else {
      navigation.navigate(NEW_COMMUNITY_SELECTION, {
        communityStructureAsArray: nodes,
        zipcode,
        ...getSelectionTexts(type, name),
      });
    }
  };

  const renderNode = (node: Community) => {
    if (!node.parent) return <NodeName text={node.name} isBold />;

    const isGrade = hasGrades && node.isMacro();
    if (isGrade && !node.name) {
      const taken = node.parent.children.flatMap(sibling => sibling.name || []);

      return <GradePill taken={taken} onPick={grade => editor.name(node.id, grade)} />;
    }

    const prompt = prompts[type][node.isMacro() ? 'grouping' : 'community'];

    return (
      <NameField
        name={node.name}
        typed={editor.typed[node.id]}
        prompt={prompt}
        label={labelOf(node, prompt)}
        isEditable={!isGrade && !isOutOfReach(node)}
        onType={text => editor.keepTyped(node.id, text)}
        onEnd={() => editor.applyTyped(node.id)}
        onDelete={() => editor.remove(node)}
      />
    );
  };

  return (
    <SetUpLayout
      title="Create a new community"
      onBack={() => close()}
      aboveButton={<SupportNote text={note} />}
      button={{ disabled: !isReadyForSetup(structure), onPress: next }}
      disableKeyboardAdjust
    >
      <StepIntroduction title={title} description={description} />
      {!hasGrades && (
        <View style={styles.mode}>
          <Button.TwoGroupButton
            leftTitle="Flat"
            rightTitle="Nested"
            value={editor.isFlat}
            onChange={editor.changeMode}
          />
          {editor.isFlat && (
            <Note
              isCentered
              text={`Switch to <b>Nested</b> if ${type === EDirectoryType.TEAM ? 'classes/teams' : 'classes'} need grouping`}
            />
          )}
        </View>
      )}
      <Tree nodes={structure.traverse()} renderNode={renderNode} />
    </SetUpLayout>
  );
};

const styles = StyleSheet.create({ mode: { alignItems: 'center', gap: Theme.spacing(1) } });
