import { memo } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';

import { Icons, MaxFontScale, Text, UnreadDot } from '../../../components';
import { EHTMLTag } from '../../../constants';
import { Theme } from '../../../theme';
import { ChatType } from '../../../types';
import { inOneParagraph, quoted, TextUtil } from '../../../utils';
import { GroupChatIcon } from '../ChatIcons';
import type { ChatRowPreview } from './chatRowPreview';
import { useChatRow } from './useChatRow';

/** Of every row, its line included: the list finds its way by this. */
export const CHAT_ITEM_HEIGHT = 80;

const AVATAR_WIDTH = Theme.spacing(6);
/** As wide as a pile of three. */
const ICON_WIDTH = 3 * AVATAR_WIDTH - 2 * Theme.spacing(4);

/** Its links are plain text here: a press anywhere opens the chat. */
const Preview = ({ preview: { sender, isOwn, text } }: { preview: ChatRowPreview }) => (
  <Text variant="smallMedium" numberOfLines={2} style={styles.text}>
    {!!sender && <Text style={isOwn && styles.own}>{`${sender} `}</Text>}
    {TextUtil.parseHtml(sender ? quoted(text) : text, inOneParagraph).map((run, index) => (
      <Text key={index} ownDirection={!!sender} style={runLooks[run.tag]}>
        {run.text}
      </Text>
    ))}
  </Text>
);

type Props = {
  id: number;
  /** Set while the backend has yet to confirm it; absent for what the store tells. */
  isMuted?: boolean;
};

/** What a row of the chat list shows. */
export const ChatRow = memo(function ChatRow({ id, isMuted }: Props) {
  const row = useChatRow(id);
  if (!row) return null;
  const { chat, community, preview, title, avatars, dateText, isUnread } = row;

  return (
    // The height is fixed, so a larger font soon has no room.
    <MaxFontScale value={1.1}>
      <View style={styles.row}>
        <GroupChatIcon
          groupChatId={id}
          avatarGroupData={avatars}
          width={AVATAR_WIDTH}
          containerStyle={styles.icon}
        />
        <View style={styles.body}>
          <View style={styles.line}>
            <Text
              variant={isUnread ? 'defaultBold' : 'defaultEmphasized'}
              ownDirection={chat.type !== ChatType.GCDM}
              numberOfLines={1}
              style={[styles.text, styles.title]}
            >
              {title}
            </Text>
            <Text variant="smallMedium" color="cinereous">
              {dateText}
            </Text>
          </View>
          <View style={styles.line}>
            <Preview preview={preview} />
            {(isMuted ?? row.isMuted) && (
              <View role="img" aria-label="Muted">
                <Icons.MutedBrown width={18} height={18} />
              </View>
            )}
            {isUnread && <UnreadDot />}
          </View>
          {!!community && (
            <Text variant="smallEmphasized" color="orange" numberOfLines={1}>
              {community}
            </Text>
          )}
        </View>
      </View>
    </MaxFontScale>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    height: CHAT_ITEM_HEIGHT,
    paddingLeft: Theme.spacing(2),
    gap: Theme.spacing(1.5),
    overflow: 'hidden',
  },
  icon: { width: ICON_WIDTH, alignItems: 'center', justifyContent: 'center' },
  body: {
    flex: 1,
    justifyContent: 'center',
    paddingRight: Theme.spacing(2),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.palette.color.darkCamel,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1) },
  // Or a long word would widen it in the browser.
  text: { flex: 1, minWidth: 0 },
  // Whichever way it is written; a long one is cut at its own end.
  title: { textAlign: 'left' },
  own: Theme.fontsPresets.Bold,
});

const runLooks: Partial<Record<EHTMLTag, TextStyle>> = {
  [EHTMLTag.BOLD]: Theme.fontsPresets.Bold,
  [EHTMLTag.ITALICS]: Theme.fontsPresets.Italic,
};
