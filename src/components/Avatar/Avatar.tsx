import { Platform, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { MaxFontScale } from '../Text';
import { BitmapAvatar } from './BitmapAvatar';
import type { Look } from './ResolvedAvatarProps';
import { VectorAvatar } from './VectorAvatar';

const { color } = Theme.palette;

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

/** A decoration: screen readers hear the name beside it, or the control around it. */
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
    <MaxFontScale value={1.1}>
      <Drawing
        {...look}
        width={width || 50}
        cornerRadius={cornerRadius ?? 6}
        borderWidth={look.borderVisible ? borderWidth || 3 : 0}
        contentStyle={[contentLook, textContainerStyle, isActive && activeContent]}
        textStyle={[textLook, textStyle, isActive && activeText]}
      />
    </MaxFontScale>
  );
};

const contentLook: ViewStyle = {
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: color.cream,
};
const activeContent: ViewStyle = { backgroundColor: color.lightCamel };
const textLook: TextStyle = { ...Theme.fontsPresets.Bold, color: color.darkBrown, textAlign: 'center' };
const activeText: TextStyle = { backgroundColor: color.lightOrange };
