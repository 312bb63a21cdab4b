import { Theme } from '../../theme';
import { Icons } from '../Icons';

const SIZE = Theme.spacing(3);

/** The glyph beside an info message; most kinds have none. */
export const InfoMessage = ({ type }: { type?: string }) => {
  switch (type) {
    case 'cycle':
    case 'history':
      return <Icons.Cycle width={SIZE} height={SIZE} />;
    case 'fingers':
      return <Icons.ThumbsFilled width={SIZE} height={SIZE} fill={Theme.palette.color.white} />;
    default:
      return null;
  }
};
