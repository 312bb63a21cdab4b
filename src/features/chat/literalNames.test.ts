import { EPostType } from '../../constants';
import {
  getChatRowMessage,
  getGroupChatMessages,
  type ActionItem,
  type ResolvedFyi,
} from '../../store/model';
import { makePost, makeUser } from '../../store/testing/factories';
import { ChatType, type GroupChatPost } from '../../types';
import { TextUtil, UrlUtil } from '../../utils';
import { getActionText } from './cards/actionText';
import { getFyiItems } from './FyiMessaging/fyiItems';

const name = '<b>Li</h>: a.us';
const li = makeUser({ id: 2, familyName: name });

const itemOf = (post: Partial<GroupChatPost>) => {
  const maps = {
    userMap: { 2: li },
    a10yMap: {},
    careAskMap: {},
    careOfferMap: {},
    careSwapMap: {},
    fyiMap: {},
  };
  const source = { chatId: 7, pendingMessages: [], translations: {}, selfUser: makeUser({ id: 1 }), maps };
  const posts = [makePost({ fromUser: 2, ...post })];

  return getGroupChatMessages({ ...source, posts }, { includeActions: true, includeEvents: true })[0]!;
};
const lineOf = (post: Partial<GroupChatPost>, other?: string) =>
  getActionText({ item: itemOf(post) as ActionItem, other });

const { EMAIL, EVENT, FYI_ACTION, GC_ACTION } = EPostType;
const row = { type: ChatType.DEFAULT, isEveryoneChat: false, isCreatedByMe: false, directoryName: name };

const lines: [markup: string | null | undefined, shown: string][] = [
  [lineOf({ type: GC_ACTION, gcAction: { type: 'MEMBER_EXITED', actionUser: 2 } }), `${name} left`],
  [lineOf({ type: GC_ACTION, gcAction: { type: 'MEMBER_REMOVED' } }, name), `${name} were removed`],
  [lineOf({ type: FYI_ACTION, fyiAction: { type: 'CREATED', actionUser: 2 } }), `${name} created this fyi`],
  [lineOf({ type: EVENT, relatedTool: null }), `${name} deleted their event`],
  [
    (getFyiItems({ id: 1 } as ResolvedFyi, name).at(-1) as ActionItem).text,
    `This chat is visible to everyone in ${name}`,
  ],
];

it.each([
  ...lines,
  [itemOf({ type: EMAIL, emailData: { subject: 'a <u>b</u>' } }).label, 'a <u>b</u>'],
  [getChatRowMessage({ ...row, isEveryoneChat: true }), `This is a thread with everyone in ${name}`],
  [getChatRowMessage({ ...row, creatorFamilyName: name }), `${name} created this chat`],
])('%#: shows names and topics as they were typed', (markup, shown) => {
  expect(TextUtil.toPlainText(markup ?? '')).toBe(shown);
});

it.each(lines)('%#: has no link in a name', markup => {
  const runs = TextUtil.parseClosed(markup ?? '');

  expect(runs.flatMap(({ text }) => UrlUtil.findLinks(text))).toEqual([]);
});
