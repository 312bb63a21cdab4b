import { fireEvent, screen } from '@testing-library/react-native/pure';
import { View } from 'react-native';

import { store } from '../src/store';
import { select } from '../src/store/selectors';
import { runApp, until } from './app';
import { code, post, tokenOf } from './backend';
import { chatId } from './sample';

const press = async (name: string, role: 'button' | 'tab' = 'button') =>
  fireEvent.press((await until(() => screen.getAllByRole(role, { name, disabled: false }))).at(-1)!);

/** Android makes the code's field twice, so the text goes in until it stays. */
const type = (label: string, text: string) =>
  until(() => {
    fireEvent.changeText(screen.getByLabelText(label), text);
    screen.getByDisplayValue(text);
  });

runApp();

it('starts and signs a parent in', async () => {
  await type('Mobile number', '(200) 300-0001');
  await press('Next');
  await type('SMS code', code);
  await press('Next');

  await until(() => expect(screen.getByRole('tab', { name: 'Profile' })).toBeTruthy());
});

it('opens a chat, sends a text and receives one', async () => {
  await press('Chats', 'tab');
  await press('Garden crew');
  await press('Got it');
  await type('Message', 'We bring the spades');
  await press('Send');

  await until(() =>
    expect(select.groupChats.byId(store.getState(), chatId('Garden crew'))?.posts).toContainEqual(
      expect.objectContaining({ text: 'We bring the spades' }),
    ),
  );

  await post(
    `corvane/group_chats/${chatId('Garden crew')}/create_post`,
    { text: 'And we the seeds' },
    await tokenOf('(200) 300-0002'),
  );

  await until(() => expect(screen.getByText('And we the seeds')).toBeTruthy());
});

it('shows the photos of that chat in the viewer, and what can be added to it', async () => {
  // Nothing has a place here.
  jest
    .spyOn(View.prototype, 'measureInWindow')
    .mockImplementation(answer => (answer as (...frame: number[]) => void)(0, 0, 9, 9));
  await press('View photo 3 of 7');
  expect(await screen.findByLabelText('Photo 3 of 7')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('Close photo'));

  await press('Add to chat');
  expect(await screen.findByText('Add a file')).toBeTruthy();
});
