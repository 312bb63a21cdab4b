import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { BottomSheet } from '../../../components';
import { Theme } from '../../../theme';

/** The ground of every step of an invitation. */
export const InvitationSheet = ({ children }: { children: ReactNode }) => (
  <BottomSheet height="fullScreen" safeAreaEnabled style={styles.sheet}>
    {children}
  </BottomSheet>
);

const styles = StyleSheet.create({ sheet: { backgroundColor: Theme.palette.color.lightBuff } });
