import { Children, cloneElement, isValidElement, type ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { UrlUtil } from '../../utils';
import { Text } from '../Text';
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

/** Makes the addresses found anywhere in the texts among its children pressable. */
export const LinkText = ({ children, ...options }: Props) => {
  const openLink = useOpenLink();

  const press = (link: string) => {
    const handler = options.linkHandler?.[schemeOf(link)];
    if (handler) handler(link.split(':')[1] ?? '');
    else openLink(link);
  };

  const withLinks = (written: string): ReactNode => {
    const text = UrlUtil.withoutOverrides(written);
    const found = UrlUtil.findLinks(text);
    if (found.length === 0) return text;
    const pieces: ReactNode[] = [];
    let end = 0;
    for (const { index, lastIndex, url } of found) {
      pieces.push(
        text.slice(end, index),
        <Text
          key={index}
          accessibilityRole="link"
          color="orange"
          style={options.linkStyle}
          onPress={() => press(url)}
        >
          {labelOf(url, options)}
        </Text>,
      );
      end = lastIndex;
    }
    return [...pieces, text.slice(end)];
  };

  const scan = (node: ReactNode): ReactNode =>
    Children.map(node, child => {
      if (typeof child === 'string') return withLinks(child);
      if (!isValidElement<{ children?: ReactNode; accessibilityRole?: string }>(child)) return child;
      const { children: inner, accessibilityRole } = child.props;
      // What is a link already keeps its own target.
      if (accessibilityRole === 'link' || inner === undefined || typeof inner === 'function') return child;
      return cloneElement(child, undefined, scan(inner));
    });

  return scan(children);
};
