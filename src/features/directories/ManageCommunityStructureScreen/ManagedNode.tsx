import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { BaseButton, IconNode, Icons, Text } from '../../../components';
import { ECommunitySheetMode, RouteConstants } from '../../../constants';
import type { PrivateRouteParams } from '../../../routing';
import { isStaffOrAdminType, type Community } from '../../../store/model';
import { Theme } from '../../../theme';
import { isOutOfReach } from '../structure/Tree';

const { COMMUNITY_DETAILS } = RouteConstants.private;
const { ADD_MACRO, ADD_TERMINAL, EDIT_MACRO, EDIT_ROOT, EDIT_TERMINAL } = ECommunitySheetMode;

const detailsOf = (node: Community): PrivateRouteParams[typeof COMMUNITY_DETAILS] => {
  const { id, parent, type, isMacroDir } = node;
  if (!parent) return { mode: EDIT_ROOT, directoryId: Number(id), reservedCommunityNames: [] };

  const reservedCommunityNames = parent.children.filter(other => other !== node).map(({ name }) => name);

  return node.isExisting()
    ? { mode: isMacroDir ? EDIT_MACRO : EDIT_TERMINAL, directoryId: Number(id), reservedCommunityNames }
    : {
        mode: isMacroDir ? ADD_MACRO : ADD_TERMINAL,
        parentDir: Number(parent.id),
        type,
        reservedCommunityNames,
      };
};

/** A stored tree is built anew on every change, so here a node is enough to draw from. */
export const ManagedNode = ({ node, isJoined }: { node: Community; isJoined: boolean }) => {
  const navigation = useNavigation();
  const openDetails = () => navigation.navigate(COMMUNITY_DETAILS, detailsOf(node));

  if (!node.isExisting()) {
    const prompt = node.isMacro() ? 'Add grouping' : 'Add community';

    return (
      <BaseButton.TouchableOpacity
        accessibilityLabel={node.parent?.name ? `${prompt} in ${node.parent.name}` : prompt}
        disabled={isOutOfReach(node)}
        onPress={openDetails}
        style={styles.fill}
      >
        <Text variant="defaultEmphasized" color="lightOrange">
          {prompt}
        </Text>
      </BaseButton.TouchableOpacity>
    );
  }

  return (
    <>
      <View style={styles.fill}>
        <Text variant={node.isRoot() ? 'defaultBold' : 'default'} numberOfLines={1} style={styles.name}>
          {node.name}
        </Text>
        {/* Apart from the name, so that a long one does not cut it off. */}
        {isJoined && node.isTerminal() && <Text variant="default">*</Text>}
      </View>
      {(node.isRoot() || !isStaffOrAdminType(node.type)) && (
        <IconNode.Touchable
          icon={Icons.Settings}
          width={28}
          color={Theme.palette.color.darkBrown}
          accessibilityLabel={`Settings of ${node.name}`}
          onPress={openDetails}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1, flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  name: { flexShrink: 1 },
});
