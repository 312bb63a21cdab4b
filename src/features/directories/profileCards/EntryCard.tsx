import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Avatar, BaseButton, Icons, Text, type IconProps } from '../../../components';
import { Touchable } from '../../../constants';
import { useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { outOfReach, smallHexagonCroppedImage } from '../../../utils';

const { darkCream, lightBuff, white } = Theme.palette.color;

export const PREVIEW_HEIGHT = 220;

/** What the cards of links and of files have in common. */
export type EntryCardProps = {
  senderId?: number | null;
  /** The entry's target. */
  directoryId: number;
  description?: string | null;
  isPinned?: boolean;
  editable?: boolean;
  showDescriptionPlaceholder?: boolean;
};

type HeaderProps = EntryCardProps & {
  onEdit: (place: { rootDirectoryId: number; directoryId: number; directoryProfileId: number }) => void;
};

const Header = ({
  senderId,
  directoryId,
  description,
  editable,
  showDescriptionPlaceholder,
  onEdit,
}: HeaderProps) => {
  const sender = useParameterizedSelector(select.users.byId, senderId ?? undefined);
  const target = useParameterizedSelector(select.selfUser.directoryById, directoryId);
  const targetName = useParameterizedSelector(select.selfUser.communityName, target);
  const root = useParameterizedSelector(select.selfUser.rootForDirectoryId, directoryId);
  const place = root?.profile && {
    rootDirectoryId: root.id,
    directoryId,
    directoryProfileId: root.profile.id,
  };

  return (
    <View style={styles.band}>
      {!!sender?.profilePhotoUrl && (
        <Avatar photo={smallHexagonCroppedImage(sender.profilePhotoUrl)} width={40} />
      )}
      <View style={styles.texts}>
        <Text variant="smallMedium" color="lightBrown" numberOfLines={1}>
          {[sender?.familyName, targetName].filter(Boolean).join(' to ')}
        </Text>
        {showDescriptionPlaceholder ? (
          <Text variant="defaultEmphasized" color="darkCamel">
            Add a short description below
          </Text>
        ) : (
          !!description && (
            <Text ownDirection variant="defaultEmphasized" color="darkBrown">{`"${description}"`}</Text>
          )
        )}
      </View>
      {editable && place && (
        <BaseButton.TouchableOpacity
          accessibilityLabel={`Edit ${description ?? ''}`.trim()}
          hitSlop={Touchable.hitSlop}
          onPress={() => onEdit(place)}
        >
          <Icons.EditPen size={24} />
        </BaseButton.TouchableOpacity>
      )}
    </View>
  );
};

type Props = HeaderProps & {
  preview: ReactNode;
  footer: ReactNode;
  /** What a screen reader calls the footer. */
  openLabel: string;
  openIcon: ComponentType<IconProps>;
  onOpen: () => void;
};

export const EntryCard = ({ preview, footer, openLabel, openIcon: OpenIcon, onOpen, ...entry }: Props) => (
  <View style={styles.shadow}>
    <View style={styles.card}>
      <Header {...entry} />
      {/* Takes no touches, so that the list scrolls over a PDF. */}
      <View {...outOfReach} pointerEvents="none" style={styles.preview}>
        {preview}
      </View>
      <BaseButton.TouchableOpacity
        accessibilityLabel={entry.isPinned ? `${openLabel}, pinned` : openLabel}
        onPress={onOpen}
        style={[styles.band, styles.footer]}
      >
        {entry.isPinned && <Icons.Pin size={20} />}
        <View style={styles.texts}>{footer}</View>
        <OpenIcon size={24} />
      </BaseButton.TouchableOpacity>
    </View>
  </View>
);

const styles = StyleSheet.create({
  shadow: { borderRadius: 16, ...Theme.dropShadow.profileCard },
  card: { borderRadius: 16, backgroundColor: white, overflow: 'hidden' },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(1.25),
    minHeight: 56,
    paddingVertical: Theme.spacing(1.25),
    paddingHorizontal: Theme.spacing(2),
  },
  texts: { flex: 1, gap: 2 },
  preview: { height: PREVIEW_HEIGHT, backgroundColor: lightBuff },
  footer: { backgroundColor: darkCream },
});
