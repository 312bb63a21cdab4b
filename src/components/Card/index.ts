import { Prompt } from '../Prompt';
import { CommunityCard } from './CommunityCard';
import { TimeSlotOptionCard } from './TimeSlotOptionCard';

/** The cards that any feature can show. A card that knows a feature's records stays with its feature. */
export const Card = { Community: CommunityCard, Prompt, TimeSlotOption: TimeSlotOptionCard };
