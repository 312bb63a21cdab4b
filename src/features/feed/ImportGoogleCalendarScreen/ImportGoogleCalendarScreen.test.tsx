/*
 * Checks what the link field holds once a community is chosen on the import screen. One school has
 * no calendar yet and the other has one, which covers both a link typed beforehand and a link that
 * comes from the stored data.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInStack } from '../../../components/testing/renderInStack';
import { press } from '../../../components/testing/renderOnScreen';
import { makeDirectory, makeUser } from '../../../store/testing/factories';
import { Sketch } from '../../../utils';
import { ImportGoogleCalendarScreen } from './ImportGoogleCalendarScreen';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const imported = 'https://calendar.google.com/calendar/embed?src=oak%40example.com';
const directories = [
  makeDirectory({ id: 1, name: 'Ash School', isMacroDir: true }),
  makeDirectory({
    id: 2,
    name: 'Oak School',
    isMacroDir: true,
    directoryImportedGoogleCalendarPublicUrl: imported,
  }),
];

beforeEach(() => jest.useFakeTimers());
// Sketches outlive a rendered screen, so a link left by one case could otherwise turn up in the
// next.
afterEach(() => Sketch.endAll());

// The columns are the title, the text pasted first, the school chosen, and the link expected.
it.each([
  ['keeps the link that was pasted first', 'ash@example.com', 'Ash School', 'ash@example.com'],
  ['shows the calendar that the school has', '', 'Oak School', imported],
])('%s when the school is chosen', async (_, pasted, school, link) => {
  renderInStack(ImportGoogleCalendarScreen, { user: makeUser({ directories }) });
  const field = () => screen.getByLabelText('Google calendar link/id');
  // With nothing pasted the field stays untouched, which lets the stored link fill it.
  if (pasted) fireEvent.changeText(field(), pasted);

  press('Select a community');
  const choice = await screen.findByRole('radio', { name: school });
  await act(async () => fireEvent.press(choice));
  expect(field()).toHaveProp('value', link);
});
