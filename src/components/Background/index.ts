import { Base } from './Base';
import { Gradient } from './Gradient';

export const Background = { Base, Gradient };
