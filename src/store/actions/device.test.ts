import { Platform } from 'react-native';

import { contacts } from '../../platform/contacts';
import { links } from '../../platform/links';
import { updates } from '../../platform/updates';
import { BackendService } from '../../services';
import { userSlice } from '../slices';
import { makeFamilyMember, makeUser } from '../testing/factories';
import { makeStore } from '../testing/store';
import { AuthAction } from './AuthAction';
import { ContactAction } from './ContactAction';
import { DeviceAction } from './DeviceAction';
import { FeedbackAction } from './FeedbackAction';

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

it('knows the device although the check for an update failed', async () => {
  const { dispatch, getState } = makeStore();
  jest.spyOn(updates, 'check').mockRejectedValue(new Error('lost'));

  await dispatch(DeviceAction.fetchDeviceInfo());

  expect(getState().deviceInfo).toMatchObject({ loaded: true, codepushUpdate: null });
});

it('keeps a push token only once the backend has it', async () => {
  const { dispatch, getState } = makeStore();
  jest.spyOn(BackendService, 'setMetadata').mockRejectedValueOnce(new Error('lost')).mockResolvedValue();

  await expect(dispatch(DeviceAction.setFcmToken('token'))).rejects.toThrow('lost');
  expect(getState().firebase.fcmToken).toBeUndefined();
  await dispatch(DeviceAction.setFcmToken('token'));
  expect(getState().firebase.fcmToken).toBe('token');
});

it('tells the backend about a script update only when there is one', async () => {
  const { dispatch } = makeStore();
  const tell = jest.spyOn(BackendService, 'setMetadata').mockResolvedValue();
  jest
    .spyOn(updates, 'metadata')
    .mockResolvedValueOnce(null)
    .mockResolvedValue({ label: 'v3', isPending: true });

  await dispatch(AuthAction.maybeUpdateCodePushVersion());
  await dispatch(AuthAction.maybeUpdateCodePushVersion());

  expect(tell.mock.calls).toEqual([[{ installedCodePushVersion: 'v3', isCodePushPendingRestart: true }]]);
});

it("opens the store's page for a review on an iPhone", async () => {
  const { dispatch } = makeStore();
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  jest.spyOn(BackendService, 'updateUserFlag').mockResolvedValue({} as never);
  jest.replaceProperty(Platform, 'OS', 'ios');

  await dispatch(FeedbackAction.maybePromptAppStoreReview());

  expect(open).toHaveBeenCalledWith(expect.stringMatching(/^https?:.+action=write-review$/));
});

describe('the address book', () => {
  const entry = (givenName: string, number: string, fields: object = {}) => ({
    id: number,
    givenName,
    familyName: '',
    company: '',
    phoneNumbers: [{ number, label: 'mobile' }],
    ...fields,
  });
  const book = [
    entry('Zoe', '212 555 0123'),
    entry('Self', '(21) 98765-4321'),
    entry('', '212 555 0124', { familyName: 'Moss' }),
    entry('212 555 0125', '212 555 0125'),
    entry('', '212 555 0126', { company: 'Moss Plumbing' }),
    entry('Nobody', '12'),
  ];

  it.each([
    ['ios', [' Moss', '212 555 0125 ', 'Zoe ']],
    ['android', ['Zoe ']],
  ] as const)('on %s keeps those with a name and a usable number', async (system, stored) => {
    jest.replaceProperty(Platform, 'OS', system as typeof Platform.OS);
    jest.spyOn(contacts, 'getAll').mockResolvedValue(book);
    const { dispatch, getState } = makeStore();
    // Her own number is a foreign one, and theirs are not.
    const self = makeFamilyMember({ matchesAccessToken: true, approvedPhone: '+5521987654321' });
    dispatch(userSlice.actions.updateLocalUser({ familyMembers: [self] }));

    const frames = jest.fn((callback: () => void) => setTimeout(callback, 0));
    Object.assign(globalThis, { requestAnimationFrame: frames });

    const found = await dispatch(ContactAction.fetchAllContactsFromAddressBook());

    expect(frames).toHaveBeenCalled();
    expect(found.map(({ phoneNumbers }) => phoneNumbers[0]?.formattedPhoneNumber)).toEqual([
      '+12125550123',
      '+12125550124',
      '+12125550125',
      '+12125550126',
    ]);
    expect(getState().contacts.contacts.map(({ fullName }) => fullName)).toEqual(stored);
  });

  it('learns which numbers already have an account', async () => {
    const { dispatch, getState } = makeStore();
    const [user, later] = [makeUser(), makeUser()];
    const ask = jest.spyOn(BackendService, 'getRegisteredContacts');

    ask.mockResolvedValueOnce({ registered: [null, user, null] });
    await dispatch(ContactAction.fetchRegisteredContacts(['+1', '+2', '+3']));
    ask.mockResolvedValueOnce({ registered: [later] });
    await dispatch(ContactAction.fetchRegisteredContact('+3'));

    expect(getState().contacts.registeredContacts).toEqual({ '+2': user, '+3': later });
  });
});
