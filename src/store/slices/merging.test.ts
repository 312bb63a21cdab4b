import type { UnknownAction } from '@reduxjs/toolkit';

import {
  makeAvailability,
  makeCareAsk,
  makeCareOffer,
  makeCareSwap,
  makeCommunityFyi,
  makeFriendship,
  makeGroupChat,
  makeMembership,
} from '../testing/factories';
import {
  availabilitySlice,
  careAskSlice,
  careOfferSlice,
  careSwapSlice,
  communityFyiSlice,
  friendSlice,
  gcmSlice,
  groupChatSlice,
  rootReducer,
} from './index';

type State = ReturnType<typeof rootReducer>;
type Kind<Entry> = {
  held: (state: State) => Entry[];
  idOf: (entry: Entry) => number;
  make: (id: number, version: number) => Entry;
  /** One of the ways in which a stored record changes. */
  change?: (entry: Entry, version: number) => Entry;
  list: (entries: Entry[], before?: Entry[]) => UnknownAction;
  /** Absent where every news comes as a list. */
  item?: (entry: Entry, before?: Entry[]) => UnknownAction;
  drop?: (id: number) => UnknownAction;
};

const kind = <Entry>(name: string, rules: Kind<Entry>) => [name, rules as unknown as Kind<unknown>] as const;
const idOf = ({ id }: { id: number }) => id;

const getTogethers = availabilitySlice.actions;
const fyis = communityFyiSlice.actions;
const asks = careAskSlice.actions;
const offers = careOfferSlice.actions;
const swaps = careSwapSlice.actions;
const friends = friendSlice.actions;
const chats = groupChatSlice.actions;

const kinds = [
  kind('get-togethers', {
    held: ({ availabilities }) => availabilities,
    idOf,
    make: (id, _nsVersion) => makeAvailability({ id, _nsVersion }),
    list: getTogethers.setAvailabilities,
    item: getTogethers.updateAvailability,
    drop: id => getTogethers.deleteAvailabilities([id]),
  }),
  kind('FYIs', {
    held: ({ communityFyis }) => communityFyis,
    idOf,
    make: (id, _nsVersion) => makeCommunityFyi({ id, _nsVersion }),
    list: fyis.setCommunityFyis,
    item: fyis.addOrUpdateFyi,
    drop: id => fyis.deleteFyi({ id }),
  }),
  kind('care asks', {
    held: ({ careAsks }) => careAsks,
    idOf,
    make: (id, _nsVersion) => makeCareAsk({ id, _nsVersion }),
    list: asks.setCareAsks,
    item: (data, before) => asks.addCareAsk({ data }, before),
    drop: id => asks.deleteCareAsk({ id }),
  }),
  kind('care offers', {
    held: ({ careOffers }) => careOffers,
    idOf,
    make: (id, _nsVersion) => makeCareOffer({ id, _nsVersion }),
    list: offers.setCareOffers,
    item: (data, before) => offers.addCareOffer({ data }, before),
    drop: id => offers.deleteCareOffer({ id }),
  }),
  kind('care swaps', {
    held: ({ careSwaps }) => careSwaps,
    idOf,
    make: (id, _nsVersion) => makeCareSwap({ id, _nsVersion }),
    list: swaps.setCareSwaps,
    item: (data, before) => swaps.addCareSwap({ data }, before),
    drop: id => swaps.deleteCareSwap({ id }),
  }),
  kind('friends', {
    held: state => state.friends,
    idOf: ({ user }) => user.id,
    make: (id, _nsVersion) => makeFriendship({ id, _nsVersion }),
    change: (friend, _nsVersion) =>
      _nsVersion % 2
        ? { ...friend, isFavorite: !friend.isFavorite }
        : { ...friend, isBlocked: !friend.isBlocked },
    list: friends.fetchAllFriends,
    item: (friend, before) => friends.updateFriend([friend], before),
    drop: friendId => friends.removeFriend({ friendId }),
  }),
  kind('chats', {
    held: ({ groupChats }) => groupChats,
    idOf,
    make: (id, _nsVersion) =>
      makeGroupChat({ id, _nsVersion, membership: makeMembership({ user: 1, _nsVersion }) }),
    change: (chat, _nsVersion) => ({
      ...chat,
      membership: { ...chat.membership!, archived: !chat.membership?.archived, _nsVersion },
    }),
    list: chats.addGroupChats,
    item: (data, before) => chats.updateGroupChat({ data }, before),
    drop: groupChatId => chats.exitGroupChat({ groupChatId }),
  }),
  kind('memberships of a chat', {
    held: ({ groupChatMemberships }) => groupChatMemberships,
    idOf: ({ user }) => user,
    make: (user, _nsVersion) => makeMembership({ user, groupChat: 7, _nsVersion }),
    list: (memberships, before) =>
      gcmSlice.actions.setMembershipsForChat({ groupChatId: 7, memberships }, before),
  }),
];

/** The same numbers for the same seed. */
const makeDice = (seed: number) => {
  let state = seed;

  return (sides: number) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
};

it.each(kinds)('%s stay as they were heard of last, in whatever order older answers come', (_, rules) => {
  const { held, make, change = entry => entry, list, item, drop, idOf: keyOf } = rules;

  for (let seed = 1; seed <= 100; seed += 1) {
    const roll = makeDice(seed);
    const world = new Map<number, unknown>();
    const answers: UnknownAction[] = [];
    let state = rootReducer(undefined, { type: 'start' });

    const take = (action: UnknownAction) => (state = rootReducer(state, action));
    const pick = () => [...world.keys()][roll(world.size)]!;
    const all = () => structuredClone([...world.values()]);
    const hear = (entry: unknown) => {
      world.set(keyOf(entry), entry);
      take(item?.(entry) ?? list(all()));
    };
    const lose = (id: number) => {
      world.delete(id);
      take(drop?.(id) ?? list(all()));
    };

    const events = [
      (moment: number) => hear(make(moment, moment)),
      (moment: number) => hear(make(pick(), moment)),
      (moment: number) => hear(change(world.get(pick()), moment)),
      () => lose(pick()),
      () => answers.push(list(all(), held(state))),
      () => item && answers.push(item(structuredClone(world.get(pick())), held(state))),
      () => answers.splice(roll(answers.length || 1), 1).forEach(take),
    ];

    for (let moment = 1; moment < 60; moment += 1) {
      events[world.size && roll(events.length)]!(moment);
      expect(new Map(held(state).map(entry => [keyOf(entry), entry]))).toEqual(world);
    }
  }
});
