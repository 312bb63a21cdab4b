import { FavoriteBadge, FingerBadge } from './IconBadges';
import { PresetBadge } from './PresetBadge';
import { TextBadge } from './TextBadge';

export const Badge = { Favorite: FavoriteBadge, Finger: FingerBadge, Preset: PresetBadge, Text: TextBadge };
