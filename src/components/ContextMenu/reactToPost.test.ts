import { BackendService } from '../../services';
import { groupChatSlice } from '../../store/slices';
import { makeGroupChat, makePost, makeUser } from '../../store/testing/factories';
import { makeStore } from '../../store/testing/store';
import { Toast } from '../../utils';
import { reactToPost } from './reactToPost';

const self = makeUser({ id: 1 });
const reaction = { id: 3, text: '👍', createdTs: '2026-03-02T09:00:00.000000Z', fromUser: self.id };
const own = { ...reaction, fromUser: self };
const chatWith = (emojiReactions: (typeof reaction)[], _nsVersion: number) =>
  makeGroupChat({ id: 7, posts: [makePost({ id: 5, emojiReactions })], _nsVersion });

beforeEach(() => {
  Toast.queue = [];
  jest.spyOn(console, 'warn').mockReturnValue();
});

it.each([
  ['sent', undefined, [], [reaction]],
  ['taken back', own, [reaction], []],
])(
  'tells that a reaction could not be %s, until news of the post show that it was',
  async (how, given, before, after) => {
    const store = makeStore({ user: self, groupChats: [chatWith(before, 1)] });
    const bringNews = () =>
      store.dispatch(groupChatSlice.actions.updateGroupChat({ data: chatWith(after, 2) }));
    const fail = jest.fn(() => Promise.reject(new Error('lost')));
    jest.spyOn(BackendService, 'createGroupChatPostReaction').mockImplementation(fail);
    jest.spyOn(BackendService, 'removeGroupChatPostReaction').mockImplementation(fail);
    const react = () => store.dispatch(reactToPost(7, 5, '👍', given));

    await react();
    expect(Toast.queue[0]?.props.message).toBe(`Your 👍 could not be ${how}. Please try again.`);
    expect(Toast.queue[0]?.msInView).toBeGreaterThan(0);
    expect(Toast.queue[0]?.isNeeded?.()).toBe(true);
    bringNews();
    expect(Toast.queue[0]?.isNeeded?.()).toBe(false);
  },
);
