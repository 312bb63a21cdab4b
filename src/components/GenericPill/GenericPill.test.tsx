import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';

import { DeviceConstants } from '../../constants';
import { press } from '../testing/renderOnScreen';
import { GenericPill } from './GenericPill';
import { placeList, type ListPlacement } from './placeList';

jest.mock('../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const { SCREEN_HEIGHT } = DeviceConstants;

it.each<[string, number, ListPlacement, number, number]>([
  ['below, down to the footer', 400, { footerHeight: 80 }, 48, 272],
  ['below while there is room', 310, { inverseDirectionRemainingSpace: 246 }, 48, 262],
  ['above when there is not', 309, { inverseDirectionRemainingSpace: 246 }, -250, 309],
  [
    'above, in full also right over the footer',
    130,
    { inverseDirectionRemainingSpace: 246, footerHeight: 80 },
    -250,
    246,
  ],
  ['above when told to', 400, { shouldInverseDirection: true }, -120, 400],
])('places its list %s', (_, fromBottom, placement, offset, maxHeight) => {
  const y = SCREEN_HEIGHT - fromBottom;

  expect(placeList({ x: 20, y, width: 300, height: 44 }, placement)).toEqual({
    top: y + offset,
    left: 20,
    size: { maxHeight },
  });
});

it('stays open on an option that cannot be chosen, and closes on one that can', () => {
  jest.mocked(View.prototype.measureInWindow).mockImplementation(measured => measured(0, 100, 300, 44));
  const options = ['First', 'Second'].map((val, id) => ({ id, val }));
  const choose = jest.fn();
  render(
    <GenericPill
      options={options}
      disabledOptionIds={[0]}
      setSelectedOption={choose}
      initialStateLabel="Grade"
    />,
  );

  press('Grade');
  fireEvent.press(screen.getByRole('menuitem', { name: 'First' }));
  fireEvent.press(screen.getByRole('menuitem', { name: 'Second' }));

  expect(choose.mock.calls).toEqual([[options[1]]]);
  expect(screen.queryByRole('menuitem')).toBeNull();
});
