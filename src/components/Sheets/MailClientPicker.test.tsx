import { act, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { mailApps, type Mail } from '../../platform/mailApps';
import { SheetRegistry } from '../../routing';
import { press, renderOnScreen } from '../testing/renderOnScreen';
import { MailClientPicker } from './MailClientPicker';

type SheetProps = { onBeforeShow: (mail: Mail) => void; children: ReactNode };

let mockOpen: (mail: Mail) => void;

jest.mock('../../store/store', () => ({}));
jest.mock('react-native-actions-sheet', () => ({
  __esModule: true,
  ScrollView: 'ScrollView',
  SheetManager: { add: () => undefined, remove: () => undefined },
  default: ({ onBeforeShow, children }: SheetProps) => {
    mockOpen = onBeforeShow;
    return children;
  },
}));

it('opens a composer only once iOS has taken down the sheet, which would stay over the app with it', async () => {
  jest.useFakeTimers();
  jest.spyOn(mailApps, 'installed').mockResolvedValue([{ id: 'apple-mail', title: 'Apple Mail' }]);
  const compose = jest.spyOn(mailApps, 'compose').mockResolvedValue(undefined);
  const hide = jest.spyOn(SheetRegistry, 'hide').mockResolvedValue(undefined);
  renderOnScreen(<MailClientPicker />);
  await act(async () => mockOpen({ to: 'help@tandrel.example' }));

  press('Apple Mail');
  await act(() => jest.advanceTimersByTimeAsync(50));
  expect(hide).toHaveBeenCalled();
  expect(compose).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(100));

  expect(compose).toHaveBeenCalledWith('apple-mail', { to: 'help@tandrel.example' });
});

it('offers to copy or share a text that no known app can send', async () => {
  jest.spyOn(mailApps, 'installed').mockResolvedValue([{ id: 'other', title: 'Other Mail' }]);
  renderOnScreen(<MailClientPicker />);
  await act(async () => mockOpen({ subject: 'Join us', body: 'Here is the link' }));

  expect(screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel)).toEqual([
    'Copy text',
    'Share text',
  ]);
});
