import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { ScrollView as SheetScrollView } from 'react-native-actions-sheet';

import { Avatar, BaseButton, Tab, Text } from '../../../components';
import { pushFriendProfile } from '../../../routing';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { smallHexagonCroppedImage, TextUtil } from '../../../utils';
import { getListedReactions, getTabs, type PostReaction } from './reactions';

const MAX_TAP_DISTANCE = 20;

type RowProps = {
  reaction: PostReaction;
  isOwn: boolean;
  /** The tab of one emoji need not repeat it. */
  showsEmoji: boolean;
  onRemove: () => void;
  onOpenProfile: () => void;
};

const ReactionRow = ({ reaction, isOwn, showsEmoji, onRemove, onOpenProfile }: RowProps) => {
  const { fromUser, text, photo } = reaction;
  const name = isOwn ? 'You' : fromUser?.familyName;
  const touchedAt = useRef(0);

  // The row travels with a mouse that drags the sheet away, and the browser takes that for a click.
  const isDragged = ({ nativeEvent: { pageY } }: GestureResponderEvent) =>
    touchedAt.current > 0 && pageY - touchedAt.current > MAX_TAP_DISTANCE;

  return (
    <View
      onPointerDown={({ nativeEvent }) => {
        touchedAt.current = nativeEvent.pageY;
      }}
      style={styles.row}
    >
      <BaseButton.TouchableOpacity
        accessibilityLabel={`Profile of ${name}`}
        disabled={isOwn || !fromUser}
        onPress={event => isDragged(event) || onOpenProfile()}
      >
        <Avatar
          width={Theme.spacing(6.25)}
          photo={smallHexagonCroppedImage(fromUser?.profilePhotoUrl)}
          text={TextUtil.formatNonUserName(fromUser?.familyName)}
        />
      </BaseButton.TouchableOpacity>
      <BaseButton.TouchableOpacity
        disabled={!isOwn}
        onPress={event => isDragged(event) || onRemove()}
        style={styles.name}
      >
        <Text variant="defaultEmphasized">{name}</Text>
        {isOwn && (
          <Text variant="smallMedium" color="lightBrown">
            Tap to remove
          </Text>
        )}
      </BaseButton.TouchableOpacity>
      {photo ? (
        <View>
          <Image accessibilityLabel="" source={photo} contentFit="cover" style={styles.photo} />
          {showsEmoji && <Text style={styles.emojiOnPhoto}>{text}</Text>}
        </View>
      ) : (
        showsEmoji && <Text variant="header2">{text}</Text>
      )}
    </View>
  );
};

type Props = {
  reactions: readonly PostReaction[];
  handleRemoveReaction: (reaction: PostReaction) => void;
  dismissTab: () => void;
};

export const ReactionSheetList = ({ reactions, handleRemoveReaction, dismissTab }: Props) => {
  const selfId = useAppSelector(select.selfUser.id);
  const [chosenEmoji, setChosenEmoji] = useState<string>();
  const tabs = getTabs(reactions);
  // The last reaction of the chosen emoji may have gone.
  const activeTab = tabs.find(({ emoji }) => emoji === chosenEmoji) ?? tabs[0];
  const isEmpty = reactions.length === 0;
  const dismiss = useEffectEvent(dismissTab);

  useEffect(() => {
    if (isEmpty) dismiss();
  }, [isEmpty]);

  return (
    <View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.scroller}>
        <View accessibilityRole="tablist" style={styles.tabs}>
          {tabs.map(({ title, emoji }) => (
            <Tab
              key={emoji ?? 'all'}
              tab={{ value: title }}
              isActive={emoji === activeTab?.emoji}
              onSelectTab={() => setChosenEmoji(emoji)}
              containerStyle={styles.tab}
            />
          ))}
        </View>
      </ScrollView>
      <SheetScrollView nestedScrollEnabled style={styles.list}>
        {getListedReactions(reactions, activeTab?.emoji, selfId).map(reaction => {
          const { id, postId, fromUser, photo } = reaction;

          return (
            <ReactionRow
              key={`${postId}-${fromUser?.id ?? id}-${photo ?? ''}`}
              reaction={reaction}
              isOwn={fromUser?.id === selfId}
              showsEmoji={!activeTab?.emoji}
              onRemove={() => handleRemoveReaction(reaction)}
              onOpenProfile={() => {
                dismissTab();
                if (fromUser) {
                  requestAnimationFrame(() => pushFriendProfile(fromUser.id));
                }
              }}
            />
          );
        })}
      </SheetScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  scroller: { flexGrow: 1 },
  tabs: { flexDirection: 'row', flexGrow: 1 },
  tab: { flexBasis: 'auto', flexShrink: 0, width: 'auto', padding: Theme.spacing(1) },
  list: { height: Theme.spacing(23.5), marginTop: Theme.spacing(1) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(1.5),
    paddingVertical: Theme.spacing(0.75),
  },
  name: { flex: 1 },
  photo: {
    width: Theme.spacing(5),
    height: Theme.spacing(5),
    borderRadius: Theme.spacing(0.75),
    backgroundColor: Theme.palette.color.darkCream,
  },
  emojiOnPhoto: { position: 'absolute', right: -4, bottom: -4 },
});
