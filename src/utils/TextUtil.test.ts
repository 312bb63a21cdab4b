import { TextUtil } from './TextUtil';

it('clips, hashes and splits', () => {
  expect([
    TextUtil.clip('abcdef', 3),
    TextUtil.clip('abcdef', 6),
    TextUtil.clip('abc'),
    TextUtil.clip(null),
    TextUtil.clip('Parents 🌻 of Room 9', 9),
  ]).toEqual(['abc...', 'abcdef', 'abc', '', 'Parents ...']);
  expect([TextUtil.hash('abc'), TextUtil.hash(''), TextUtil.hash('a longer text wraps')]).toEqual([
    96354,
    undefined,
    220183310,
  ]);
  expect(TextUtil.splitName('Ann Lee Jones')).toEqual({ firstName: 'Ann', lastName: 'Lee' });
});

it.each([
  ['mary jane smith', 'MJ'],
  ['Ann  Lee', 'A'],
  ['Kim 🌸', 'K🌸'],
  ['🌻García (Ana)', 'GA'],
  ['👨‍👩‍👧 Rivera', '👨‍👩‍👧R'],
  ['محمد علي', 'م\u200cع'],
  ['', ''],
  [undefined, ''],
])('shortens %s to %s', (name, initials) => {
  expect(TextUtil.formatNonUserName(name)).toBe(initials);
});

it.each([
  ['Sørensen', 'sorensen'],
  ['Yılmaz', 'YILMAZ'],
  ['İpek', 'ipek'],
  ['Łucja Weiß', 'weiss lucja'],
  ['Joaquín O’Brien', "o'brien joaquin"],
])('finds %s by %s', (name, typed) => {
  expect(TextUtil.holdsWords(name, typed)).toBe(true);
});

it('writes phone numbers for the backend and for people', () => {
  expect(TextUtil.formatPhoneE164('(212) 555-1234')).toEqual({ number: '+12125551234', countryCode: 'US' });
  expect(TextUtil.formatPhoneE164('020 7123 4567', { countryCode: 'GB' })?.number).toBe('+442071234567');
  expect(TextUtil.formatPhoneE164('(212) 555-1234', { doNotUseDefaultCountryCode: true })).toBeUndefined();
  expect(TextUtil.formatPhoneE164('hello')).toBeUndefined();
  expect(TextUtil.formatPhone('+12125551234')).toBe('+1-212-555-1234');
});

it.each([
  [1, '2024-03-05T15:07:00', '3:07 PM'],
  [1, undefined, '1 min ago'],
  [2, '2024-03-05T15:07:00', '2 mins ago'],
  [60, undefined, '1 hr ago'],
  [1499, undefined, '24 hrs ago'],
  [1500, undefined, '1 day ago'],
  [2880, undefined, '2 days ago'],
])('tells that somebody was seen %i minutes ago (%s)', (minutes, time, expected) => {
  expect(TextUtil.formatLastSeen(minutes, time)).toBe(expected);
});

describe('encodeRouteParams', () => {
  it.each([
    ['corvane/group_chats/:groupChatId/mute', { groupChatId: 12 }, 'corvane/group_chats/12/mute'],
    ['/user_flags/:userId', undefined, '/user_flags/'],
    ['/users/:id', { id: '../1?a=b#c' }, '/users/..%2F1%3Fa%3Db%23c'],
  ])('fills %s with %j', (template, params, expected) => {
    expect(TextUtil.encodeRouteParams(template, params)).toBe(expected);
  });

  it.each(['.', '..'])('refuses %j, which would lead to another address', id => {
    expect(() => TextUtil.encodeRouteParams('/users/:id/flags', { id })).toThrow(':id');
  });
});

it('decodes a query and refuses what is none', () => {
  expect(TextUtil.decodeURI('cursor=abc%3D&page=a+b')).toEqual({ cursor: 'abc=', page: 'a b' });
  for (const query of ['', 'cursor', 'a=b=c', 'a="b"', 'a=%zz'])
    expect(() => TextUtil.decodeURI(query)).toThrow();
});
