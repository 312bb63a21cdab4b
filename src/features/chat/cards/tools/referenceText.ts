import { ChatType, ChatTypeLabel, DefaultChatSubtype, type GroupChat } from '../../../../types';
import { quoted, TextUtil } from '../../../../utils';

const TOPIC_LENGTH = 20;

type Source = Pick<GroupChat, 'type' | 'topic' | 'defaultChatSubtype'>;

/** Says in markup from which chat a tool was made. */
export const getReferenceText = (who: string, toolType: ChatType, source: Source): string => {
  const start = `${TextUtil.escapeMarkup(who)} created this ${ChatTypeLabel[toolType]}`;
  if (source.type !== ChatType.DEFAULT) return `${start} from a “<h>${ChatTypeLabel[source.type]}</h>”`;

  const topic = quoted(TextUtil.escapeMarkup(TextUtil.clip(source.topic, TOPIC_LENGTH)));
  const noun = source.defaultChatSubtype === DefaultChatSubtype.FREEFORM ? 'group chat' : 'chat';

  return `${start} from the “<h>${topic}</h>” ${noun}`;
};
