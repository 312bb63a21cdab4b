import dayjs from 'dayjs';

import { Text } from '../../../components';
import { TimeFormat } from '../../../constants';

export const SentTime = ({ sentAt }: { sentAt: string }) => (
  <Text variant="extraSmallMedium" color="lightBrown">
    {dayjs(sentAt).format(TimeFormat.CLIENT)}
  </Text>
);
