import dayjs from 'dayjs';
import type { StyleProp, TextStyle } from 'react-native';

import { Text } from '../../../components';
import { TimeFormat } from '../../../constants';

export const MessageTime = ({ sentAt, style }: { sentAt: string; style?: StyleProp<TextStyle> }) => (
  <Text
    variant="extraSmallMedium"
    color="lightBrown"
    style={style}
    text={dayjs(sentAt).format(TimeFormat.CLIENT)}
  />
);
