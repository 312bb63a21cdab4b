import { screen } from '@testing-library/react-native';

import { OverlayHost } from '../../../../components';
import { press, renderOnScreen } from '../../../../components/testing/renderOnScreen';
import { makeDirectory, makeGroupChat, makeUser } from '../../../../store/testing/factories';
import { EmailReviewControls } from './EmailReviewControls';

jest.mock('../../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

it('names the community as it was typed when it asks about publishing', () => {
  renderOnScreen(
    <OverlayHost>
      <EmailReviewControls chatId={7} emailId={5} email={{}} />
    </OverlayHost>,
    {
      user: makeUser({ directories: [makeDirectory({ id: 1, name: '<b>owls.us</b>' })] }),
      groupChats: [makeGroupChat({ id: 7, directory: 1 })],
    },
  );
  press('Publish email');

  expect(screen.getByText(/^Publish to <b>owls\.us<\/b>’s/)).toBeOnTheScreen();
  expect(screen.queryByRole('link')).toBeNull();
});
