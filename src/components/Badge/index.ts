import { Favorite } from './Favorite';
import { Finger } from './Finger';
import { Preset } from './Preset';
import { Text } from './Text';

export const Badge = { Favorite, Finger, Preset, Text };
