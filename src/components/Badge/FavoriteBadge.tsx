import { Theme } from '../../theme';
import { Icons } from '../Icons';
import { Chip, type ChipProps } from './Chip';

const { white, lightOrange } = Theme.palette.color;

export const FavoriteBadge = (props: ChipProps) => (
  <Chip {...props} icon={Icons.Star} color={lightOrange} look={{ fill: white, stroke: white }} />
);
