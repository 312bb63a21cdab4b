import { Sketch } from '../../../utils';
import type { ChatChanges } from '../ParticipantPicker';

/** Of both steps to a new chat. */
export const newChat = new Sketch<ChatChanges>();
