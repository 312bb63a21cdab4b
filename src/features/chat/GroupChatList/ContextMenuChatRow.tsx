import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Theme } from '../../../theme';
import { ChatRow } from './ChatRow';

/** The held row, as it stands above its menu. */
export const ContextMenuChatRow = ({ id }: { id: number }) => {
  const { width } = useWindowDimensions();

  return (
    <View style={[styles.card, { width: width - Theme.spacing(5.625) }]}>
      <ChatRow id={id} />
    </View>
  );
};

const styles = StyleSheet.create({
  card: { borderRadius: 16, backgroundColor: Theme.palette.color.white, overflow: 'hidden' },
});
