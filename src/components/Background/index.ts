import { Base } from './Base';
import { Gradient } from './Gradient';
import { Picture } from './Picture';

export const Background = { Base, Gradient, Picture };
