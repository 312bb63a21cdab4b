import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { BaseButton, ToolIcon, usePostCount } from '../../components';
import { EActionSheetIds } from '../../constants';
import { EventDetailsSheetManager } from '../../routing';
import { useAppSelector } from '../../store';
import { hasJoiners, PREVIEW_EVENT_ID, type ResolvedAvailability } from '../../store/model';
import { select } from '../../store/selectors';
import { Theme } from '../../theme';
import { ACCEPT_HEIGHT, CardComponents } from './CardComponents';

/** A card's id is that of the sheet which it opens. */
export const EEventCardId = {
  FEED: EActionSheetIds.EVENT_DETAILS_FEED,
  CHAT: EActionSheetIds.EVENT_DETAILS_CHAT,
} as const;

const BASE_HEIGHT = 188.7;
const LOCATION_HEIGHT = Platform.OS === 'android' ? 22 : 6.6;
const MARGIN = Theme.spacing(0.8);
const RADIUS = Theme.spacing(2);

/** A strip that names no joiners takes its room from the other parts. */
const heightOf = (data: ResolvedAvailability) =>
  BASE_HEIGHT + (hasJoiners(data) ? ACCEPT_HEIGHT : 0) + (data.location ? LOCATION_HEIGHT : 0);

type Props = {
  data: ResolvedAvailability;
  cardId: (typeof EEventCardId)[keyof typeof EEventCardId];
  containerStyle?: StyleProp<ViewStyle>;
};

const EventCard = ({ data, cardId, containerStyle }: Props) => {
  const host = useAppSelector(state => select.people.users(state)[data.user]);
  const postCount = usePostCount(data.toolChat);
  const press = {
    disabled: data.id === PREVIEW_EVENT_ID,
    onPress: () => EventDetailsSheetManager.show(cardId, { eventId: data.id }),
  };

  return (
    // A finger may land anywhere. A screen reader cannot reach a button within a button, so it gets the band.
    <BaseButton.Pressable
      {...press}
      accessible={false}
      tabIndex={-1}
      role="article"
      style={[styles.card, { height: heightOf(data) }, containerStyle]}
    >
      <BaseButton.Pressable {...press} style={styles.band}>
        <ToolIcon kind="event" />
        <View style={styles.texts}>
          <CardComponents.Title title={data.description} gradient numberOfLines={1} />
          <CardComponents.DateAndLocation
            data={data}
            textVariant="smallEmphasized"
            textColor="lightBrown"
            numberOfLines={1}
          />
        </View>
      </BaseButton.Pressable>
      <CardComponents.Participants data={data} gap={110} style={styles.part} />
      <View style={styles.line} />
      <CardComponents.Reply
        creator={host}
        toolId={data.id}
        toolChatId={data.toolChat}
        toolPostCount={postCount}
        containerStyle={styles.part}
      />
      <CardComponents.Accept data={data} style={styles.strip} />
    </BaseButton.Pressable>
  );
};

export const EventFeedCard = Object.assign(EventCard, {
  /** With the margins above and below. */
  getItemHeight: (data: ResolvedAvailability) => heightOf(data) + 2 * MARGIN,
});

const { color } = Theme.palette;

const styles = StyleSheet.create({
  card: {
    marginVertical: MARGIN,
    borderRadius: RADIUS,
    backgroundColor: color.white,
    ...Theme.dropShadow.eventCard,
  },
  band: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(1),
    paddingHorizontal: Theme.spacing(1.5),
    borderTopLeftRadius: RADIUS,
    borderTopRightRadius: RADIUS,
    backgroundColor: color.buff,
  },
  texts: { flex: 1 },
  part: { flexGrow: 1, paddingHorizontal: Theme.spacing(1.5) },
  line: { height: 1, marginHorizontal: Theme.spacing(1.5), backgroundColor: color.lightCamel },
  strip: { borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS },
});
