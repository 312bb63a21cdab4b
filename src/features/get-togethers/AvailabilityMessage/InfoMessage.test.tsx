import { screen } from '@testing-library/react-native';

import { renderOnScreen } from '../../../components/testing/renderOnScreen';
import type { ReactionItem } from '../../../store/model';
import { makeMinimalUser } from '../../../store/testing/factories';
import { ChatItemType } from '../../../types';
import { InfoMessage } from './InfoMessage';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

it('keeps a note in one piece around a link', () => {
  const data: ReactionItem = {
    id: 1,
    key: 'reaction-1',
    type: ChatItemType.REACTION,
    sentAt: '2026-03-02T09:00:00.000Z',
    extraData: {
      name: 'Osei',
      profilePhotoUrl: '',
      profilePhotoText: '',
      reaction: 'fingers',
      infoType: 'fingers',
      info: 'are joining',
      user: makeMinimalUser(),
      comment: 'כאן: oak.org, בשעה 10!',
    },
  };
  renderOnScreen(<InfoMessage data={data} />);

  expect(screen.getByText('are joining: "\u200e\u2068כאן: oak.org, בשעה 10!\u2069"')).toBeOnTheScreen();
});
