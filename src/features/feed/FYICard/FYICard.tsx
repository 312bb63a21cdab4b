import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { BaseButton, Text, ToolIcon } from '../../../components';
import { EActionSheetIds, RouteConstants } from '../../../constants';
import { FYIDetailsSheetManager } from '../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import {
  getTimeRepresentation,
  isDetachedDraft,
  isFyiCopy,
  isUnpublishedDraft,
  type ResolvedFyi,
} from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { FlowingText } from '../FlowingText';
import { useScopeName } from '../useScopeName';
import { MacroFYICardChatSection, TerminalFYICardChatSection } from './chatSections';
import { getDraftTags } from './draftTags';
import { Tag } from './Tag';

/** A card's id is that of the sheet which it opens. */
export const FYICardId = {
  FEED: EActionSheetIds.FYI_DETAILS_FEED,
  CHAT: EActionSheetIds.FYI_DETAILS_CHAT,
} as const;

const BASE_HEIGHT = 89;
const MARGIN = Theme.spacing(0.8);

/** In the largest type that the feed allows. */
const TIME_LINE_HEIGHT = 20;

type Measured = Pick<ResolvedFyi, 'descriptionV2' | 'startDate' | 'startTime' | 'endDate' | 'endTime'>;

/** From a time on one day to another day, or the other way round: too long for one line. */
const hasLongTime = ({ startDate, startTime, endDate, endTime }: Measured) =>
  !!endDate && endDate !== startDate && !!(startTime || endTime);

const heightOf = (fyi: Measured, hasChat: boolean) =>
  (fyi.descriptionV2 ? BASE_HEIGHT + 10 + (hasChat ? 43.2 : 0) : BASE_HEIGHT + (hasChat ? 36.9 : 0)) +
  (hasLongTime(fyi) ? TIME_LINE_HEIGHT : 0);

type Props = {
  fyiId: number;
  cardId: (typeof FYICardId)[keyof typeof FYICardId];
  maxTextLines?: number;
};

const DraftTags = ({ draft }: { draft: ResolvedFyi }) => {
  const published = useParameterizedSelector(select.communityFyis.byId, draft.publishedVersion);

  return getDraftTags(draft, published).map((row, index) => (
    <View key={index} style={styles.tags}>
      {row.map(tag => (
        <Tag key={tag.text} {...tag} />
      ))}
    </View>
  ));
};

const Card = ({ fyiId, cardId, maxTextLines = 2 }: Props) => {
  const navigation = useNavigation();
  const fyi = useParameterizedSelector(select.communityFyis.byId, fyiId);
  const hasChat = useAppSelector(state => select.feed.fyiIdsWithChat(state).includes(fyiId));
  const scopeName = useScopeName(fyi);
  if (!fyi) return <View style={[styles.card, styles.border]} />;

  const isUnpublished = isUnpublishedDraft(fyi);
  const isInactive = !!fyi.isRejected || isDetachedDraft(fyi);
  const time = getTimeRepresentation(fyi);

  const open = () => {
    if (isUnpublished) navigation.navigate(RouteConstants.private.COMMUNITY_FYI_FORM, { fyiId });
    else FYIDetailsSheetManager.show(cardId, { fyiId: (fyi.isDraft && fyi.publishedVersion) || fyiId });
  };

  return (
    <BaseButton.Pressable
      disabled={isInactive}
      onPress={open}
      style={[
        styles.card,
        !isUnpublished && styles.border,
        isInactive && styles.inactive,
        // The feed counts on this height; in a chat, longer texts and tags make the card grow.
        cardId === FYICardId.FEED && { height: heightOf(fyi, hasChat) },
      ]}
    >
      <View style={styles.body}>
        <ToolIcon kind="fyi" />
        <View style={styles.texts}>
          <Text
            variant="extraSmall"
            color="lightBrown"
            numberOfLines={maxTextLines}
            style={styles.scope}
            text={scopeName}
          />
          <FlowingText
            text={fyi.title ?? ''}
            anchors="inert"
            numberOfLines={maxTextLines}
            selectable={false}
            baseStyle={Theme.typography.defaultBold}
          />
          {!!fyi.descriptionV2 && (
            <FlowingText
              text={fyi.descriptionV2}
              anchors="inert"
              numberOfLines={1}
              selectable={false}
              baseStyle={styles.description}
              containerTextStyle={styles.description}
            />
          )}
          <Text
            variant="smallEmphasized"
            color="burntOrange"
            // On the narrowest phones one day's may need both as well.
            numberOfLines={2}
            style={styles.time}
            text={hasLongTime(fyi) ? time.replace(' - ', ' -\n') : time}
          />
          {fyi.isDraft && <DraftTags draft={fyi} />}
        </View>
      </View>
      {hasChat &&
        (isFyiCopy(fyi) ? (
          <MacroFYICardChatSection dedupeKey={fyi.dedupeKey} fyiId={fyiId} />
        ) : (
          <TerminalFYICardChatSection fyiId={fyiId} />
        ))}
    </BaseButton.Pressable>
  );
};

export const FYICard = Object.assign(Card, {
  /** In the feed, with the margins above and below. */
  getItemHeight: (fyi: Measured, hasChat: boolean) => heightOf(fyi, hasChat) + 2 * MARGIN,
});

const { color } = Theme.palette;

const styles = StyleSheet.create({
  card: {
    minHeight: BASE_HEIGHT,
    marginVertical: MARGIN,
    paddingHorizontal: Theme.spacing(1.5),
    borderRadius: Theme.spacing(2),
    backgroundColor: color.white,
    ...Theme.dropShadow.fyiCard,
  },
  border: { borderWidth: 1, borderColor: color.lightCamel },
  inactive: { opacity: 0.6 },
  body: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(1),
    paddingVertical: Theme.spacing(1.25),
    overflow: 'hidden',
  },
  texts: { flex: 1 },
  scope: { lineHeight: 16 },
  description: { fontSize: 14, lineHeight: 18 },
  time: { lineHeight: 18 },
  tags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: Theme.spacing(1),
    marginTop: Theme.spacing(0.75),
  },
});
