import { ChatButton } from './ChatButton';
import { Description } from './Description';
import { EditLink, Header } from './Header';
import { Panel } from './Panel';
import { TimeAndPlace } from './TimeAndPlace';

/** What the sheets of an FYI and of a get-together are made of. */
export const DetailSheet = { Panel, Header, EditLink, TimeAndPlace, Description, ChatButton };
