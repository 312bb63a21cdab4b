import { act, fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';

import { EDirectoryType } from '../../constants';
import { links } from '../../platform/links';
import { messageComposer } from '../../platform/messageComposer';
import { standIns } from '../../platform/standIns';
import { navigationRef } from '../../routing';
import { AnalyticsService, AppleCalendar } from '../../services';
import { makeDirectory, makeFamilyMember, makeFriendship, makeUser } from '../../store/testing/factories';
import type { Directory, FamilyMember } from '../../types';
import { press, renderOnScreen } from '../testing/renderOnScreen';
import { Button } from '.';

// An empty object takes the place of the store module, so importing it runs none of its real code.
jest.mock('../../store/store', () => ({}));
jest.mock('react-native-actions-sheet', () => jest.requireActual('../testing/instantSheets').instantSheets);

/**
 * Moves the fake clock on by 500 ms and lets promises resolve on the way. That is longer than the
 * 250 ms for which the calendar sheet waits before the Apple dialog.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(500));

beforeEach(() => {
  jest.useFakeTimers();
  // Setting the length empties the arrays in place, so whoever holds a reference to them goes on
  // seeing the same ones.
  standIns.messages.length = standIns.openedLinks.length = standIns.crashReports.length = 0;
});

afterEach(() => jest.restoreAllMocks());

describe('the nudge', () => {
  const school = makeDirectory({ name: 'Maple & Oak', isMacroDir: true });
  const room = makeDirectory({ parentDir: school.id });
  const alumni = makeDirectory({ parentDir: school.id, directoryType: EDirectoryType.ALUMNI });
  const phone = '+12003000042';
  const nudge = () => fireEvent.press(screen.getByText('Text'));

  // The signed-in user belongs to the school, the room below it and the alumni group. Each case
  // chooses only the friend's directories and, if needed, changes to the adult who gets the text.
  const show = (directories: Directory[], adult?: Partial<FamilyMember>) => {
    jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
    jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue(undefined);
    renderOnScreen(<Button.NudgeButton userId={7} />, {
      user: makeUser({ directories: [school, room, alumni] }),
      friends: [
        makeFriendship({
          id: 7,
          directories,
          familyMembers: [makeFamilyMember({ approvedPhone: phone, ...adult })],
        }),
      ],
    });
  };

  // In the first case the friend's first directory is the room, whose root is the school. In the
  // second the first directory is not one of the user's, so the shared root is named. With no
  // directories there is no name to give, and nothing is sent.
  it.each([
    ['of their first community', [room, school], 1],
    ['that both families share', [makeDirectory(), school], 1],
    ['of nobody', [], 0],
  ])('names the school %s, once for two presses', async (_, directories, count) => {
    show(directories);
    nudge();
    nudge();
    await settle();

    expect(standIns.messages).toEqual(
      Array(count).fill({ recipient: phone, text: expect.stringContaining('added to Maple & Oak.\n\n') }),
    );
  });

  it.each([
    ['alumni', [alumni], {}],
    ['a parent who has blocked texts', [room], { smsBlocked: true }],
  ])('is not there for %s', (_, directories, adult) => {
    show(directories, adult);

    expect(screen.queryByText('Text')).toBeNull();
  });

  // The ampersand must arrive as %26. Encoding the text twice would turn it into %2526.
  it('opens the messaging app where there is no composer, its text encoded once', async () => {
    jest.spyOn(messageComposer, 'isAvailable').mockResolvedValue(false);
    show([room]);
    nudge();
    await settle();

    expect(standIns.openedLinks).toEqual([expect.stringContaining('Maple%20%26%20Oak.%0A')]);
  });

  it('takes cancelling for no error', async () => {
    const compose = jest.spyOn(messageComposer, 'compose').mockRejectedValue({ code: 'Cancelled' });
    show([room]);
    nudge();
    await settle();

    expect(compose).toHaveBeenCalled();
    expect(standIns.crashReports).toEqual([]);
  });
});

describe('adding to a calendar', () => {
  // The version has to be set before rendering, because the sheet decides while it renders whether
  // Apple Calendar is listed.
  const open = (version: string) => {
    jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
    const track = jest.spyOn(AnalyticsService, 'track').mockReturnValue();
    renderOnScreen(<Button.AddToCalendar event={{ title: 'Picnic', startDate: '2027-03-14' }} />);
    press('Add to calendar');

    // Leaves out the first tracked call, so that the cases list just the events after it.
    return () => track.mock.calls.slice(1).map(([name]) => name);
  };

  it.each([
    ['Google Calendar', '/calendar/render?', 'add-event-to-google-calendar'],
    ['Outlook Calendar', '/calendar/deeplink/compose?', 'add-event-to-outlook-calendar'],
  ])('opens %s, which is all there is before iOS 17', async (name, path, event) => {
    const openLink = jest.spyOn(links, 'open').mockResolvedValue();
    const tracked = open('16.4');
    expect(screen.queryByText('Apple Calendar')).toBeNull();
    press(name);
    await settle();

    expect(openLink.mock.calls).toEqual([[expect.stringContaining(path)]]);
    expect(tracked()).toEqual([event]);
    expect(screen.queryByText(name)).toBeNull();
  });

  // Choosing the client is tracked in both cases, and saving adds a second event. The event has a
  // date without a time and is expected in the dialog as an all-day one.
  it.each([
    ['SAVED', ['saved-event-to-apple-calendar']],
    ['CANCELED', []],
  ] as const)("tells what came of the phone's own dialog: %s", async (action, events) => {
    const present = jest.spyOn(AppleCalendar, 'presentEventCreatingDialog').mockResolvedValue({ action });
    const tracked = open('17.0');
    press('Apple Calendar');
    await settle();

    expect(present).toHaveBeenCalledWith(expect.objectContaining({ title: 'Picnic', allDay: true }));
    expect(tracked()).toEqual(['add-event-to-apple-calendar', ...events]);
  });
});
