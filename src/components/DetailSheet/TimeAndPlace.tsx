import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Theme } from '../../theme';
import { Button } from '../Button';
import { Text } from '../Text';
import { TextLine } from '../TextLine';

type Props = {
  time: string;
  /** Its location shows under the time. */
  event: ComponentProps<typeof Button.AddToCalendar>['event'];
};

export const TimeAndPlace = ({ time, event }: Props) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <Text variant="smallBold" style={styles.time} text={time} />
      {!!event.location && (
        <TextLine.Html
          text={event.location}
          anchors="addressed"
          ownDirection
          linkTextEnabled
          baseStyle={styles.location}
        />
      )}
    </View>
    <Button.AddToCalendar event={event} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1.5) },
  texts: { flex: 1 },
  time: { fontSize: 15, lineHeight: 20 },
  location: { fontSize: 15, lineHeight: 20, color: Theme.palette.color.lightBrown },
});
