import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { outOfReach } from '../../utils';
import { BaseButton } from '../BaseButton';
import { useExpandableImage } from './ExpandableImageContext';
import { ExpandedPhoto } from './ExpandedPhoto';
import { usePaging } from './usePaging';

/** Unseen, at the edge: turns a page for a screen reader or a keyboard. */
const Turn = ({ label, side, onPress }: { label: string; side: 'left' | 'right'; onPress: () => void }) => (
  <BaseButton.Pressable
    accessibilityLabel={label}
    useThrottling={false}
    onPress={onPress}
    style={[styles.turn, { [side]: 0 }]}
  />
);

export const PhotoPages = () => {
  const { imageUri = [], imageIndex = 0, posts } = useExpandableImage();
  const photos = typeof imageUri === 'string' ? [imageUri] : imageUri;
  const { width, height } = useSafeAreaFrame();
  const { page, turnTo, drag, rowStyle } = usePaging(photos.length, imageIndex, width);

  // Only the neighbours of the page that shows are kept ready: a run can hold thirty photos.
  const pages = photos.map(
    (photo, index) =>
      Math.abs(index - page) <= 1 && (
        <View
          key={index}
          {...(index === page ? undefined : outOfReach)}
          style={[styles.page, { left: index * width, width }]}
        >
          <ExpandedPhoto
            photo={photo}
            label={photos.length > 1 ? `Photo ${index + 1} of ${photos.length}` : 'Photo'}
            post={posts?.[index]}
          />
        </View>
      ),
  );

  return (
    <>
      <GestureDetector gesture={drag}>
        <View collapsable={false} style={styles.window}>
          <Animated.View style={[{ width: photos.length * width, height }, rowStyle]}>{pages}</Animated.View>
        </View>
      </GestureDetector>
      {page > 0 && <Turn label="Previous photo" side="left" onPress={() => turnTo(page - 1)} />}
      {page < photos.length - 1 && <Turn label="Next photo" side="right" onPress={() => turnTo(page + 1)} />}
    </>
  );
};

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  page: { position: 'absolute', top: 0 },
  turn: { position: 'absolute', top: '40%', width: 12, height: '20%' },
});
