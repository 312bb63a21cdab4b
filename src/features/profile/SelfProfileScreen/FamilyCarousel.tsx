import { useEffect, useRef } from 'react';
import { LayoutAnimation, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import {
  Carousel,
  type CarouselItemAnimation,
  type CarouselPanGesture,
  type CarouselRef,
} from 'react-native-reanimated-carousel';
import { scheduleOnRN } from 'react-native-worklets';

import { BaseButton, Text, UnseenButton, type SheetHandle } from '../../../components';
import { useRestingDrag } from '../../../hooks';
import { press } from '../../../platform/press';
import { Theme } from '../../../theme';
import { toggled } from '../../../utils';
import { AddMembersSheet } from '../cards/AddMembersSheet';
import { AddTile, captionOf, CarouselTile, TILE_WIDTH } from './CarouselTile';
import { keyOf, type CarouselFamilyItem } from './familyItems';

const HEIGHT = 124;
const SNAP = { type: 'timing', duration: 250 } as const;

const dropPress = () => press.drop();

type Props = {
  items: CarouselFamilyItem[];
  selectedItem: CarouselFamilyItem;
  selectItem: (item: CarouselFamilyItem) => void;
  isSelfUser: boolean;
};

/** The strip of a family's adults, the family itself and its children. */
export const FamilyCarousel = ({ items, selectedItem, selectItem, isSelfUser }: Props) => {
  const { width } = useWindowDimensions();
  const strip = useRef<CarouselRef>(null);
  const addMembers = useRef<SheetHandle>(null);
  const selectedIndex = items.map(keyOf).indexOf(keyOf(selectedItem));

  useEffect(() => strip.current?.scrollTo({ index: selectedIndex }), [selectedIndex]);

  const entries: { key: string; label: string; item?: CarouselFamilyItem }[] = [
    ...items.map(item => ({
      key: keyOf(item),
      label: [item.name, captionOf(item)].filter(Boolean).join(', '),
      item,
    })),
    ...(isSelfUser ? [{ key: 'add', label: 'Add a family member' }] : []),
  ];

  const keys = entries.map(({ key }) => key);

  const choose = (item?: CarouselFamilyItem) => (item ? selectItem(item) : addMembers.current?.show());

  const selectSnapped = (index: number) => {
    // The button at the end has no page.
    const nearest = Math.min(index, items.length - 1);
    const item = items[nearest];
    if (nearest !== index) strip.current?.scrollTo({ index: nearest });
    if (!item || nearest === selectedIndex) return;
    if (Platform.OS === 'android')
      LayoutAnimation.configureNext(LayoutAnimation.create(500, 'easeInEaseOut', 'opacity'));
    selectItem(item);
  };

  const { offset, stopAtNearest } = useRestingDrag({
    itemSize: TILE_WIDTH,
    itemCount: entries.length,
    firstIndex: selectedIndex,
    onRest: selectSnapped,
  });

  const configureDrag = (pan: CarouselPanGesture) =>
    pan
      .activeOffsetX([-10, 10])
      // The tile on which a drag began is not pressed by it.
      .onStart(() => {
        'worklet';
        scheduleOnRN(dropPress);
      })
      .onEnd(stopAtNearest);

  const shrinkAside: CarouselItemAnimation = place => {
    'worklet';
    const distance = Math.min(Math.abs(place), 1);

    return {
      opacity: 1 - 0.1 * distance,
      // From the middle. With a margin for that, no drag could begin to the left of it.
      transform: [
        { translateX: (width - TILE_WIDTH) / 2 + place * TILE_WIDTH },
        { scale: 1 - 0.2 * distance },
      ],
    };
  };

  return (
    <View>
      {Platform.OS === 'android' && (
        <Text
          variant="smallMedium"
          color="lightBrown"
          text="Swipe to change family member"
          style={styles.hint}
        />
      )}
      <View aria-hidden testID="family-strip">
        <Carousel
          // Starts anew on the selected item when a member comes or goes.
          key={keys.join()}
          ref={strip}
          data={keys}
          keyExtractor={key => key}
          defaultIndex={selectedIndex}
          itemSize={TILE_WIDTH}
          itemAnimation={shrinkAside}
          animation={SNAP}
          onConfigurePanGesture={configureDrag}
          scrollOffsetValue={offset}
          onSnapToItem={selectSnapped}
          style={{ width, height: HEIGHT }}
          renderItem={({ index }) => {
            const { item, label } = entries[index] ?? {};

            return (
              <BaseButton.Pressable
                accessibilityLabel={label}
                tabIndex={-1}
                useThrottling={false}
                onPress={() => choose(item)}
                style={styles.tile}
              >
                {item ? (
                  <CarouselTile item={item} isSelected={index === selectedIndex} isSelfUser={isSelfUser} />
                ) : (
                  <AddTile />
                )}
              </BaseButton.Pressable>
            );
          }}
        />
      </View>
      {/* The carousel hides all tiles but the middle one from a screen reader, which cannot swipe it. */}
      <View style={styles.controls}>
        {entries.map(({ key, label, item }, index) => (
          <UnseenButton
            key={key}
            aria-label={label}
            {...(item && toggled(index === selectedIndex))}
            onPress={() => choose(item)}
            style={[styles.control, { left: clampedPlace(index - selectedIndex, width) }]}
          />
        ))}
      </View>
      {isSelfUser && <AddMembersSheet ref={addMembers} />}
    </View>
  );
};

/** Over its tile, or at the edge beyond which that lies. */
const clampedPlace = (fromMiddle: number, width: number) =>
  Math.max(0, Math.min(width - TILE_WIDTH, (width - TILE_WIDTH) / 2 + fromMiddle * TILE_WIDTH));

const styles = StyleSheet.create({
  hint: { textAlign: 'center', marginBottom: Theme.spacing(1) },
  tile: { width: TILE_WIDTH, height: HEIGHT, outlineColor: 'transparent' },
  controls: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  control: { position: 'absolute', bottom: 0, width: TILE_WIDTH, height: HEIGHT },
});
