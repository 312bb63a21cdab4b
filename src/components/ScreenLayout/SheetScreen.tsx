import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { Theme } from '../../theme';
import { Layout } from '../Layout';
import { BottomSheet } from './BottomSheet';
import { ContentWrapper } from './ContentWrapper';

/** What a list leaves free at its end, so that the button covers no row. */
export const BUTTON_ROOM = Theme.spacing(12);

type Props = {
  header: ReactNode;
  /** Floats at the bottom, above the keyboard. */
  button?: ReactNode;
  children?: ReactNode;
};

/** The frame of a step that opens as a sheet, such as a list to choose from. */
export const SheetScreen = ({ header, button, children }: Props) => (
  <BottomSheet height="fullScreen" safeAreaEnabled style={styles.sheet}>
    {header}
    {/* On iOS the footer rides on the keyboard by itself. */}
    <ContentWrapper isKeyboardAvoidEnabled={Platform.OS === 'android'}>
      <View style={styles.body}>
        {children}
        {!!button && <Layout.Footer centerComponent={button} style={styles.footer} />}
      </View>
    </ContentWrapper>
  </BottomSheet>
);

const styles = StyleSheet.create({
  sheet: { backgroundColor: Theme.palette.color.white },
  body: { flex: 1 },
  footer: { paddingHorizontal: Theme.spacing(2.5) },
});
