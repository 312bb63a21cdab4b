import { act, screen } from '@testing-library/react-native';

import { press, renderOnScreen } from '../../../components/testing/renderOnScreen';
import { CommunityFyiAction } from '../../../store/actions';
import { denormalizeFyi } from '../../../store/model';
import { makeCommunityFyi, makeDirectory, makeUser } from '../../../store/testing/factories';
import { makeStore } from '../../../store/testing/store';
import { GlobalSpinner, Sketch, TextUtil, Toast } from '../../../utils';
import { DeleteArea } from './DeleteArea';
import { DiscardButton } from './DiscardButton';
import { getFormMode } from './formMode';
import { getDefaultValues } from './formValues';
import { saveFyi } from './saveFyi';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const owls = makeDirectory({ id: 1, name: '<b>owls.us</b>' });
const draft = makeCommunityFyi({ directory: 1, isDraft: true, isPublished: false, sourceEmail: 5 });
const fyi = { ...denormalizeFyi(draft, {}, {}), directory: owls, title: '<h>Fair</h>' };

it.each([
  [
    'Delete FYI',
    <DeleteArea key="delete" fyi={fyi} scope={owls} />,
    /^This FYI will be deleted .* <b>owls\.us<\/b>$/,
  ],
  [
    'Discard',
    <DiscardButton key="discard" draft={fyi} sketch={new Sketch()} />,
    /chat for <b>owls\.us<\/b>\?$/,
  ],
])('names the community as it was typed in the question of "%s"', (label, button, question) => {
  renderOnScreen(button, { user: makeUser({ directories: [owls] }), communityFyis: [draft] });
  press(label);

  expect(screen.getByText(question)).toBeOnTheScreen();
  expect(screen.queryByRole('link')).toBeNull();
});

describe('a toast names the community as it was typed', () => {
  const lastMessage = () =>
    TextUtil.toPlainText(String(jest.mocked(Toast.show).mock.lastCall?.[0].props.message));

  beforeEach(() => void jest.spyOn(Toast, 'show').mockReturnValue());

  it('when an FYI was added', async () => {
    jest.spyOn(CommunityFyiAction, 'createFyi').mockReturnValue(async () => null);
    const { dispatch } = makeStore({ user: makeUser({ directories: [owls] }) });
    const form = { close: jest.fn() };
    await dispatch(
      saveFyi(
        { sketch: new Sketch(), mode: getFormMode(null), fyi: null, values: getDefaultValues(null, owls.id) },
        form,
      ),
    );

    expect(lastMessage()).toBe(`FYI added to ${owls.name}`);
  });

  it('when an FYI was removed from a grouping', async () => {
    jest.spyOn(GlobalSpinner, 'wrap').mockImplementation(async run => void (await run()));
    jest.spyOn(CommunityFyiAction, 'deleteFyi').mockReturnValue(async () => {});
    const { navigation } = renderOnScreen(<DeleteArea fyi={fyi} scope={{ ...owls, isMacroDir: true }} />);
    Object.assign(navigation, { dispatch: jest.fn() });
    press('Delete FYI');
    await act(async () => press('Delete'));

    expect(lastMessage()).toBe(`${fyi.title} has been removed from all communities in ${owls.name}`);
  });
});
