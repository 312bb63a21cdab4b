import { StyleSheet, View } from 'react-native';

import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { Text } from '../Text';

const ARROW_SIZE = 44;
const WEEKDAYS_HEIGHT = 28;
export const HEADER_HEIGHT = ARROW_SIZE + WEEKDAYS_HEIGHT;

const weekdays = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

type Props = { month: { toString(pattern: string): string }; addMonth: (count: number) => void };

const Arrow = ({ isBack, onPress }: { isBack?: boolean; onPress: () => void }) => (
  <BaseButton.TouchableOpacity
    accessibilityLabel={isBack ? 'Previous month' : 'Next month'}
    useThrottling={false}
    onPress={onPress}
    style={[styles.arrow, isBack && styles.turned]}
  >
    <Icons.CalendarArrow />
  </BaseButton.TouchableOpacity>
);

/** In place of the library's header, whose arrows have no names. */
export const CalendarHeader = ({ month, addMonth }: Props) => (
  <View>
    <View style={styles.row}>
      <Arrow isBack onPress={() => addMonth(-1)} />
      <Text variant="defaultEmphasized" style={styles.month}>
        {month.toString('MMMM yyyy')}
      </Text>
      <Arrow onPress={() => addMonth(1)} />
    </View>
    <View aria-hidden style={[styles.row, styles.weekdays]}>
      {weekdays.map(name => (
        <Text
          key={name}
          variant="smallMedium"
          color="lightBrown"
          maxFontSizeMultiplier={1.2}
          style={styles.weekday}
        >
          {name}
        </Text>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: { width: ARROW_SIZE, height: ARROW_SIZE, alignItems: 'center', justifyContent: 'center' },
  turned: { transform: [{ rotate: '180deg' }] },
  month: { flexShrink: 1, textAlign: 'center' },
  weekdays: { height: WEEKDAYS_HEIGHT },
  weekday: { flex: 1, textAlign: 'center' },
});
