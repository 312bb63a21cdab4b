import { InfoMessage } from './InfoMessage';
import { Metadata } from './Metadata';
import { MiniMessage } from './MiniMessage';
import { PastReaction } from './PastReaction';
import { ServerInfoMessage } from './ServerInfoMessage';

export { IRLTemplateCard } from './IRLTemplateCard';

/** What the chat of a get-together shows besides posts. */
export const AvailabilityMessage = {
  Server: ServerInfoMessage,
  Info: InfoMessage,
  Mini: MiniMessage,
  PastReaction,
  Metadata,
};
