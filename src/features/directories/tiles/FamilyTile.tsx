import { useId, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BaseButton, ExpandableImageView, Text } from '../../../components';
import type { EDirectoryRole } from '../../../constants';
import { getUserChildrenReprForHexagon } from '../../../store/model';
import { Theme } from '../../../theme';
import type { KnownUser } from '../../../types';
import { describedBy } from '../../../utils';
import { getRoleNames, TileDirectoryRoles } from './TileDirectoryRoles';
import { tileSize } from './tileLook';

type Props = {
  family: KnownUser;
  name: string;
  roles: readonly EDirectoryRole[];
  /** A third line. */
  note?: string;
  width: number;
  /** Of the column of texts. */
  textWidth: number;
  childNamesWidth?: number;
  directoryId?: number;
  isImageMirrored?: boolean;
  /** Without it the tile takes no tap; a long press still shows the photo. */
  onPress?: () => void;
  /** The hexagonal picture. */
  children: ReactNode;
};

/** What the own tile and those of the other families share. */
export const FamilyTile = ({
  family,
  name,
  roles,
  note,
  width,
  textWidth,
  childNamesWidth = textWidth,
  directoryId,
  isImageMirrored,
  onPress,
  children,
}: Props) => {
  const captionId = useId();
  const photo = family.originalProfilePhotoUrl || family.profilePhotoUrl;
  const childNames = getUserChildrenReprForHexagon(family, directoryId);
  const details = [childNames, ...getRoleNames(roles), note].filter(Boolean).join(', ');

  return (
    <ExpandableImageView
      usesLongPress
      imageUri={photo ?? undefined}
      disabled={!photo}
      flipImage={isImageMirrored}
    >
      <BaseButton.Pressable
        accessibilityLabel={name}
        {...describedBy(captionId, details)}
        disabled={!onPress}
        onPress={onPress}
        style={[styles.tile, tileSize(width)]}
      >
        <View aria-hidden style={styles.picture}>
          {children}
        </View>
        <View id={captionId} style={[styles.caption, { width: textWidth }]}>
          {!!childNames && (
            <Text
              variant="defaultBold"
              color="white"
              numberOfLines={1}
              style={[styles.onPhoto, { maxWidth: childNamesWidth }]}
            >
              {childNames}
            </Text>
          )}
          <View style={[styles.nameLine, !childNames && childNamesWidth < textWidth && styles.second]}>
            <Text variant="smallBold" color="white" numberOfLines={1} style={[styles.onPhoto, styles.name]}>
              {name}
            </Text>
            <TileDirectoryRoles familyRoles={roles} />
          </View>
          {!!note && (
            <Text variant="smallMedium" color="white" numberOfLines={2} style={styles.note}>
              {note}
            </Text>
          )}
        </View>
      </BaseButton.Pressable>
    </ExpandableImageView>
  );
};

const styles = StyleSheet.create({
  tile: { alignItems: 'center', paddingTop: Theme.spacing(1) },
  // A picture with a border is larger than the tile, and stays centred on it.
  picture: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  caption: { alignItems: 'center', pointerEvents: 'none', userSelect: 'none' },
  onPhoto: {
    textShadowColor: Theme.palette.derivedColor.black(0.7),
    // Without it, iOS draws no shadow at all.
    textShadowOffset: { width: 0, height: 0 },
    textShadowRadius: 3,
  },
  nameLine: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  // A column that is too wide for the top of the hexagon leaves it free when there are no children to name.
  second: { marginTop: Theme.typography.defaultBold.lineHeight },
  name: { flexShrink: 1, lineHeight: 18 },
  note: { marginTop: Theme.spacing(0.5), textAlign: 'center' },
});
