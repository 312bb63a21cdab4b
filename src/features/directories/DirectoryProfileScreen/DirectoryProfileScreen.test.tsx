import { act, fireEvent, screen } from '@testing-library/react-native';

import { isScreenOpen, renderInStack } from '../../../components/testing/renderInStack';
import { press } from '../../../components/testing/renderOnScreen';
import { files } from '../../../platform/files';
import { fileViewer } from '../../../platform/fileViewer';
import { BackendService, DownloadService } from '../../../services';
import { userSlice } from '../../../store/slices';
import { makeDirectory, makeUser } from '../../../store/testing/factories';
import { GlobalSpinner, Toast } from '../../../utils';
import { FileCard } from '../profileCards/FileCard';
import { LinkCard } from '../profileCards/LinkCard';
import { LinkFormScreen } from '../profileForms/LinkFormScreen';
import { DirectoryProfileScreen } from './DirectoryProfileScreen';
import { ProfileLayout } from './ProfileLayout';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const school = makeDirectory({ id: 1, name: 'Oak School', isMacroDir: true });
const user = makeUser({ directories: [school], _nsVersion: 1 });

it('shows empty tabs and offers no adding for a school without a profile', () => {
  renderInStack(DirectoryProfileScreen, { user }, { directoryId: school.id });
  expect(screen.getByRole('header', { name: 'Info' })).toBeOnTheScreen();

  for (const name of ['Links', 'Files']) {
    fireEvent.press(screen.getByRole('tab', { name }));
    expect(screen.getByRole('button', { name: /Oak School/ })).toBeOnTheScreen();
    expect(screen.queryByText(/^Add a /)).toBeNull();
  }
});

it('closes when the family is no longer part of the school', async () => {
  const store = renderInStack(DirectoryProfileScreen, { user }, { directoryId: school.id });
  expect(isScreenOpen()).toBe(true);

  await act(async () =>
    store.dispatch(userSlice.actions.updateLocalUser({ directories: [], _nsVersion: 2 })),
  );
  expect(isScreenOpen()).toBe(false);
});

it('closes the form of a link that somebody else has deleted, and says so', async () => {
  const toast = jest.spyOn(Toast, 'show').mockReturnValue();
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.spyOn(GlobalSpinner, 'wrap').mockImplementation(async run => void (await run()));
  const times = { createdTs: '2031-03-01T00:00:00Z', updatedTs: '2031-03-01T00:00:00Z' };
  const link = {
    id: 5,
    url: 'https://example.com',
    description: 'Menu',
    targetDirectory: school.id,
    ...times,
  };
  const profile = { id: 4, links: [link], files: [] };
  const withoutLink = { ...school, profile: { ...profile, links: [] } };
  jest
    .spyOn(BackendService, 'getMyUserInfo')
    .mockResolvedValue(makeUser({ directories: [withoutLink], _nsVersion: 2 }));
  renderInStack(
    LinkFormScreen,
    { user: makeUser({ directories: [{ ...school, profile }] }) },
    { rootDirectoryId: school.id, directoryId: school.id, directoryProfileId: 4, linkId: 5 },
  );

  fireEvent.changeText(screen.getByLabelText('Description'), 'Lunch menu');
  await act(async () => {});
  await act(async () => press('Save'));
  expect(toast.mock.lastCall?.[0].props.message).toBe('Sorry, that link no longer exists');
  expect(isScreenOpen()).toBe(false);
});

it('opens a document that was just picked as it is, under the name that tells its type', async () => {
  const download = jest.spyOn(DownloadService, 'getCopy').mockResolvedValue('file:///downloaded');
  const open = jest.spyOn(fileViewer, 'open').mockResolvedValue();
  jest.spyOn(files, 'exists').mockResolvedValue(true);
  const Form = () => (
    <ProfileLayout header={{}}>
      <FileCard directoryId={school.id} url="file:///cache/4711" filename="Rota.xlsx" />
    </ProfileLayout>
  );
  renderInStack(Form, { user });

  await act(async () => press('Open Rota.xlsx'));
  expect(download).not.toHaveBeenCalled();
  expect(open).toHaveBeenCalledWith('file:///cache/4711', 'Rota.xlsx');
});

it('shows the whole host that a link leads to', () => {
  const host = 'www.oak-school.example.fees-and-lunches.evil.example';
  const Form = () => (
    <ProfileLayout header={{}}>
      <LinkCard directoryId={school.id} url={`https://oak-school.example@${host}/pay`} />
    </ProfileLayout>
  );
  renderInStack(Form, { user });

  expect(screen.getByRole('button', { name: `Open https://${host}/pay` })).toBeOnTheScreen();
  expect(screen.getByText(`${host}/...`).props.numberOfLines).toBeUndefined();
});
