import { Check } from './Check';
import { InfoMessage } from './InfoMessage';
import { Member } from './Member';
import { Thumbs } from './Thumbs';
import { Touchable } from './Touchable';

export { CloseButton } from './CloseButton';
export type { IconComponent } from './Touchable';

export const IconNode = { Check, InfoMessage, Member, Thumbs, Touchable };
