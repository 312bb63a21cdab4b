import { Base } from './Base';
import { GradientBackground } from './GradientBackground';
import { Picture } from './Picture';

export const Background = { Base, Gradient: GradientBackground, Picture };
