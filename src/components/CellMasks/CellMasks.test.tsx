/*
 * Checks the hexagon tiles by what they render: the outer width, the pictures and their order, and
 * the calls made on a press. Images are replaced by their own names, so an expected picture can be
 * written as a plain string. The Android cases switch Platform.OS before rendering, because the
 * components read it on each render.
 */
import { render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { Platform } from 'react-native';

import { FamilyMemberType } from '../../constants';
import { makeUser } from '../../store/testing/factories';
import { Hexagon } from '../Hexagon';
import { press } from '../testing/renderOnScreen';
import { FamilyCellMask, FamilyMembersAvatar, FriendCellMask, Ilustration } from '.';

// The tiles import from the store folder; an empty module keeps the real store from being set up.
jest.mock('../../store/store', () => ({}));
// Each picture stands for itself by its name.
jest.mock('../../assets/images', () => ({ Images: new Proxy({}, { get: (_, name) => name }) }));

const photo = 'https://media.example/us.jpg';
const family = (isActive: boolean, familyName = 'Osei') => makeUser({ isActive, familyName });
/**
 * Matches by prefix, so the test does not depend on which illustration the family is given.
 */
const illustration = expect.stringMatching(/^Illustrated/);

// Puts back the replaced Platform.OS too; otherwise Android would leak into the tests that follow.
afterEach(() => jest.restoreAllMocks());

// Only the first row meets all three conditions for a border: 100 + 2 * 3 = 106.
it.each([
  ['a family with a name and no photo', family(true), undefined, 106],
  ['one with a photo', family(true), photo, 100],
  ['one without a name', family(true, ''), undefined, 100],
  ['one that has not joined', family(false), undefined, 100],
])('draws a border only where it belongs: %s', (_, user, photoUrl, width) => {
  render(<FriendCellMask user={user} photoUrl={photoUrl} width={100} />);

  expect(screen.root).toHaveStyle({ width });
});

it('lets the colour of a tile without a photo show until the photo has come', () => {
  const tile = <FriendCellMask user={family(true)} photoUrl={photo} width={100} />;

  expect(render(tile).UNSAFE_getByType(LinearGradient)).toBeTruthy();

  jest.replaceProperty(Platform, 'OS', 'android');
  expect(render(tile).UNSAFE_getAllByType(Image)[0]?.props).toMatchObject({
    source: photo,
    placeholder: 'HexagonGradientLightRed',
  });
});

it.each([
  [
    'an unknown illustration',
    () => <Ilustration index={9} width={100} />,
    ['IllustratedOne', 'HexagonDotted'],
  ],
  [
    'a photo',
    () => <FriendCellMask user={family(true)} photoUrl={photo} width={100} />,
    [photo, 'HexagonMaskGradientInactive'],
  ],
  [
    'a family that has not joined',
    () => <FriendCellMask user={family(false)} photoUrl={photo} width={100} />,
    [illustration, 'HexagonMaskGradientActiveFriend'],
  ],
  [
    'a child',
    () => <FamilyCellMask userType={FamilyMemberType.CHILD} borderVisible width={100} />,
    ['HexagonCamel', 'HexagonBrown', 'HexagonMaskGradient'],
  ],
])('Android lays %s together from bitmaps', (_, Tile, pictures) => {
  jest.replaceProperty(Platform, 'OS', 'android');
  render(<Tile />);

  // The order counts as well: a later picture is painted over an earlier one, so the shade or
  // outline comes last.
  expect(screen.UNSAFE_getAllByType(Image).map(({ props }) => props.source)).toEqual(pictures);
  expect(screen.UNSAFE_queryByType(Hexagon.View)).toBeNull();
});

it.each([
  [false, 1],
  [true, 0],
])('a member with isDisabled %s is chosen %d times', (isDisabled, times) => {
  const [member, onSelect] = [{ name: 'Nia' }, jest.fn()];
  render(<FamilyMembersAvatar {...{ member, onSelect, isDisabled }} />);
  press('Nia');

  // For one press this expects [[member]], the very record passed in; for none, an empty list.
  expect(onSelect.mock.calls).toEqual(Array(times).fill([member]));
});
