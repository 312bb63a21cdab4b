import { Accept } from './Accept';
import { DateAndLocation } from './DateAndLocation';
import { Participants } from './Participants';
import { Reply } from './Reply';
import { Title } from './Title';

export { ACCEPT_HEIGHT } from './Accept';

/** What every card and sheet of a get-together is made of. */
export const CardComponents = { Title, Accept, Reply, Participants, DateAndLocation };
