import type { ComponentProps } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { CommonUtil, HexagonUtil } from '../../utils';
import { Avatar, EAvatarMaskType } from '../Avatar';
import { Icons } from '../Icons';
import { MaxFontScale, Text } from '../Text';

type AvatarProps = ComponentProps<typeof Avatar>;

export type FacepileItem = Pick<AvatarProps, 'photo' | 'icon' | 'iconProps'> & {
  /** Shown when there is no photo. */
  initials?: string;
  /** In place of the group's border colour. */
  tileBorderColor?: string;
  /** Gets the thumbs badge. */
  isJoiner?: boolean;
};

type Props = Pick<
  AvatarProps,
  | 'borderVisible'
  | 'borderWidth'
  | 'borderColor'
  | 'textStyle'
  | 'textContainerStyle'
  | 'isActive'
  | 'thumbBadgeSize'
  | 'maskType'
  | 'overrideAndroidImplementation'
> & {
  photoOrInitials: readonly FacepileItem[];
  /** When more people remain, the last of these places counts them. */
  maxShownAvatars: number;
  /** Of each avatar. */
  width: number;
  /** Negative values let the avatars overlap. */
  gap?: number;
  plusTextStyle?: StyleProp<TextStyle>;
  /** Shows a face behind the count. */
  useAvatarInLastPosition?: boolean;
  hideRemainingUserCount?: boolean;
  hasInset?: boolean;
  /** For people with neither photo nor initials. */
  shouldUseUnknownImage?: boolean;
  style?: StyleProp<ViewStyle>;
};

const INSET = 6;

/** How many people get a place of their own, and how many the last place counts. */
const divide = (count: number, places: number) =>
  count > places ? { shown: places - 1, remaining: count - places + 1 } : { shown: count, remaining: 0 };

/** A row of faces. */
export const AvatarGroup = ({
  photoOrInitials,
  maxShownAvatars,
  width,
  gap = 0,
  plusTextStyle,
  useAvatarInLastPosition = false,
  hideRemainingUserCount = false,
  hasInset = false,
  shouldUseUnknownImage = false,
  style,
  maskType,
  borderColor,
  ...look
}: Props) => {
  const { shown, remaining } = divide(photoOrInitials.length, maxShownAvatars);
  const countText = (
    <MaxFontScale value={1.1}>
      <Text style={[styles.count, useAvatarInLastPosition && styles.overFace, plusTextStyle]}>
        {hideRemainingUserCount ? '...' : `+${remaining}`}
      </Text>
    </MaxFontScale>
  );

  return (
    <View style={[styles.row, style]}>
      {photoOrInitials.slice(0, shown).map((person, index) => {
        const { photo, initials, icon, iconProps, tileBorderColor, isJoiner } = person;
        const isInset = hasInset && index === 0;
        const lowered = isInset && styles.lowered;

        return (
          <View key={CommonUtil.generateKey(photo, index)} style={index > 0 && { marginLeft: gap }}>
            {shouldUseUnknownImage && !photo && !initials ? (
              <Icons.UserHexagonDot width={width} height={HexagonUtil.heightFromWidth(width)} />
            ) : (
              <Avatar
                {...look}
                width={isInset ? width - INSET : width}
                photo={photo}
                text={initials}
                icon={icon}
                iconProps={iconProps}
                maskType={maskType}
                borderColor={tileBorderColor ?? borderColor}
                isThumbVisible={isJoiner}
                thumbStyles={lowered}
                favoriteStyles={lowered}
              />
            )}
          </View>
        );
      })}
      {remaining > 0 && (
        <View style={shown > 0 && { marginLeft: gap }}>
          <Avatar
            {...look}
            width={width}
            borderColor={borderColor}
            color={Theme.palette.color.lightYellow}
            text={useAvatarInLastPosition ? undefined : countText}
            photo={useAvatarInLastPosition ? photoOrInitials[maxShownAvatars]?.photo : undefined}
            maskType={useAvatarInLastPosition ? EAvatarMaskType.DARK : undefined}
          />
          {useAvatarInLastPosition && <View style={styles.overTile}>{countText}</View>}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center' },
  lowered: { bottom: -2.5 },
  overTile: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  count: {
    ...Theme.fontsPresets.Bold,
    fontSize: 16,
    lineHeight: 20,
    // Three digits are wider than the smallest faces. Broken, the number would lose its last one.
    marginHorizontal: -8,
    color: Theme.palette.color.darkBrown,
    textAlign: 'center',
  },
  overFace: { color: Theme.palette.color.white },
});
