import { StyleSheet, View } from 'react-native';

import { DocumentIcon } from '../../../components';
import { PREVIEW_HEIGHT } from './EntryCard';

export const DocumentPreview = ({ fileType }: { fileType: string }) => (
  <View style={styles.box}>
    <DocumentIcon extension={fileType} />
  </View>
);

const styles = StyleSheet.create({
  box: { height: PREVIEW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
