import { Prompt } from '../Prompt';

/** The cards that any feature can show. A card that knows a feature's records stays with its feature. */
export const Card = { Prompt };
