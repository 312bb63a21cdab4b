import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { EScreenLayoutMode } from '../../constants';

type Props = { screenLayoutMode?: EScreenLayoutMode; children?: ReactNode };

export const SafeAreaWrapper = ({ screenLayoutMode, children }: Props) =>
  screenLayoutMode === EScreenLayoutMode.USE_NO_VIEW ? (
    children
  ) : (
    <SafeAreaView style={styles.fill}>{children}</SafeAreaView>
  );

const styles = StyleSheet.create({ fill: { flex: 1 } });
