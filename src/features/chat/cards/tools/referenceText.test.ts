import { ChatType, DefaultChatSubtype } from '../../../../types';
import { TextUtil } from '../../../../utils';
import { getReferenceText } from './referenceText';

const { COMMUNITY, FREEFORM } = DefaultChatSubtype;

it.each([
  [ChatType.DEFAULT, FREEFORM, 'A </h> <b>team</b>', 'the “A </h> <b>team</b>” group chat'],
  [ChatType.DEFAULT, COMMUNITY, 'Twenty-one characters', 'the “Twenty-one character...” chat'],
  [ChatType.CARE_ASK, undefined, 'Tuesday', 'a “care ask”'],
])('names a source of type %s, %s', (type, defaultChatSubtype, topic, ending) => {
  const markup = getReferenceText('<b>Osei</b>', ChatType.EVENT, { type, defaultChatSubtype, topic });
  const shown = TextUtil.parseHtml(markup).map(({ text }) => text);

  expect(shown.join('')).toBe(`<b>Osei</b> created this event from ${ending}`);
});
