import { StyleSheet } from 'react-native';

import { Badge } from '../Badge';
import type { ResolvedAvatarProps } from './ResolvedAvatarProps';

export const Badges = ({
  width,
  isThumbVisible,
  thumbBadgeSize = width / 4,
  thumbStyles,
  isFavoriteVisible,
  favoriteBadgeSize = width / 4,
  favoriteStyles,
}: ResolvedAvatarProps) => (
  <>
    {isThumbVisible && (
      <Badge.Finger width={thumbBadgeSize} height={thumbBadgeSize} style={[styles.left, thumbStyles]} />
    )}
    {isFavoriteVisible && (
      <Badge.Favorite
        width={favoriteBadgeSize}
        height={favoriteBadgeSize}
        style={[styles.right, favoriteStyles]}
      />
    )}
  </>
);

const styles = StyleSheet.create({
  left: { position: 'absolute', bottom: 0, left: 0 },
  right: { position: 'absolute', bottom: 0, right: 0 },
});
