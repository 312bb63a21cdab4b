import { FavoriteBadge } from './FavoriteBadge';
import { FingerBadge } from './FingerBadge';
import { PresetBadge } from './PresetBadge';
import { TextBadge } from './TextBadge';

export const Badge = { Favorite: FavoriteBadge, Finger: FingerBadge, Preset: PresetBadge, Text: TextBadge };
