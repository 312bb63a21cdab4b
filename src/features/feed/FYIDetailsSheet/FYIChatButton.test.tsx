import { fireEvent, screen } from '@testing-library/react-native';

import { press, renderOnScreen } from '../../../components/testing/renderOnScreen';
import { chatScreen, openChat } from '../../../routing';
import { useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { makeCommunityFyi, makeDirectory, makeUser } from '../../../store/testing/factories';
import { ChatType } from '../../../types';
import { FYIChatButton } from './FYIChatButton';

jest.mock('../../../store/store', () => ({}));
jest.mock('../../../routing', () => ({ ...jest.requireActual('../../../routing'), openChat: jest.fn() }));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const school = makeDirectory({ id: 1, isMacroDir: true });
const joined = makeDirectory({ id: 2, parentDir: 1 });
const otherJoined = makeDirectory({ id: 4, parentDir: 1 });
const administered = { ...makeDirectory({ id: 3, parentDir: 1 }), type: joined.directoryType };

const SHOWN = 30;

const Shown = () => {
  const fyi = useParameterizedSelector(select.communityFyis.byId, SHOWN);

  return fyi && <FYIChatButton fyi={fyi} />;
};

/** For the FYI of the community that is only administered. */
const show = (dedupeScope: number, communities: number[]) =>
  renderOnScreen(<Shown />, {
    user: makeUser({ directories: [school, joined, otherJoined], directoriesNotPartOf: [administered] }),
    communityFyis: communities.map(directory =>
      makeCommunityFyi({ id: directory * 10, directory, dedupeScope, dedupeKey: 'fair' }),
    ),
  });

it.each([
  ['the only copy in a joined community', school.id, [administered.id, joined.id], 20],
  ['an FYI that has no copies', administered.id, [administered.id], SHOWN],
])('opens the chat of %s', (_, scope, communities, fyiId) => {
  show(scope, communities);
  press('Start Chat');

  expect(openChat).toHaveBeenLastCalledWith(chatScreen[ChatType.FYI](fyiId));
});

it('is hidden when no copy lies in a joined community', () => {
  show(school.id, [administered.id]);

  expect(screen.queryByRole('button')).toBeNull();
});

it('lets a screen reader close the list of communities, whose middle it would tap otherwise', () => {
  show(school.id, [joined.id, administered.id, otherJoined.id]);
  press('Start Chat');
  fireEvent(screen.getByLabelText('Hide communities'), 'accessibilityTap');

  expect(screen.queryByLabelText('Hide communities')).toBeNull();
});
