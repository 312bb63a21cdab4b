import type { ImageSource } from 'expo-image';
import type { ReactNode } from 'react';
import { Platform, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import type { IconComponent } from '../IconNode';
import { BitmapAvatar } from './BitmapAvatar';
import type { EAvatarMaskType } from './maskType';
import { VectorAvatar } from './VectorAvatar';

const { color } = Theme.palette;

type Look = {
  /** The address of a remote photo. */
  photo?: string;
  /** Vector drawing only. */
  localPhoto?: ImageSource | number;
  showTextOnPhoto?: boolean;
  icon?: IconComponent;
  iconProps?: Record<string, unknown>;
  /** Vector drawing only. */
  iconNode?: ReactNode;
  /** Initials; an element is shown as it is. */
  text?: ReactNode;
  dotIcon?: boolean;
  /** Behind an icon, or the whole hexagon while there is nothing to show in it. */
  color?: string;
  borderVisible?: boolean;
  borderColor?: string;
  isGradient?: boolean;
  /** Vector drawing only. */
  isPulsing?: boolean;
  maskType?: EAvatarMaskType;
  isThumbVisible?: boolean;
  thumbBadgeSize?: number;
  thumbStyles?: StyleProp<ViewStyle>;
  isFavoriteVisible?: boolean;
  favoriteBadgeSize?: number;
  favoriteStyles?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** Vector drawing: the height fits the width with the border. */
  shouldUseOutWidthForHeight?: boolean;
  /** Bitmap drawing: cuts the photo to a hexagon. Without it, the photo is one that the backend has cut. */
  hexagonView?: boolean;
};

type Props = Look & {
  /** The border included. */
  width?: number;
  cornerRadius?: number;
  borderWidth?: number;
  isActive?: boolean;
  textStyle?: StyleProp<TextStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  overrideAndroidImplementation?: boolean;
};

export type ResolvedAvatarProps = Look & {
  width: number;
  cornerRadius: number;
  /** 0 while there is no border. */
  borderWidth: number;
  textStyle: StyleProp<TextStyle>;
  contentStyle: StyleProp<ViewStyle>;
};

export const Avatar = ({
  width,
  cornerRadius,
  borderWidth,
  isActive,
  textStyle,
  textContainerStyle,
  overrideAndroidImplementation,
  ...look
}: Props) => {
  // Masking costs too much on Android to do it for every row of a list.
  const Drawing = Platform.OS === 'android' && !overrideAndroidImplementation ? BitmapAvatar : VectorAvatar;
  return (
    <Drawing
      {...look}
      width={width || 50}
      cornerRadius={cornerRadius ?? 6}
      borderWidth={look.borderVisible ? borderWidth || 3 : 0}
      contentStyle={[contentLook, textContainerStyle, isActive && activeContent]}
      textStyle={[textLook, textStyle, isActive && activeText]}
    />
  );
};

const contentLook: ViewStyle = {
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: color.lightYellow,
};
const activeContent: ViewStyle = { backgroundColor: color.lightCamel };
const textLook: TextStyle = { ...Theme.fontsPresets.Bold, color: color.white, textAlign: 'center' };
const activeText: TextStyle = { backgroundColor: color.lightOrange };
