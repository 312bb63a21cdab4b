import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { Avatar, BaseButton, Separator, Text } from '../../../components';
import { Touchable } from '../../../constants';
import { useCloseScreens } from '../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { formatSlotLines, type CareSlotGroup } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { smallHexagonCroppedImage, TextUtil } from '../../../utils';
import { ToolChatHeader } from '../../chat';
import { useChatCreatorDetails } from '../../get-togethers';
import { CaptionedGroup } from '../CaptionedGroup';

export type SwapHeaderProps = {
  chatId?: number;
  parentGroupChat?: number | null;
  /** Such as "Care ask". */
  swapType: string;
  swapTypeIcon: ReactElement;
  slotGroups: CareSlotGroup[];
  onEditPressed: () => void;
};

/** Without `onDelete` there is no button for it. */
type Props = SwapHeaderProps & { onDelete?: () => void };

const Creator = ({ chatId }: Pick<Props, 'chatId'>) => {
  const chat = useParameterizedSelector(select.groupChats.byId, chatId);
  const { title, subtitle, photo, photoAlt } = useChatCreatorDetails(chat);

  return (
    <View style={styles.person}>
      <Avatar
        width={36}
        photo={smallHexagonCroppedImage(photo)}
        text={TextUtil.formatNonUserName(photoAlt)}
      />
      <View style={styles.share}>
        <Text variant="smallBold" numberOfLines={1} style={styles.line} text={title} />
        {!!subtitle && <Text variant="smallMedium" color="lightBrown" numberOfLines={1} text={subtitle} />}
      </View>
    </View>
  );
};

/** Sums a care tool up above its chat. */
export const SwapChatHeader = ({
  chatId,
  parentGroupChat,
  swapType,
  swapTypeIcon,
  slotGroups,
  onEditPressed,
  onDelete,
}: Props) => {
  const close = useCloseScreens();
  const audience = useAppSelector(state => {
    const parent = select.groupChats.byId(state, parentGroupChat);

    return parent?.isExplicitEveryoneChat
      ? select.selfUser.communityName(state, parent.directory)
      : parent?.topic;
  });

  return (
    <ToolChatHeader
      icon={swapTypeIcon}
      title={<Text variant="defaultBold" color="darkBrown" text={swapType} />}
      hint="Tap for care settings"
      onPress={onEditPressed}
      onClose={() => close()}
    >
      <Separator />
      <View style={styles.row}>
        {slotGroups.map(({ title, slotOptions }) => (
          <CaptionedGroup key={title} title={title} style={styles.share}>
            {formatSlotLines(slotOptions).map(line => (
              <Text key={line} variant="smallEmphasized" text={line} />
            ))}
          </CaptionedGroup>
        ))}
      </View>
      <View style={[styles.row, styles.people]}>
        <CaptionedGroup title="Proposed by" style={styles.share}>
          <Creator chatId={chatId} />
        </CaptionedGroup>
        <CaptionedGroup title="Visible to" style={styles.audience}>
          <Text
            ownDirection
            variant="smallBold"
            numberOfLines={2}
            style={styles.audienceName}
            text={audience ?? ''}
          />
        </CaptionedGroup>
      </View>
      {onDelete && (
        <BaseButton.TouchableOpacity hitSlop={Touchable.hitSlop} onPress={onDelete} style={styles.delete}>
          <Text variant="smallBold" color="lightRed" text="Delete" />
        </BaseButton.TouchableOpacity>
      )}
    </ToolChatHeader>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Theme.spacing(1) },
  share: { flex: 1 },
  people: { marginTop: Theme.spacing(1.5) },
  person: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(0.75) },
  line: { lineHeight: 18 },
  audience: { maxWidth: '40%', alignItems: 'flex-end' },
  audienceName: { textAlign: 'right' },
  delete: { alignSelf: 'flex-end' },
});
