import { createContext, use, type ReactNode } from 'react';
import { Platform, Text as NativeText, type TextProps as NativeTextProps } from 'react-native';

import { Theme, type FontPreset, type PaletteColor, type TypographyVariant } from '../../theme';
import { keepNamesInPlace } from './direction';
import { withRoomAbove } from './roomAbove';
import { useTranslate } from './useTranslate';

export type TextProps = Omit<NativeTextProps, 'children'> & {
  variant?: TypographyVariant;
  color?: PaletteColor;
  /** Overrides the weight of the variant. */
  weight?: FontPreset;
  text?: string;
  /** The id of a catalogue text; `defaultMessage` shows when the catalogue lacks it. */
  tx?: string;
  defaultMessage?: string;
  /** For what somebody wrote, such as a message: its own words say whether it starts at the left or at the right. */
  ownDirection?: boolean;
  children?: ReactNode;
};

/** A text within a text takes its look from the outer one. */
const InsideText = createContext(false);

/** How many times larger the phone may make the texts within, where their height is fixed. */
export const MaxFontScale = createContext<number | undefined>(undefined);

/** Android would limit the letters and not their lines, so there these texts keep their size. */
export const useFontLimit = () => {
  const maxFontSizeMultiplier = use(MaxFontScale);

  return Platform.OS === 'android' && maxFontSizeMultiplier
    ? { allowFontScaling: false }
    : { maxFontSizeMultiplier };
};

const CatalogueText = ({ id, defaultMessage = '' }: { id: string; defaultMessage?: string }) =>
  useTranslate()({ id, defaultMessage });

export const Text = ({
  variant,
  color,
  weight,
  text,
  tx,
  defaultMessage,
  ownDirection,
  style,
  children,
  ...rest
}: TextProps) => {
  const isInsideText = use(InsideText);
  const fontLimit = useFontLimit();
  const look = [
    !isInsideText && defaultStyle,
    variant && Theme.typography[variant],
    weight && Theme.fontsPresets[weight],
    color && { color: Theme.palette.color[color] },
    style,
  ];
  const words = text ?? (tx ? <CatalogueText id={tx} defaultMessage={defaultMessage} /> : children);
  const content = ownDirection ? words : keepNamesInPlace(words);
  return (
    <NativeText {...fontLimit} {...rest} style={isInsideText ? look : withRoomAbove(look)}>
      {typeof content === 'string' ? content : <InsideText value>{content}</InsideText>}
    </NativeText>
  );
};

const defaultStyle = { ...Theme.fontsPresets.Regular, color: Theme.palette.color.darkBrown };
