import { RouteConstants } from '../../../constants';
import { navigate } from '../../../routing';
import { makeUser } from '../../../store/testing/factories';
import { ChatType, DefaultChatSubtype } from '../../../types';
import { getShareSections, type ShareContext } from './shareSections';

jest.mock('../../../routing', () => ({ navigate: jest.fn() }));

const { COMMUNITY, FREEFORM, NEWSLETTER_FYI, OPT_OUT_COMMUNITY_CHAT } = DefaultChatSubtype;

const global: ShareContext = { isGlobal: true, self: makeUser({ id: 1 }) };
const composer = { ...global, isGlobal: false };
const inChat = (defaultChatSubtype: DefaultChatSubtype, type = ChatType.DEFAULT): ShareContext => ({
  ...composer,
  chat: { id: 7, type, defaultChatSubtype, directory: 3 },
});
const optionsOf = (context: ShareContext) => getShareSections(context).flatMap(({ options }) => options);

const care = ['Ask for care', 'Offer care', 'Swap care'];
const [event, fyi] = ['Host an Event', 'Add a Community FYI'] as const;

it.each([
  [
    'the tab bar',
    global,
    [event, fyi, 'Import Google calendar', 'Invite families', 'Create a new community'],
  ],
  ['a community chat', inChat(COMMUNITY), [event, fyi, ...care]],
  ['a group chat', inChat(FREEFORM), [event, ...care]],
  ['an opt-out chat', inChat(OPT_OUT_COMMUNITY_CHAT), [event, ...care]],
  ['the review channel', inChat(NEWSLETTER_FYI), []],
  ['a direct chat', inChat(FREEFORM, ChatType.GCDM), []],
  ['a chat that does not exist yet', composer, []],
])('offers in %s what fits there beside media', (_, context, titles) => {
  expect(optionsOf(context).map(({ title }) => title)).toEqual(titles);
});

it.each([
  [
    event,
    RouteConstants.private.CHAT_BASED_EVENT_CREATION,
    { groupChatId: 7, eventFor: expect.objectContaining({ id: 1 }) },
  ],
  [fyi, RouteConstants.private.COMMUNITY_FYI_FORM, { directoryId: 3 }],
])('"%s" takes the chat along', async (wanted, route, params) => {
  const context = inChat(COMMUNITY);
  await optionsOf(context)
    .find(({ title }) => title === wanted)
    ?.choose(context);

  expect(navigate).toHaveBeenLastCalledWith(route, expect.objectContaining(params));
});
