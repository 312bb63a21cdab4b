import { BackendService } from '../../../services';
import { groupChatSlice, minimalUserSlice, resetUserData, userSlice } from '../../../store/slices';
import { makeGroupChat, makeMembership, makeMinimalUser, makeUser } from '../../../store/testing/factories';
import { makeStore } from '../../../store/testing/store';
import { ChatType } from '../../../types';
import { openDirectMessage } from './openDirectMessage';

jest.mock('../../../store/store', () => ({}));

const other = makeMinimalUser();

const begin = () => {
  let loseAnswer = () => {};
  jest.spyOn(BackendService, 'createGroupChat').mockReturnValue(
    new Promise((_, reject) => {
      loseAnswer = () => reject(new Error('no answer'));
    }),
  );
  const store = makeStore({ user: makeUser({ id: 1 }), minimalUser: { [other.id]: other } });
  const opening = store.dispatch(openDirectMessage(other.id, store.subscribe));
  const bringChat = (selfId: number) => {
    const memberships = [selfId, other.id].map(user => makeMembership({ user }));
    const data = makeGroupChat({ id: 7, type: ChatType.GCDM, memberships });
    store.dispatch(groupChatSlice.actions.updateGroupChat({ data }));
  };

  return { store, opening, bringChat, loseAnswer: () => loseAnswer() };
};

it('gives a new chat as soon as there is news of it, whatever becomes of the answer', async () => {
  const { opening, bringChat, loseAnswer } = begin();
  bringChat(1);
  loseAnswer();

  await expect(opening).resolves.toMatchObject({ id: 7 });
});

it('never gives the chat of the next account', async () => {
  const { store, opening, bringChat, loseAnswer } = begin();
  store.dispatch(resetUserData());
  store.dispatch(userSlice.actions.updateLocalUser(makeUser({ id: 2 })));
  store.dispatch(minimalUserSlice.actions.setMinimalUsers([other]));
  bringChat(2);
  loseAnswer();

  await expect(opening).rejects.toThrow('no answer');
});
