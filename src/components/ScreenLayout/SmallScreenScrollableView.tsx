import { useState, type ReactNode } from 'react';
import { Dimensions, StyleSheet } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';

import { Theme } from '../../theme';

const TALLEST_SMALL_SCREEN = Theme.spacing(85);

export const SmallScreenScrollableView = ({ children }: { children?: ReactNode }) => {
  const [isSmall] = useState(() => Dimensions.get('window').height <= TALLEST_SMALL_SCREEN);
  return (
    <ScrollView
      scrollEnabled={isSmall}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      {children}
    </ScrollView>
  );
};

const styles = StyleSheet.create({ content: { paddingBottom: Theme.spacing(17.5) } });
