import { Base } from './Base';
import { SquareRadio } from './SquareRadio';
import { Tristate } from './Tristate';

export { ERadioState } from './Tristate';

export const Radio = { Base, Square: SquareRadio, Tristate };
