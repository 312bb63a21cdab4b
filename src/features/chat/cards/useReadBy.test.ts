import { EPostType } from '../../../constants';
import { makeGroupChat, makeMembership, makePost, makeUser } from '../../../store/testing/factories';
import { makeStore } from '../../../store/testing/store';
import { ChatType, type PendingMessage } from '../../../types';
import { getReadByLabel } from './useReadBy';

const [SELF, CHAT, OLDER, NEWEST] = [1, 7, 70, 71];
const at = (hour: number) => `2026-03-02T0${hour}:00:00.000000Z`;

/** The other families last read the chat at the given hours; the newest own post is of 5 o'clock. */
const read = (
  hours: number[],
  { type = ChatType.DEFAULT, post = EPostType.MESSAGE, isSending = false } = {},
) => {
  const memberships = [SELF, ...hours.map((_, index) => index + 2)].map((user, index) =>
    makeMembership({ user, groupChat: CHAT, lastReadTs: at(index === 0 ? 9 : hours[index - 1]!) }),
  );
  const posts = [
    makePost({ id: OLDER, fromUser: SELF, createdTs: at(4) }),
    makePost({ id: NEWEST, fromUser: SELF, createdTs: at(5), type: post }),
  ];
  const pending: PendingMessage = { id: 1, groupChatId: CHAT, type: EPostType.MESSAGE, createdTs: at(9) };

  return makeStore({
    user: makeUser({ id: SELF }),
    groupChats: [makeGroupChat({ id: CHAT, type, memberships, posts })],
    groupChatMemberships: memberships,
    pendingMessages: { groupChatPendingMessage: isSending ? [pending] : [] },
  }).getState();
};

it.each([
  ['nobody yet', read([4, 4, 4]), ''],
  ['some', read([6, 4, 6]), 'Read by 2'],
  ['all', read([6, 6, 6]), 'Read by everyone'],
  ['a photo', read([6, 4], { post: EPostType.PHOTO }), 'Seen by 1'],
  ['the other family', read([6], { type: ChatType.GCDM }), 'Read'],
  ['while the next one is on its way', read([6, 6], { isSending: true }), ''],
])('tells how far the newest own post was read: %s', (_, state, label) => {
  expect(getReadByLabel(state, CHAT, NEWEST)).toBe(label);
  expect(getReadByLabel(state, CHAT, OLDER)).toBe('');
});
