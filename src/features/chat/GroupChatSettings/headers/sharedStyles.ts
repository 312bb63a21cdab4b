import { StyleSheet } from 'react-native';

import { Theme } from '../../../../theme';

const { darkBrown, lightBrown } = Theme.palette.color;

export const iconWidths = { sign: Theme.spacing(10), faces: Theme.spacing(14.658) };

export const sharedStyles = StyleSheet.create({
  titleBlock: { alignItems: 'center', gap: Theme.spacing(1), paddingBottom: Theme.spacing(2) },
  topicRow: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1) },
  topic: { ...Theme.typography.header1, lineHeight: 32, flexShrink: 1, color: darkBrown },
  subtitle: { ...Theme.typography.smallMedium, color: lightBrown },
  communityName: { ...Theme.typography.smallEmphasized, color: darkBrown, textAlign: 'center' },
  galleryLink: { padding: Theme.spacing(1) },
});
