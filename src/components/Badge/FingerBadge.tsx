import { Theme } from '../../theme';
import { Icons } from '../Icons';
import { Chip, type ChipProps } from './Chip';

const { white, lightOrange } = Theme.palette.color;

export const FingerBadge = (props: ChipProps) => (
  <Chip {...props} icon={Icons.Thumbs} color={white} look={{ stroke: lightOrange }} />
);
