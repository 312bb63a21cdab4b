import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icons, Text } from '../../../components';
import type { Community } from '../../../store/model';
import { Theme } from '../../../theme';

const { darkCamel, lightOrange } = Theme.palette.color;
const ICON = Theme.spacing(2.5);
const LINE = 1.5;

/** For each level below the root down to the node's own: whether that line goes on to a later sibling. */
const linesOf = (node: Community, later: Community[]): boolean[] =>
  node.parent ? [...linesOf(node.parent, later), later.some(({ parent }) => parent === node.parent)] : [];

const NodeIcon = ({ node }: { node: Community }) => {
  if (node.isRoot()) return <Icons.Circle size={ICON} stroke={lightOrange} strokeWidth={2.5} />;

  return node.isMacro() ? <View style={styles.rectangle} /> : <Icons.Triangle size={ICON - 4} />;
};

/** A slot under a grouping that has no name yet. */
export const isOutOfReach = (node: Community) => !node.isRoot() && !node.parent?.name;

type Props = {
  /** Parents before their children. */
  nodes: Community[];
  /** What stands after the node's icon. Nodes change in place, so a row is told what it shows, not its node. */
  renderNode: (node: Community) => ReactNode;
};

export const Tree = ({ nodes, renderNode }: Props) => (
  <View>
    {nodes.map((node, index) => (
      <View key={`${node.id}-${nodes[0]?.id}`} style={styles.row}>
        {linesOf(node, nodes.slice(index + 1)).map((goesOn, level, all) => (
          <View key={level} style={styles.level}>
            {goesOn && <View style={styles.line} />}
            {level === all.length - 1 && <View style={styles.elbow} />}
          </View>
        ))}
        <View style={[styles.node, isOutOfReach(node) && styles.outOfReach]}>
          <View style={styles.icon}>
            <NodeIcon node={node} />
          </View>
          {renderNode(node)}
        </View>
      </View>
    ))}
  </View>
);

export const NodeName = ({ text, isBold }: { text?: string; isBold?: boolean }) => (
  <Text variant={isBold ? 'defaultBold' : 'default'} numberOfLines={1} style={styles.name}>
    {text}
  </Text>
);

const underIcon = { position: 'absolute', top: 0, left: (ICON - LINE) / 2, borderColor: darkCamel } as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 48 },
  level: { width: Theme.spacing(4.75) },
  line: { ...underIcon, bottom: 0, borderLeftWidth: LINE },
  elbow: {
    ...underIcon,
    right: Theme.spacing(0.5),
    height: '50%',
    borderLeftWidth: LINE,
    borderBottomWidth: LINE,
    borderBottomLeftRadius: 8,
  },
  node: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1) },
  outOfReach: { opacity: 0.5 },
  icon: { width: ICON, alignItems: 'center' },
  rectangle: { width: ICON - 2, height: ICON - 6, borderWidth: 2, borderRadius: 3, borderColor: lightOrange },
  name: { flex: 1 },
});
