import dayjs from 'dayjs';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { FamilyAvatar, Text } from '../../../components';
import { TimeFormat } from '../../../constants';
import { Theme } from '../../../theme';
import type { KnownUser } from '../../../types';

/** Is called by the family's name alone, as the faces of the posts around it are. */
export const AnswerAvatar = ({ user: { id, familyName } }: { user: KnownUser }) => (
  <FamilyAvatar userId={id} label={familyName} isFavoriteVisible={false} />
);

export const MessageTime = ({ sentAt, style }: { sentAt: string; style?: StyleProp<TextStyle> }) => (
  <Text
    variant="extraSmallMedium"
    color="lightBrown"
    style={style}
    text={dayjs(sentAt).format(TimeFormat.CLIENT)}
  />
);

export const messageStyles = StyleSheet.create({
  /** A centred line of the history. */
  line: { alignSelf: 'center', width: '85%', marginVertical: Theme.spacing(0.75) },
  lineText: { ...Theme.typography.smallMedium, color: Theme.palette.color.lightBrown, textAlign: 'center' },
  /** A face, and beside it all that belongs to the message. */
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: Theme.spacing(1.25),
    paddingHorizontal: Theme.spacing(2.5),
    paddingVertical: Theme.spacing(0.75),
  },
  column: { flex: 1, minWidth: 0, gap: Theme.spacing(0.25) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(0.5), minHeight: 18 },
  name: { flexShrink: 1 },
  /** At the end of the heading. */
  time: { marginLeft: 'auto', flexShrink: 0 },
});
