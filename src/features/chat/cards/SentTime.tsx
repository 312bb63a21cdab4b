import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';

import { Text } from '../../../components';
import { TimeFormat } from '../../../constants';

export const SentTime = ({ sentAt }: { sentAt: string }) => (
  <Text variant="extraSmallMedium" color="lightBrown" style={styles.time}>
    {dayjs(sentAt).format(TimeFormat.CLIENT)}
  </Text>
);

// A long name beside it gives way.
const styles = StyleSheet.create({ time: { flexShrink: 0 } });
