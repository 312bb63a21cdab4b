import dayjs from 'dayjs';
import { useRef, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Theme } from '../../theme';
import { HalfSheet, useSpacerHeight, type HalfSheetHandle } from '../HalfSheet';
import { Text } from '../Text';
import { DatePicker, type DatePickerProps } from './DatePicker';
import { MultiValuePicker, type MultiValuePickerProps } from './MultiValuePicker';
import { TimePicker, type TimePickerProps } from './TimePicker';

type Owned = { ref?: Ref<HalfSheetHandle> };

type FrameProps = Owned & { title?: string; onOpen?: () => void; onClose?: () => void; children: ReactNode };

const Frame = ({ title = '', children, ...sheet }: FrameProps) => (
  <HalfSheet.Regular {...sheet} label={title} gap={Theme.spacing(2)}>
    {!!title && (
      <Text accessibilityRole="header" weight="SemiBold" style={styles.title}>
        {title}
      </Text>
    )}
    {children}
  </HalfSheet.Regular>
);

export const DatePickerSheet = ({
  ref,
  onClose,
  ...picker
}: Owned & DatePickerProps & Pick<FrameProps, 'onClose'>) => (
  <Frame ref={ref} title="Set a date" onClose={onClose}>
    <DatePicker {...picker} />
  </Frame>
);

/** On its first opening it reports the value, rounded up to a minute that the wheel has. */
export const TimePickerSheet = ({
  ref,
  onClose,
  ...picker
}: Owned & TimePickerProps & Pick<FrameProps, 'onClose'>) => {
  const { value, onChange, minuteInterval = 1 } = picker;
  const wasOpened = useRef(false);

  const roundOnce = () => {
    if (wasOpened.current) return;
    wasOpened.current = true;
    const time = dayjs(value ?? undefined);
    const minutesToNext = (minuteInterval - (time.minute() % minuteInterval)) % minuteInterval;
    onChange?.(time.add(minutesToNext, 'minute').toDate());
  };

  return (
    <Frame ref={ref} title="Set a time" onOpen={roundOnce} onClose={onClose}>
      <TimePicker {...picker} />
    </Frame>
  );
};

type MultiPickerSheetProps = Owned & MultiValuePickerProps & { title?: string; style?: StyleProp<ViewStyle> };

const BAND_HEIGHT = 39;

export const MultiPickerSheet = ({ ref, title, style, ...picker }: MultiPickerSheetProps) => {
  const paddingBottom = useSafeAreaInsets().bottom + BAND_HEIGHT - useSpacerHeight();

  return (
    <Frame ref={ref} title={title}>
      <View style={[{ paddingBottom }, style]}>
        <MultiValuePicker {...picker} />
      </View>
    </Frame>
  );
};

const styles = StyleSheet.create({ title: { fontSize: 20, textAlign: 'center' } });
