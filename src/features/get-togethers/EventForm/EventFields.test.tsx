import { act, fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { useForm } from 'react-hook-form';

import { press, renderOnScreen } from '../../../components/testing/renderOnScreen';
import { EventFields } from './EventFields';
import type { EventValues } from './eventValues';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);
jest.mock(
  'react-native-actions-sheet',
  () => jest.requireActual('../../../components/testing/instantSheets').instantSheets,
);

const Form = () => {
  const { control } = useForm<EventValues>({
    defaultValues: {
      description: '',
      location: '',
      details: '',
      slotDate: '',
      slotStartTime: '',
      slotEndTime: '',
    },
  });

  return <EventFields control={control} />;
};

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

it.each([
  ['leads from the day to the start', false, ['Set a time']],
  ['opens nothing beside the sheet that a parent opens meanwhile', true, ['Set a date']],
])('%s', (_, correctsDay, open) => {
  renderOnScreen(<Form />);
  press('Date');
  press(dayjs().format('dddd, MMMM D, YYYY'));

  if (correctsDay) {
    const date = screen.getByRole('button', { name: /^Date, / });
    fireEvent(date, 'touchStart');
    fireEvent.press(date);
  }
  act(() => jest.advanceTimersByTime(1000));

  expect(screen.queryAllByText(/^Set a/).map(({ props }) => props.children)).toEqual(open);
});
