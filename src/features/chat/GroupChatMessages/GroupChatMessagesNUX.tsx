import { StyleSheet, View } from 'react-native';

import { NUXSheet, Text } from '../../../components';
import { Theme } from '../../../theme';

const ideas = [
  ['🛼', 'Float ideas for events or activities'],
  ['💞', 'Share care during school closures'],
  ['📝', 'Share parenting resources'],
  ['🫶', 'Offer and ask for help'],
] as const;

type Props = { isVisible: boolean; onDismiss: () => void };

/** Shows when a family opens its first group chat. */
export const GroupChatMessagesNUX = ({ isVisible, onDismiss }: Props) => (
  <NUXSheet
    isVisible={isVisible}
    title="Ways to use group chat"
    info={
      <View style={styles.ideas}>
        {ideas.map(([emoji, text]) => (
          <View key={text} style={styles.idea}>
            <Text variant="header2">{emoji}</Text>
            <Text variant="default" style={styles.text}>
              {text}
            </Text>
          </View>
        ))}
      </View>
    }
    onDismiss={onDismiss}
    onTabOutside={onDismiss}
  />
);

const styles = StyleSheet.create({
  ideas: { gap: Theme.spacing(1.5) },
  idea: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1.5) },
  text: { flex: 1 },
});
