import { act, fireEvent, screen } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';
import { DeviceEventEmitter, Keyboard, Platform } from 'react-native';

import { renderInStack } from '../../../components/testing/renderInStack';
import { press } from '../../../components/testing/renderOnScreen';
import { EDirectoryType } from '../../../constants';
import { makeDirectory } from '../../../store/testing/factories';
import { TextUtil } from '../../../utils';
import { DeleteButton } from '../CommunityDetailsScreen/DeleteButton';
import type { DetailsValues } from '../CommunityDetailsScreen/DetailsForm';
import { InviteLinkRow } from '../CommunityDetailsScreen/InviteLinkRow';
import { CommunityStructureScreen } from '../CommunityStructureScreen/CommunityStructureScreen';
import { getEditorTexts, getSelectionTexts } from './wizardTexts';

jest.mock('../../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

afterEach(() => jest.restoreAllMocks());

it('ends the editing of a name when the back button of Android hides the keyboard', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const type = EDirectoryType.PRESCHOOL;
  renderInStack(CommunityStructureScreen, {}, { name: 'Acorns', type, ...getEditorTexts(type) });
  const slot = screen.getByLabelText(/^Add class/);
  jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => slot.props.onBlur());

  await act(async () => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 300 } }));
  fireEvent.changeText(slot, 'Greens');
  await act(async () => DeviceEventEmitter.emit('keyboardDidHide'));

  expect(screen.getByRole('button', { name: 'Next' })).toBeEnabled();
});

it('lets a class be added once its group has been typed', async () => {
  const type = EDirectoryType.PRESCHOOL;
  renderInStack(CommunityStructureScreen, {}, { name: 'Oaks', type, ...getEditorTexts(type) });
  fireEvent.press(screen.getAllByText('Nested')[0]!);
  const group = screen.getByLabelText(/^Add group/);
  jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => group.props.onBlur());

  fireEvent.changeText(group, 'Toddlers');
  // The library presses no field that is read-only, but an iPhone does.
  await act(async () => screen.getByLabelText(/^Add class/).props.onPress());

  expect(screen.getByLabelText(/^Add class.* in Toddlers$/)).toHaveProp('readOnly', false);
});

describe('the name of a community stands as it was typed', () => {
  const name = '</h><b>owls.us</b>';
  const Buttons = () => {
    const { control } = useForm<DetailsValues>({ defaultValues: { name } });

    return (
      <>
        <InviteLinkRow directory={makeDirectory({ name })} />
        <DeleteButton label="Delete" directoryId={1} control={control} />
      </>
    );
  };

  it.each(['Reset', 'Delete'])('in the question after "%s"', async label => {
    renderInStack(Buttons);
    await act(async () => press(label));

    expect(screen.getByText(name, { exact: false })).toBeOnTheScreen();
    expect(screen.queryByRole('link', { name: /owls/ })).toBeNull();
  });

  it('in the note of the wizard', () => {
    const runs = TextUtil.parseHtml(getSelectionTexts(EDirectoryType.TEAM, name).note);

    expect(runs.at(-1)?.text).toContain(name);
  });
});
