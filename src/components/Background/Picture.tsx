import { Image, type ImageRequireSource } from 'react-native';

import { Base } from './Base';

type Props = {
  source: ImageRequireSource;
  /** Shows until the picture does. */
  color: string;
};

/** A picture behind a whole screen. */
export const Picture = ({ source, color }: Props) => (
  <Base style={{ backgroundColor: color }}>
    <Image source={source} style={{ width: '100%', height: '100%' }} resizeMode="cover" />
  </Base>
);
