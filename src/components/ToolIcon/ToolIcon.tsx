import { Theme } from '../../theme';
import { Avatar } from '../Avatar';
import { Icons } from '../Icons';

const { lightOrange, vibrantBrown } = Theme.palette.color;

const looks = {
  event: { icon: Icons.WhiteEvent, color: lightOrange },
  fyi: { icon: Icons.WhiteFYI, color: vibrantBrown },
};

/** Tells a get-together from an FYI at a glance. */
export const ToolIcon = ({ kind }: { kind: keyof typeof looks }) => (
  <Avatar {...looks[kind]} overrideAndroidImplementation width={36} iconProps={{ width: 20, height: 20 }} />
);
