import {
  View,
  type NativeSyntheticEvent,
  type StyleProp,
  type TextLayoutEventData,
  type TextStyle,
} from 'react-native';

import { EHTMLTag } from '../../constants';
import type { Gradient } from '../../platform/gradientText';
import { Theme } from '../../theme';
import { TextUtil, type TextTransformMap, UrlUtil } from '../../utils';
import { GradientText } from '../Gradient';
import { Text } from '../Text';
import { LinkText, type LinkProps } from './LinkText';
import { useOpenLink } from './useOpenLink';

type Props = LinkProps &
  Partial<Pick<Gradient, 'colors' | 'start' | 'end'>> & {
    /** May carry the display markup. */
    text: string;
    baseStyle?: StyleProp<TextStyle>;
    containerTextStyle?: StyleProp<TextStyle>;
    numberOfLines?: number;
    /** What a tag adds to the look of its runs. */
    styleMap?: Partial<Record<EHTMLTag, StyleProp<TextStyle>>>;
    /** Makes the runs of a tag pressable; anchors open their address. */
    onPressMap?: Partial<Record<EHTMLTag, () => void>>;
    /**
     * Only the app's own texts may hide an address behind words. In those of others, words that are not the address
     * have it "addressed" behind them, or the anchor is "inert": plain words, as where a line may be cut.
     */
    anchors?: 'addressed' | 'inert';
    textTransformMap?: TextTransformMap;
    /** Leaves out the look that the tags have by themselves. */
    disableCustomStyles?: boolean;
    selectable?: boolean;
    /** As that of `Text`. */
    ownDirection?: boolean;
    /** Also finds the bare addresses in the text. */
    linkTextEnabled?: boolean;
    /** Fills the text with the gradient of `colors`, `start` and `end`. */
    shouldFadeOutText?: boolean;
    handleTextLayout?: (event: NativeSyntheticEvent<TextLayoutEventData>) => void;
  };

export const HtmlText = ({
  text,
  baseStyle,
  containerTextStyle,
  numberOfLines,
  styleMap,
  onPressMap,
  anchors,
  textTransformMap,
  disableCustomStyles,
  selectable,
  ownDirection,
  linkTextEnabled,
  shouldFadeOutText,
  colors,
  start,
  end,
  handleTextLayout,
  ...linkProps
}: Props) => {
  const openLink = useOpenLink();

  // In others' texts nothing is closed to the search for links.
  const parse = linkTextEnabled && !anchors ? TextUtil.parseClosed : TextUtil.parseHtml;

  const markup = textTransformMap?.[EHTMLTag.PARAGRAPH] ? text : TextUtil.endParagraphs(text);

  const runs = parse(markup, textTransformMap).map(({ tag, text: runText, attrsMap }, index) => {
    const href = tag === EHTMLTag.ANCHOR && attrsMap.href ? UrlUtil.withScheme(attrsMap.href) : undefined;
    const isLink = !!href && anchors !== 'inert' && UrlUtil.isOpenableLink(href);
    const onPress = isLink ? () => openLink(href) : onPressMap?.[tag];
    return (
      <Text
        key={index}
        accessibilityRole={onPress && 'link'}
        onPress={onPress}
        suppressHighlighting={tag !== EHTMLTag.ANCHOR}
        selectable={selectable !== false}
        ownDirection={ownDirection}
        style={[
          baseLook,
          baseStyle,
          !disableCustomStyles && (!href || isLink) && looks[tag],
          styleMap?.[tag],
        ]}
      >
        {anchors === 'addressed' && href ? UrlUtil.withShortAddress(runText, href) : runText}
      </Text>
    );
  });

  const paragraph = () => {
    const shared = { numberOfLines, selectable, onTextLayout: handleTextLayout, style: containerTextStyle };
    if (!shouldFadeOutText) return <Text {...shared}>{runs}</Text>;
    if (!colors || !start || !end) throw new Error('Dev error: color, start and end are required');
    return (
      <GradientText {...shared} ellipsizeMode="clip" colors={colors} start={start} end={end}>
        {runs}
      </GradientText>
    );
  };

  return linkTextEnabled ? (
    <LinkText {...linkProps}>
      <View style={{ flexShrink: 1 }}>{paragraph()}</View>
    </LinkText>
  ) : (
    paragraph()
  );
};

const { color } = Theme.palette;

const baseLook: TextStyle = {
  ...Theme.fontsPresets.Medium,
  fontSize: Theme.spacing(2),
  color: color.darkBrown,
};

const looks: Partial<Record<EHTMLTag, TextStyle>> = {
  [EHTMLTag.BOLD]: Theme.fontsPresets.Bold,
  [EHTMLTag.HIGHLIGHTED]: { color: color.lightOrange },
  [EHTMLTag.UNDERLINED]: { textDecorationLine: 'underline' },
  [EHTMLTag.MUTED]: { ...Theme.fontsPresets.Regular, color: color.lightBrown },
  [EHTMLTag.ITALICS]: Theme.fontsPresets.Italic,
  [EHTMLTag.ANCHOR]: { color: color.orange },
};
