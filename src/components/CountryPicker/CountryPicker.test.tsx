import { fireEvent, screen } from '@testing-library/react-native';

import { renderOnScreen } from '../testing/renderOnScreen';
import { CountryPicker } from './CountryPicker';

jest.mock('../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

it('shows what a search finds from its top, and says so when that is nothing', () => {
  renderOnScreen(<CountryPicker visible withFilter />);
  expect(screen.queryByText('No country found')).toBeNull();

  fireEvent.changeText(screen.getByPlaceholderText(/Search/), 'a');
  expect(screen.getByText('Afghanistan')).toBeOnTheScreen();

  fireEvent.changeText(screen.getByPlaceholderText(/Search/), 'Atlantis');
  expect(screen.getByText('No country found')).toBeOnTheScreen();
});

it.each([
  ['USA', 'United States'],
  ['uk', 'United Kingdom'],
  ['Bosnia and', 'Bosnia & Herzegovina'],
  ['St Lucia', 'St. Lucia'],
  ['+44', 'United Kingdom'],
])('finds "%s"', (typed, country) => {
  renderOnScreen(<CountryPicker visible withFilter />);
  fireEvent.changeText(screen.getByPlaceholderText(/Search/), typed);

  expect(screen.getByText(country)).toBeOnTheScreen();
  expect(screen.queryByText('Afghanistan')).toBeNull();
});
