import { CareSwapSlotType, EWhenType, RouteConstants } from '../../../constants';
import {
  denormalizeAvailability,
  denormalizeCareAsk,
  denormalizeCareOffer,
  denormalizeCareSwap,
  denormalizeFyi,
  denormalizeGroupChat,
  type ResolvedChat,
  type ResolvedTool,
} from '../../../store/model';
import {
  makeAvailability,
  makeCareAsk,
  makeCareOffer,
  makeCareSwap,
  makeCommunityFyi,
  makeDirectory,
  makeGroupChat,
  makeUser,
} from '../../../store/testing/factories';
import { ChatType, DefaultChatSubtype, EUserDataSource, type GroupChat } from '../../../types';
import { getParticipantIds } from './participants';
import { getArchiveRule, getEditRoute, getExitRule, getSettingsTitle, type EntryRule } from './settingsRules';

jest.mock('../../../store/store', () => ({}));

const { CARE_ASK_SLOTS, CARE_ASK_STACK, GROUP_CHAT_EDIT_TOPIC, SWAP_STACK } = RouteConstants.private;
const { COMMUNITY, NEWSLETTER_FYI, OPT_OUT_COMMUNITY_CHAT } = DefaultChatSubtype;
const { OFFER, REQUEST } = CareSwapSlotType;

const [self, other] = [1, 2];
const users = {
  1: makeUser({ id: 1, familyName: 'Zhao' }),
  2: makeUser({ id: 2, familyName: 'Osei' }),
  3: makeUser({ id: 3, familyName: 'Byrne' }),
  4: makeUser({ id: 4, isActive: false, dataSource: EUserDataSource.WHATSAPP_STYLE_LINK }),
};
const directories = { 5: makeDirectory({ id: 5, name: 'sunflowers' }) };

const chat = (fields: Partial<GroupChat>, tool?: ResolvedTool) =>
  denormalizeGroupChat(makeGroupChat({ ...fields, parentTool: 6 }), directories, users, { 6: tool }, {});
const everyone = (defaultChatSubtype: DefaultChatSubtype, creator?: number) =>
  chat({ defaultChatSubtype, creator, directory: 5, isExplicitEveryoneChat: true });

const past = { slotDate: '2001-01-01', slotInDay: EWhenType.MORNING };
const ahead = { ...past, slotDate: '2999-01-01' };

const event = (user: number, invited: number[] = []) => {
  const visibilitySelections = invited.map(id => ({ user: id }));
  return chat(
    { type: ChatType.EVENT, creator: user },
    denormalizeAvailability(makeAvailability({ user, visibilitySelections }), users, {}),
  );
};
const fyi = chat(
  { type: ChatType.FYI },
  denormalizeFyi(makeCommunityFyi({ directory: 5 }), users, directories),
);
const ask = (creator: number, fulfilledBy?: number) =>
  chat(
    { type: ChatType.CARE_ASK },
    denormalizeCareAsk(
      makeCareAsk({ id: 8, creator, fulfilledBy, parentGroupChat: 9, slotOptions: [past, ahead] }),
      users,
    ),
  );
const pastOffer = chat(
  { type: ChatType.CARE_OFFER },
  denormalizeCareOffer(makeCareOffer({ slotOptions: [past] }), users),
);
const swap = (request: typeof past) => {
  const slotOptions = [
    { ...request, optionType: REQUEST },
    { ...ahead, optionType: OFFER },
  ];
  return chat({ type: ChatType.CARE_SWAP }, denormalizeCareSwap(makeCareSwap({ slotOptions }), users));
};

const describeRule = ({ showButton, disabled, message }: EntryRule) => {
  if (!showButton) return 'hidden';
  return disabled ? message : 'open';
};

const asCreator = 'As the chat creator, you cannot exit this chat';
const tiedToClass = 'Tied to membership in Sunflowers';
const tiedToChat = 'Tied to membership in this group chat';
const byDetails = 'Exit the event from event details instead';
const later = (tool: string) => `Will be auto-archived once ${tool} is in the past`;

it.each<[string, ResolvedChat, title: string, edit: string | undefined, archive: string, exit: string]>([
  ['an own chat', chat({ creator: self }), 'Chat Settings', GROUP_CHAT_EDIT_TOPIC, 'open', asCreator],
  ["another's chat", chat({ creator: other }), 'Chat Settings', undefined, 'open', 'open'],
  [
    'the community chat',
    everyone(COMMUNITY, self),
    'Chat Settings',
    undefined,
    'This is the default community chat and cannot be archived',
    tiedToClass,
  ],
  ['an opt-out chat', everyone(OPT_OUT_COMMUNITY_CHAT), 'Chat Settings', undefined, 'open', 'open'],
  [
    'an own opt-out chat',
    everyone(OPT_OUT_COMMUNITY_CHAT, self),
    'Chat Settings',
    undefined,
    'open',
    asCreator,
  ],
  ['the review channel', everyone(NEWSLETTER_FYI), 'Quillet Instructions', undefined, 'hidden', 'hidden'],
  [
    'an own event',
    event(self),
    'Chat Settings',
    undefined,
    later('event'),
    'As the event host, you cannot exit this event',
  ],
  ["another's event", event(other), 'Chat Settings', undefined, later('event'), byDetails],
  ['an FYI', fyi, 'Chat Settings', undefined, later('FYI'), tiedToClass],
  ['an own ask', ask(self), 'Care Ask Settings', CARE_ASK_STACK, later('care ask'), tiedToChat],
  ['an accepted ask', ask(self, other), 'Care Ask Settings', undefined, later('care ask'), tiedToChat],
  ["another's ask", ask(other), 'Care Ask Settings', undefined, later('care ask'), tiedToChat],
  ['a past offer', pastOffer, 'Care Offer Settings', undefined, later('care offer'), tiedToChat],
  ['an open swap', swap(ahead), 'Care Swap Settings', SWAP_STACK, later('care swap'), tiedToChat],
  ['a half past swap', swap(past), 'Care Swap Settings', undefined, later('care swap'), tiedToChat],
  ['a missing event', chat({ type: ChatType.EVENT }), 'Chat Settings', undefined, later('event'), byDetails],
  [
    'a missing FYI',
    chat({ type: ChatType.FYI }),
    'Chat Settings',
    undefined,
    later('FYI'),
    'Tied to membership in its community',
  ],
  [
    'a missing ask',
    chat({ type: ChatType.CARE_ASK, creator: self }),
    'Care Ask Settings',
    undefined,
    later('care ask'),
    tiedToChat,
  ],
])('knows the settings of %s', (_, given, ...expected) => {
  expect([
    getSettingsTitle(given),
    getEditRoute(given, self)?.name,
    describeRule(getArchiveRule(given, false)),
    describeRule(getExitRule(given, self)),
  ]).toEqual(expected);
});

it.each([
  [event(self), 'event'],
  [pastOffer, 'care offer'],
])('says that a chat has been archived', (given, tool) => {
  expect(getArchiveRule(given, true)).toMatchObject({
    isArchived: true,
    message: `Auto-archived since ${tool} is in the past`,
  });
});

it('edits a care tool from its first step', () => {
  expect(getEditRoute(ask(self), self)?.params).toEqual({
    screen: CARE_ASK_SLOTS,
    params: { groupChatId: 9, careAskId: 8 },
  });
});

it('lists the own family or the host first, and nobody twice or unknown', () => {
  const memberships = [2, 4, 1, 77, 3].map(user => ({ user }));

  expect(getParticipantIds(chat({ memberships }), self)).toEqual([1, 3, 2]);
  expect(getParticipantIds(event(other, [1, 3, 3]), self)).toEqual([2, 3, 1]);
});
