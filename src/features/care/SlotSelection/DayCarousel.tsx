import dayjs from 'dayjs';
import { useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { interpolate } from 'react-native-reanimated';
import { Carousel, type CarouselItemAnimation, type CarouselRef } from 'react-native-reanimated-carousel';

import { BaseButton, Icons, Text } from '../../../components';
import { Touchable } from '../../../constants';
import { useRestingDrag } from '../../../hooks';
import { Theme } from '../../../theme';
import { STEP_MARGIN } from '../CareStep';

const { lightOrange, white } = Theme.palette.color;

const HEIGHT = Theme.spacing(9);
const DAYS_IN_VIEW = 5;

/** By the names of a screen reader's actions and of the arrow keys. */
const steps: Partial<Record<string, number>> = { increment: 1, decrement: -1, ArrowRight: 1, ArrowLeft: -1 };

type Props = {
  /** As "YYYY-MM-DD". */
  days: string[];
  index: number;
  onChange: (index: number) => void;
};

const Day = ({ day, isSelected, onPress }: { day: string; isSelected: boolean; onPress: () => void }) => {
  const look = {
    color: isSelected ? 'white' : 'darkBrown',
    selectable: false,
    // Larger ones would break within the width of a day.
    maxFontSizeMultiplier: 1.6,
  } as const;

  return (
    // A plain button would also take the end of a drag for a press.
    <BaseButton.TapGestureHandler useThrottling={false} maxDist={10} onPress={onPress}>
      <View collapsable={false} style={[styles.day, isSelected && styles.selected]}>
        <Text variant="header1" {...look} text={dayjs(day).format('DD')} />
        <Text variant="smallEmphasized" {...look} text={dayjs(day).format('ddd')} />
      </View>
    </BaseButton.TapGestureHandler>
  );
};

/** The days in a row under their month; the one in the middle is selected. */
export const DayCarousel = ({ days, index, onChange }: Props) => {
  const carousel = useRef<CarouselRef>(null);
  const { width } = useWindowDimensions();
  const itemSize = width / DAYS_IN_VIEW;
  const selected = dayjs(days[index]);
  const { offset, stopAtNearest } = useRestingDrag({ itemSize, itemCount: days.length });

  const glideTo = (target: number) => carousel.current?.scrollTo({ index: target });

  const step = (name: string) => {
    const target = index + (steps[name] ?? 0);
    if (target === index || !days[target]) return;
    // The next step may follow before the carousel has told of this one.
    onChange(target);
    carousel.current?.scrollTo({ index: target, animated: false });
  };
  const browserKeys = { onKeyDown: ({ key }: { key: string }) => step(key) };

  const itemAnimation: CarouselItemAnimation = distance => {
    'worklet';
    const away = Math.min(Math.abs(distance), 1);

    return {
      opacity: interpolate(away, [0, 1], [1, 0.5]),
      // From the middle. With a margin for that, no drag could begin to the left of it.
      transform: [
        { translateX: (width - itemSize) / 2 + distance * itemSize },
        { scale: interpolate(away, [0, 1], [1, 0.7]) },
      ],
    };
  };

  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <View style={styles.side} />
        <Text variant="defaultEmphasized" style={styles.month} text={selected.format('MMMM YYYY')} />
        <View style={styles.side}>
          {index > 0 && (
            <BaseButton.TouchableOpacity
              hitSlop={Touchable.hitSlop}
              onPress={() => glideTo(0)}
              style={styles.today}
            >
              <Icons.CaretSmall size={14} color={lightOrange} style={styles.backwards} />
              <Text variant="smallBold" color="lightOrange" style={styles.capitals} text="Today" />
            </BaseButton.TouchableOpacity>
          )}
        </View>
      </View>
      <View
        accessible
        accessibilityRole="adjustable"
        aria-label="Day"
        aria-valuemin={0}
        aria-valuemax={days.length - 1}
        aria-valuenow={index}
        aria-valuetext={selected.format('dddd, MMMM D')}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName)}
        tabIndex={0}
        {...browserKeys}
        style={styles.days}
      >
        <Carousel
          ref={carousel}
          data={days}
          keyExtractor={day => day}
          renderItem={({ item, index: place }) => (
            <View style={styles.cell}>
              <Day day={item} isSelected={place === index} onPress={() => glideTo(place)} />
            </View>
          )}
          loop={false}
          // With "nearest", an ordinary swipe would fly three weeks ahead.
          snapMode="page"
          itemSize={itemSize}
          renderWindowSize={DAYS_IN_VIEW}
          itemAnimation={itemAnimation}
          // Leaves upward and downward drags to the screen.
          onConfigurePanGesture={gesture => gesture.activeOffsetX([-10, 10]).onEnd(stopAtNearest)}
          scrollOffsetValue={offset}
          // Not only as it comes to rest: by then she may have picked a part of the day that she sees.
          onProgressChange={progress => onChange(Math.round(progress))}
          style={{ width, height: HEIGHT }}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { gap: Theme.spacing(1) },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  month: { flexShrink: 1, textAlign: 'center' },
  side: { width: Theme.spacing(9), alignItems: 'flex-end' },
  today: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(0.25) },
  backwards: { transform: [{ scaleX: -1 }] },
  capitals: { textTransform: 'uppercase' },
  days: { marginHorizontal: -STEP_MARGIN },
  cell: { flex: 1, paddingHorizontal: Theme.spacing(0.5) },
  day: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Theme.spacing(2),
    backgroundColor: white,
  },
  selected: { backgroundColor: lightOrange },
});
