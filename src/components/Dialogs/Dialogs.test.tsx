import { NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { EActionSheetIds } from '../../constants';
import { SheetRegistry } from '../../routing';
import { BackendService } from '../../services';
import { FamilyMemberAction, UserAction } from '../../store/actions';
import { makeFamilyMember, makeFriendship, makeMinimalUser, makeUser } from '../../store/testing/factories';
import { Toast } from '../../utils';
import { press, renderOnScreen } from '../testing/renderOnScreen';
import { TextLine } from '../TextLine';
import { DeleteMember, Dialogs, useDialogAddresses } from '.';

jest.mock('../../store/store', () => ({}));
// The real one goes on showing its content while it fades out.
jest.mock('react-native/Libraries/Modal/Modal', () => ({ __esModule: true, default: 'Modal' }));

const control = { showDialog: true, dismissDialog: jest.fn() };
const sendFeedback = jest.spyOn(BackendService, 'sendFeedback');

const confirm = async (name: string) => {
  press(name);
  expect(control.dismissDialog).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTimeAsync(5000));
};

const succeed = () => (async () => {}) as never;
const fail = () => (() => Promise.reject(new Error('offline'))) as never;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockReturnValue();
  sendFeedback.mockResolvedValue(undefined as never);
  Toast.queue.length = 0;
});

it.each([
  ['a friend', { friends: [makeFriendship({ id: 7, familyName: '<b>osei.us</b>' })] }, '"<b>osei.us</b>"'],
  [
    'somebody known from a chat',
    { minimalUser: { 7: makeMinimalUser({ id: 7, familyName: 'Bell' }) } },
    '"Bell"',
  ],
  ['somebody unknown', {}, 'this family'],
])('reports %s, whose name stands as it is written', async (_, slices, named) => {
  renderOnScreen(<Dialogs.ReportUser {...control} userId={7} />, slices);
  expect(screen.getByRole('header', { name: `Report ${named}` })).toBeOnTheScreen();
  expect(screen.getByText(`Are you sure you want to report ${named}?`, { exact: false })).toBeOnTheScreen();
  expect(screen.queryByRole('link')).toBeNull();

  await confirm('Report');

  expect(sendFeedback).toHaveBeenCalledWith('7 got reported', 6, expect.any(String));
  expect(Toast.queue).toMatchObject([{ props: { title: 'Reported user' } }]);
});

it('sends one report when the dialog is pressed again while it fades out', async () => {
  renderOnScreen(<Dialogs.ReportUser {...control} userId={7} />);
  press('Report');
  screen.rerender(<Dialogs.ReportUser showDialog={false} dismissDialog={jest.fn()} userId={7} />);
  press('Report');
  await act(() => jest.advanceTimersByTimeAsync(5000));

  expect(sendFeedback).toHaveBeenCalledTimes(1);
});

describe('separating households', () => {
  const other = makeFamilyMember({ name: 'Sam', approvedPhone: '+12003000042', createdViaImport: true });
  const separate = jest.spyOn(UserAction, 'separateHouseholds');
  const show = (familyMembers = [other], isInProfile = false) =>
    renderOnScreen(<Dialogs.SeparateHouseholds {...control} isShowingInSetupProfileScreen={isInProfile} />, {
      user: makeUser({ familyMembers }),
    }).navigation;

  it('names the other parent, separates, and goes on', async () => {
    separate.mockImplementation(succeed);
    const { navigate } = show();
    expect(screen.getByText(/disconnect \+1 200 300 0042 \(Sam\) from/)).toBeOnTheScreen();
    await confirm('Confirm (separate accounts)');

    expect(sendFeedback).toHaveBeenCalledWith('data: Sam, +1 200 300 0042', 5, undefined);
    expect(separate).toHaveBeenCalledWith(other.id);
    expect(navigate).toHaveBeenCalledWith('account-setup-information', {
      isComingFromWrongAdditionalNumberScreen: true,
      didSeparateAccounts: true,
    });
  });

  it('goes on without another parent', async () => {
    const { navigate } = show([], true);
    expect(screen.getByText(/disconnect the other parent from/)).toBeOnTheScreen();
    await confirm('Confirm (separate accounts)');

    expect(separate).not.toHaveBeenCalled();
    expect(navigate).toHaveBeenCalledWith('set-profile-name');
  });

  it('stays after a failure', async () => {
    separate.mockImplementation(fail);
    const { navigate } = show();
    await confirm('Confirm (separate accounts)');

    expect(Toast.queue).toMatchObject([{ type: 'error' }]);
    expect(sendFeedback).not.toHaveBeenCalled();
    expect(navigate).not.toHaveBeenCalled();
  });
});

it('keeps showing the wrong number after the family has lost it', async () => {
  const { navigation } = renderOnScreen(
    <Dialogs.DisconnectingWrongNumber {...control} wrongNumber="(200) 300-0042" />,
  );
  screen.rerender(<Dialogs.DisconnectingWrongNumber {...control} />);
  expect(screen.getByText(/^\(200\) 300-0042 has been removed/)).toBeOnTheScreen();

  await confirm('Got it');

  expect(navigation.navigate).toHaveBeenCalledWith('account-setup-information', {
    isComingFromWrongAdditionalNumberScreen: true,
  });
});

it.each([
  ['leaves the screen of a deleted member', succeed, 1],
  ['stays when the member could not be deleted', fail, 0],
])('%s', async (_, request, stepsBack) => {
  jest.spyOn(FamilyMemberAction, 'deleteFamilyMember').mockImplementation(request);
  const { navigation } = renderOnScreen(<DeleteMember {...control} id={3} name="<i>kim.us</i>" />);
  expect(screen.getByText('Are your sure you want to delete <i>kim.us</i>’s profile?')).toBeOnTheScreen();
  expect(screen.queryByRole('link')).toBeNull();

  await confirm('Yes');

  expect(FamilyMemberAction.deleteFamilyMember).toHaveBeenCalledWith(3);
  expect(navigation.goBack).toHaveBeenCalledTimes(stepsBack);
  expect(Toast.queue).toHaveLength(1 - stepsBack);
});

it('closes no other screen when the parent has left that of the member meanwhile', async () => {
  jest.spyOn(FamilyMemberAction, 'deleteFamilyMember').mockImplementation(succeed);
  const { navigation } = renderOnScreen(
    <NavigationRouteContext value={{ key: 'form', name: 'child-member-form' }}>
      <DeleteMember {...control} id={3} />
    </NavigationRouteContext>,
  );
  Object.assign(navigation, {
    getState: () => ({ type: 'stack', routes: [{ key: 'tabs' }, { key: 'family' }] }),
  });

  await confirm('Yes');

  expect(navigation.goBack).not.toHaveBeenCalled();
  expect(Toast.queue).toEqual([]);
});

it('offers the mail apps for an address in its text once it has faded out', async () => {
  const show = jest.spyOn(SheetRegistry, 'show').mockResolvedValue(undefined);
  const Question = () => (
    <TextLine.Html
      text="Write to help@tandrel.example"
      linkTextEnabled
      linkHandler={useDialogAddresses(control.dismissDialog)}
    />
  );
  renderOnScreen(<Question />);
  fireEvent.press(screen.getByRole('link'));
  expect(control.dismissDialog).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTimeAsync(400));
  expect(show).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(100));

  expect(show).toHaveBeenCalledWith(EActionSheetIds.MAIL_PICKER, { to: 'help@tandrel.example' });
});
