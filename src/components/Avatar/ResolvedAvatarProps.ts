import type { ImageSource } from 'expo-image';
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import type { IconComponent } from '../IconNode';
import type { EAvatarMaskType } from './maskType';

export type Look = {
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

export type ResolvedAvatarProps = Look & {
  width: number;
  cornerRadius: number;
  /** 0 while there is no border. */
  borderWidth: number;
  textStyle: StyleProp<TextStyle>;
  contentStyle: StyleProp<ViewStyle>;
};
