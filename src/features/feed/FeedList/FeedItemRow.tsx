/*
 * Draws one feed item as a row, with a column for the day on the left and the item's card on the
 * right. The row passes the day text on only if it is given one, and it picks the card by the
 * item's tool type.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { MaxFontScale, Text } from '../../../components';
import { EToolType } from '../../../constants';
import { Theme } from '../../../theme';
import { EEventCardId, EventFeedCard } from '../../get-togethers';
import { FYICard, FYICardId } from '../FYICard';
import type { ItemRow } from './feedRows';
import { rowStyles } from './rowStyles';

const Day = ({ day }: { day: string }) => {
  // The text comes from the format "ddd D", so "Wed 4" splits at its one space into "Wed" and "4".
  const [weekday, date] = day.split(' ');

  return (
    <View accessible aria-label={day} style={styles.day}>
      <Text variant="extraSmall" color="lightBrown" allowFontScaling={false} text={weekday} />
      <Text variant="defaultBold" allowFontScaling={false} text={date} />
    </View>
  );
};

/**
 * getFeedRows builds new row objects at each call, so the item and the day come as separate props:
 * memo can then skip a row whose item is still the same object and whose day text is equal.
 */
export const FeedItemRow = memo(function FeedItemRow({ item, day }: Pick<ItemRow, 'item' | 'day'>) {
  return (
    <View testID="feed-row" style={rowStyles.row}>
      <View style={rowStyles.dayColumn}>{day && <Day day={day} />}</View>
      <View style={rowStyles.cardColumn}>
        <MaxFontScale value={1.1}>
          {item.toolType === EToolType.FYI ? (
            <FYICard fyiId={item.id} cardId={FYICardId.FEED} maxTextLines={1} />
          ) : (
            <EventFeedCard data={item} cardId={EEventCardId.FEED} />
          )}
        </MaxFontScale>
      </View>
    </View>
  );
});

// The bench finds the rows by this name.
FeedItemRow.displayName = 'FeedItemRow';

const styles = StyleSheet.create({
  // On a narrow phone, "Wed" is as wide as its column, and would break.
  day: { alignItems: 'center', marginTop: Theme.spacing(2), marginHorizontal: -Theme.spacing(0.5) },
});
