import { Text } from '../Text';

const dashes = Array.from({ length: 128 }, () => '-').join(' ');

/** As wide as its container, which cuts it. */
export const DashedHorizontalLine = () => (
  <Text aria-hidden numberOfLines={1} ellipsizeMode="clip" style={{ fontSize: 8, lineHeight: 8 }}>
    {dashes}
  </Text>
);
