import { Children, cloneElement, isValidElement, type ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { UrlUtil } from '../../utils';
import { Text } from '../Text';
import { splitAtLinks, type Run } from './splitAtLinks';
import { useOpenLink } from './useOpenLink';

export type LinkProps = {
  linkStyle?: StyleProp<TextStyle>;
  /** Another label for a link, by the label it would have. */
  hyperlinksMap?: Record<string, string>;
  /** Shows each link in full, which is then its key in `hyperlinksMap` too. */
  shouldNotClipLink?: boolean;
  /** Takes over the press on links of a scheme, say "mailto", and receives what follows the scheme. */
  linkHandler?: Record<string, (target: string) => void>;
};

type Props = LinkProps & { children?: ReactNode };

const schemeOf = (link: string) => link.split(':')[0] ?? '';

const shortForm = (link: string) => {
  switch (schemeOf(link)) {
    case 'http':
    case 'https':
      return UrlUtil.clipUrl(link);
    case 'mailto':
      return link.replace('mailto:', '');
    default:
      return link;
  }
};

const labelOf = (link: string, { shouldNotClipLink, hyperlinksMap }: LinkProps) => {
  if (!shouldNotClipLink && UrlUtil.isSupportedLocalLink(link)) {
    const { repr } = UrlUtil.extractUrlArgs(link);
    // Other words than an address, or the link would seem to lead there.
    if (repr && UrlUtil.findLinks(repr).length === 0) return repr;
  }
  const address = UrlUtil.spellAddress(link);
  const label = shouldNotClipLink ? address : shortForm(address);
  return hyperlinksMap?.[label] ?? label;
};

type Inner = { children?: ReactNode; accessibilityRole?: string };

const isLink = ({ props }: { props: Inner }) => props.accessibilityRole === 'link';

const runsOf = (node: ReactNode, isOfLink = false): Run[] =>
  Children.toArray(node).flatMap(child => {
    if (typeof child === 'string') return { text: UrlUtil.withoutOverrides(child), isLink: isOfLink };
    return isValidElement<Inner>(child) ? runsOf(child.props.children, isOfLink || isLink(child)) : [];
  });

/** Makes the addresses found anywhere in the texts among its children pressable. */
export const LinkText = ({ children, ...options }: Props) => {
  const openLink = useOpenLink();

  const press = (link: string) => {
    const handler = options.linkHandler?.[schemeOf(link)];
    if (handler) handler(link.split(':')[1] ?? '');
    else openLink(link);
  };

  const shown = splitAtLinks(runsOf(children)).values();

  /** The next run: `scan` meets them in the order of `runsOf`. */
  const draw = () =>
    shown.next().value?.map((piece, index) =>
      typeof piece === 'string' ? (
        piece
      ) : (
        <Text
          key={index}
          accessibilityRole="link"
          color="orange"
          style={options.linkStyle}
          onPress={() => press(piece.url)}
        >
          {labelOf(piece.url, options)}
        </Text>
      ),
    );

  const scan = (node: ReactNode): ReactNode =>
    Children.map(node, child => {
      if (typeof child === 'string') return draw();
      if (!isValidElement<Inner>(child)) return child;
      const { children: inner } = child.props;
      if (inner === undefined || typeof inner === 'function') return child;
      return cloneElement(child, undefined, scan(inner));
    });

  return scan(children);
};
