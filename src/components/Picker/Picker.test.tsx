import { act, fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { createRef } from 'react';

import { Button } from '../Button';
import type { HalfSheetHandle } from '../HalfSheet';
import { press, renderOnScreen } from '../testing/renderOnScreen';
import { Picker } from '.';

jest.mock('../../store/store', () => ({}));
jest.mock('react-native-actions-sheet', () => jest.requireActual('../testing/instantSheets').instantSheets);

const onChange = jest.fn();
const reported = () => onChange.mock.calls.map(([value]) => dayjs(value).format('YYYY-MM-DD HH:mm'));

const sheet = createRef<HalfSheetHandle>();
const owned = { ref: sheet, onPress: () => sheet.current?.show(), onChange };

/** As a browser reports it: the value as text. */
const turn = (wheel: string, index: number) =>
  fireEvent(screen.getByLabelText(wheel), 'valueChange', 'some text', index);

beforeEach(() => onChange.mockClear());

it('gives a local day at the hour and minute of the value, from the first day allowed to the last', () => {
  expect(new Date('2027-03-10').getDate()).toBe(9);
  renderOnScreen(
    <Button.DateTime
      {...owned}
      format="date"
      value={new Date('2027-03-20T18:45')}
      minimumDate={new Date('2027-03-10T23:30')}
      maximumDate={new Date('2027-04-01T00:10')}
    />,
  );

  press('Sat, Mar 20');
  expect(screen.getByRole('button', { name: /March 9,/ })).toBeDisabled();
  press('Wednesday, March 10, 2027');
  press('Next month');
  expect(screen.getByRole('button', { name: /April 2,/ })).toBeDisabled();
  press(/April 1,/);

  expect(reported()).toEqual(['2027-03-10 18:45', '2027-04-01 18:45']);
});

it.each([
  ['10:57', '2027-03-10 11:00'],
  ['23:58', '2027-03-11 00:00'],
  ['10:55', '2027-03-10 10:55'],
])('rounds %s to %s on the first opening, and on no other', (time, expected) => {
  renderOnScreen(<Button.DateTime {...owned} format="time" initialValue={new Date(`2027-03-10T${time}`)} />);

  press('Time');
  act(() => sheet.current?.hide());
  act(() => sheet.current?.show());

  expect(reported()).toEqual([expected]);
});

it.each([
  ['15:05', 'Hour', 11, '12:05'],
  ['09:05', 'Hour', 11, '00:05'],
  ['15:05', 'Minute', 9, '15:45'],
  ['12:05', 'AM or PM', 0, '00:05'],
  ['09:07', 'AM or PM', 1, '21:05'],
])('from %s, the wheel "%s" at place %i gives %s of the same day', (time, wheel, index, expected) => {
  renderOnScreen(
    <Picker.Time value={new Date(`2027-03-10T${time}`)} minuteInterval={5} onChange={onChange} />,
  );
  turn(wheel, index);

  expect(reported()).toEqual([`2027-03-10 ${expected}`]);
});

describe('several values', () => {
  const optionColumns = [
    [1, 2].map(value => ({ label: String(value), value })),
    ['Day', 'Week'].map(label => ({ label, value: label[0]! })),
  ];

  it('fills an empty field as its sheet opens, and keeps one column while the other changes', () => {
    renderOnScreen(
      <Button.MultiPicker {...owned} optionColumns={optionColumns} value={[]} placeholder="Every" />,
    );
    expect(onChange).not.toHaveBeenCalled();

    press('Every');
    turn('Column 1', 1);
    turn('Column 2', 1);

    expect(onChange.mock.calls.flat()).toEqual([
      ['1', 'D'],
      [2, 'D'],
      [2, 'W'],
    ]);
  });

  it('finds the labels of its value by their text', () => {
    renderOnScreen(<Button.MultiPicker {...owned} optionColumns={optionColumns} value={['1', 'W']} />);

    expect(screen.getByRole('button', { name: '1 week' })).toBeOnTheScreen();
  });
});
