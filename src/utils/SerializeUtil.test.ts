import { SerializeUtil } from './SerializeUtil';

const nameAfter = (convert: (value: unknown) => object, key: string) => Object.keys(convert({ [key]: 1 }))[0];

it.each([
  ['user_id', 'userId'],
  ['_ns_version', '_nsVersion'],
  ['a10y_ns_version', 'a10yNsVersion'],
  ['a_b_c', 'aB_c'],
  ['a_b_c_d', 'aB_cD'],
  ['user_id_2', 'userId2'],
  ['__ns', '_Ns'],
  ['x__y', 'x_y'],
  ['name_', 'name_'],
])('reads the key %s as %s', (key, expected) => {
  expect(nameAfter(SerializeUtil.snakeToCamel, key)).toBe(expected);
});

it.each([
  ['deviceOS', 'device_os'],
  ['userID', 'user_id'],
  ['_nsVersion', '_ns_version'],
  ['minAge18', 'min_age18'],
  ['ABC', 'a_bc'],
  ['aBCD', 'a_bc_d'],
  ['already_snake', 'already_snake'],
])('sends the key %s as %s', (key, expected) => {
  expect(nameAfter(SerializeUtil.camelToSnake, key)).toBe(expected);
});

it('converts the keys of push data', () => {
  const data = { 'action-in-app-alert': '{"a-b":1}', 'a--b': 1, 'x-': 1 };

  expect(SerializeUtil.kebabToCamel(data)).toEqual({ actionInAppAlert: '{"a-b":1}', 'a-B': 1, 'x-': 1 });
  expect(SerializeUtil.omitLeadingUnderscores({ _data: { __x: 1 } })).toEqual({ data: { _x: 1 } });
});

it('sends absent fields as null and leaves the given record alone', () => {
  const body = { deviceOS: 'ios', note: undefined, slots: [{ slotInDay: 1 }, undefined], at: new Date(0) };

  expect(SerializeUtil.serialize(body)).toEqual({
    device_os: 'ios',
    note: null,
    slots: [{ slot_in_day: 1 }, null],
    at: {},
  });
  expect(body.slots).toHaveLength(2);
  expect(SerializeUtil.serialize(undefined)).toBeNull();
  expect(SerializeUtil.serialize('{"a_b":1}')).toBe('{"a_b":1}');
});

it('reads a JSON text, and only copies what is already built', () => {
  expect(SerializeUtil.deserialize('{"_ns_version":3,"minimal_users":[{"family_name":null}]}')).toEqual({
    _nsVersion: 3,
    minimalUsers: [{ familyName: null }],
  });
  expect(SerializeUtil.deserialize('12')).toBe(12);
  expect(() => SerializeUtil.deserialize('')).toThrow(SyntaxError);

  const stored = { user_id: [{ a_b: 1 }] };
  const copy = SerializeUtil.deserialize<typeof stored>(stored);
  expect(copy).toEqual(stored);
  expect(copy.user_id[0]).not.toBe(stored.user_id[0]);
});
