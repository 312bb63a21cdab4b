import { useEffect, useState, type ComponentType } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { cardStyles } from '../../../components';
import { Theme } from '../../../theme';
import { outOfReach } from '../../../utils';
import { ECarouselFamilyItemType } from '../photos/photoKinds';
import { keyOf, type CarouselFamilyItem } from './familyItems';
import { AdultPage } from './pages/AdultPage';
import { ChildPage } from './pages/ChildPage';
import { FamilyPage } from './pages/FamilyPage';
import { PageHead, type PageProps } from './pages/pageParts';

const SLIDE_MS = 250;

const pages: Record<ECarouselFamilyItemType, ComponentType<PageProps>> = {
  [ECarouselFamilyItemType.FAMILY]: FamilyPage,
  [ECarouselFamilyItemType.ADULT]: AdultPage,
  [ECarouselFamilyItemType.CHILD]: ChildPage,
};

type Shared = Omit<PageProps, 'item'> & {
  /** What the pages leave free at their end. */
  bottomInset: number;
};

const Page = ({
  isSelected,
  bottomInset,
  ...page
}: Shared & { item: CarouselFamilyItem; isSelected: boolean }) => {
  const { width } = useWindowDimensions();
  // Most visits look at one page, so the others are not drawn before their turn.
  const [wasSelected, setWasSelected] = useState(isSelected);
  if (isSelected && !wasSelected) setWasSelected(true);
  const Content = pages[page.item.type];

  return (
    <View {...(!isSelected && outOfReach)} style={{ width }}>
      {wasSelected && (
        <ScrollView
          nestedScrollEnabled
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[
            cardStyles.stack,
            styles.page,
            { paddingBottom: bottomInset + Theme.spacing(4) },
          ]}
        >
          <PageHead {...page} isSelected={isSelected} />
          <Content {...page} />
        </ScrollView>
      )}
    </View>
  );
};

type Props = Shared & { items: CarouselFamilyItem[]; selectedItem: CarouselFamilyItem };

/** The pages side by side. They follow the strip, and cannot be swiped themselves. */
export const ProfilePages = ({ items, selectedItem, ...shared }: Props) => {
  const { width } = useWindowDimensions();
  const selectedIndex = items.map(keyOf).indexOf(keyOf(selectedItem));
  const place = useSharedValue(selectedIndex);
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: -place.get() * width }] }));

  useEffect(() => place.set(withTiming(selectedIndex, { duration: SLIDE_MS })), [place, selectedIndex]);

  return (
    <View style={styles.frame}>
      <Animated.View style={[styles.row, { width: items.length * width }, slide]}>
        {items.map((item, index) => (
          <Page key={keyOf(item)} {...shared} item={item} isSelected={index === selectedIndex} />
        ))}
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  row: { flex: 1, flexDirection: 'row' },
  page: { paddingTop: Theme.spacing(1), paddingHorizontal: Theme.spacing(2.5) },
});
