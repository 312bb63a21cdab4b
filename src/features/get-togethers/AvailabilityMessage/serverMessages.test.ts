import { EIrlSubType, EReactionType, EWhenType } from '../../../constants';
import type { ResolvedAvailability } from '../../../store/model';
import type { CatalogueEntry, FamilyMember, KnownUser } from '../../../types';
import { TextUtil, UrlUtil } from '../../../utils';
import {
  announcesCurrentAnswer,
  formatAnswerLine,
  formatServerMessage,
  getPastAnswerSubject,
  renderFirstAvailableMessage,
  withoutBoldNames,
} from './serverMessages';

const family = (id: number, familyName: string) => ({ id, familyName }) as KnownUser;
const child = (id: number, name: string) => ({ id, name }) as FamilyMember;

const [host, patel, jones, smith] = [
  family(1, 'Osei'),
  family(2, 'Patel'),
  family(3, 'Jones'),
  family(4, 'Smith'),
];

const event = {
  user: host.id,
  familyMember: 10,
  irlSubtype: EIrlSubType.FAMILY_GATHERING,
  slotDate: '2030-05-04',
  slotInDay: EWhenType.AFTERNOON,
  visibilitySelections: [{ user: patel, familyMember: child(20, 'Mira') }, { user: jones }],
  reactions: [{ id: 1, type: EReactionType.WAVE, fromUser: patel, ts: '2030-05-01T10:00:00.000Z' }],
} as ResolvedAvailability;

const runsOf = (markup: string) => TextUtil.parseHtml(markup).map(({ text }) => text);

const format = (text: string, { actor = patel, related = [] as KnownUser[], viewer = patel } = {}) =>
  formatServerMessage(
    text,
    { type: 'CREATED', actionUser: actor, relatedUsers: related },
    event,
    viewer,
    { [host.id]: host },
    { 10: child(10, 'Kofi') },
  );

it('picks the first text that the catalogue has', () => {
  const texts: Record<string, string> = { b: 'empty', c: 'third', d: 'fourth' };
  const translate = ({ id, defaultMessage }: CatalogueEntry) => texts[id] ?? defaultMessage;

  expect(renderFirstAvailableMessage(translate, ['a', 'b', 'c', 'd'])).toBe('third');
  expect(renderFirstAvailableMessage(translate, ['a'])).toBe('');
});

it.each([
  ['%(when)s, %(when)s', {}, 'Sat afternoon, Sat afternoon'],
  ['%(instigator_child)s (%(instigator_family)s)', {}, 'Kofi (Osei)'],
  ['%(self_user_child)s (%(self_user_family)s)', {}, 'Mira (Patel)'],
  ['%(self_user_child)s', { viewer: host }, 'Kofi'],
  ['%(actor_child)s (%(actor_family)s)', { actor: jones }, '%(actor_child)s (Jones)'],
  ['%(users_family)s %(users)s', {}, '%(users_family)s %(users)s'],
  ['%(users_child)s', { related: [smith] }, '%(users_child)s'],
  ['%(users_family)s', { related: [patel, jones] }, 'Patel and Jones'],
  ['%(users_family)s', { related: [patel, jones, smith] }, 'Patel, Jones and Smith'],
  ['%(users_family)s', { related: [patel, jones, smith, host] }, 'Patel, Jones and 2 others'],
])('fills "%s"', (text, who, expected) => {
  expect(runsOf(format(text, who)).join('')).toBe(expected);
});

it('takes names and notes literally', () => {
  const name = '$& </b> a.us %(when)s';
  const line = format('<b>%(actor_family)s</b> said yes', { actor: family(5, name) });

  expect(runsOf(line)).toEqual([name, ' said yes']);
  expect(TextUtil.parseClosed(line).flatMap(({ text }) => UrlUtil.findLinks(text))).toEqual([]);
  expect(withoutBoldNames(line)).toBe(' said yes');
  expect(runsOf(formatAnswerLine('are joining', 'a\n</b>b'))).toEqual(['are joining: "a\n</b>b"']);
});

it('leaves a line only for answers that were replaced, and names the child in a playdate', () => {
  const playdate = { ...event, irlSubtype: EIrlSubType.CHILD_ONLY };

  expect(announcesCurrentAnswer(event, patel, '2030-05-01T10:00:00.001Z')).toBe(true);
  expect(announcesCurrentAnswer(event, patel, '2030-05-01T10:00:00.000Z')).toBe(false);
  expect(announcesCurrentAnswer(event, jones, '2030-05-02T10:00:00.000Z')).toBe(false);
  expect(getPastAnswerSubject(event, patel, patel)).toBe('You');
  expect(getPastAnswerSubject(playdate, patel, patel)).toBe('Mira');
  expect(getPastAnswerSubject(event, jones, patel)).toBe('Jones');
});
