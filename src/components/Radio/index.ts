import { Base } from './Base';
import { Square } from './Square';
import { Tristate } from './Tristate';

export { ERadioState } from './Tristate';

export const Radio = { Base, Square, Tristate };
