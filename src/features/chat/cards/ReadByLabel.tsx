import { Text } from '../../../components';
import { useReadBy } from './useReadBy';

type Props = { chatId?: number; postId: number | string };

export const ReadByLabel = ({ chatId, postId }: Props) => {
  const { readByLabel } = useReadBy(chatId, postId);

  return readByLabel ? (
    <Text variant="extraSmall" color="lightBrown">
      {readByLabel}
    </Text>
  ) : null;
};
