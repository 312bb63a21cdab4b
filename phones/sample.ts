/** Records of the sample world by their names, as the running app holds them. */
import { store } from '../src/store';
import { select } from '../src/store/selectors';
import { DefaultChatSubtype } from '../src/types';

const idOf = <Item extends { id: number }>(items: readonly Item[], isIt: (item: Item) => boolean) => {
  const item = items.find(isIt);

  if (!item) {
    throw new Error('The signed-in family has no such record.');
  }

  return item.id;
};

export const chatId = (topic: string) =>
  idOf(select.groupChats.data(store.getState()), chat => chat.topic === topic);

export const reviewChannelId = () =>
  idOf(
    select.groupChats.data(store.getState()),
    chat => chat.defaultChatSubtype === DefaultChatSubtype.NEWSLETTER_FYI,
  );

export const communityChatId = (name: string) =>
  idOf(
    select.groupChats.data(store.getState()),
    chat => chat.directory === directoryId(name) && chat.defaultChatSubtype === DefaultChatSubtype.COMMUNITY,
  );

export const familyId = (name: string) =>
  idOf(
    select.friends.data(store.getState()).map(({ user }) => user),
    friend => friend.familyName === name,
  );

export const directoryId = (name: string) =>
  idOf(select.selfUser.data(store.getState()).directories, directory => directory.name === name);

export const community = (name: string) =>
  select.selfUser.directoryById(store.getState(), directoryId(name))!;

export const getTogetherId = (title: string) =>
  idOf(select.availabilities.data(store.getState()), event => event.description === title);

export const fyiId = (title: string) =>
  idOf(select.communityFyis.data(store.getState()), fyi => fyi.title === title);

/** What the forms of the school's profile need to edit its first link, or its PDF. */
export const profileEntries = () => {
  const { id, profile } = community('Maplewood Elementary');

  return {
    rootDirectoryId: id,
    directoryId: id,
    directoryProfileId: profile!.id,
    linkId: profile!.links[0]!.id,
    fileId: idOf(profile!.files, file => file.name.endsWith('.pdf')),
  };
};

export const memberId = (name: string) =>
  idOf(select.selfUser.members(store.getState()), member => member.name === name);

export const careToolId = (details: string) => {
  const state = store.getState();
  const tools = [select.careAsks.data(state), select.careOffers.data(state), select.careSwaps.data(state)];

  return idOf(tools.flat(), tool => tool.details === details);
};
