import { act, screen } from '@testing-library/react-native';

import { fileViewer } from '../../platform/fileViewer';
import { DownloadService } from '../../services';
import { Toast } from '../../utils';
import { BaseButton } from '../BaseButton';
import { press, renderOnScreen } from '../testing/renderOnScreen';
import { PdfLightBox, useFileOpener } from '.';

jest.mock('../../store/store', () => ({}));

const Card = ({ name }: { name: string }) => {
  const { openFile } = useFileOpener();

  return (
    <BaseButton.TouchableOpacity
      accessibilityLabel={name}
      useThrottling={false}
      onPress={() => openFile({ url: name, displayName: name })}
    />
  );
};

const cards = ['rota', 'menu'].map(name => <Card key={name} name={name} />);

type Shown = ReturnType<typeof renderOnScreen>;

const cases: [string, (shown: Shown) => void, string[]][] = [
  ['the file that was pressed', () => press('rota'), ['rota']],
  ['one that was pressed twice only once', () => ['rota', 'rota'].forEach(press), ['rota']],
  ['the latest of two', () => ['rota', 'menu'].forEach(press), ['menu']],
  [
    'none over a PDF',
    () => {
      press('rota');
      screen.rerender(
        <>
          {cards}
          <PdfLightBox label="plan" showDialog dismissDialog={() => {}} />
        </>,
      );
    },
    [],
  ],
  [
    'none whose card has gone',
    () => {
      press('rota');
      screen.unmount();
    },
    [],
  ],
  [
    'none beneath another screen',
    ({ navigation }) => {
      press('rota');
      navigation.isFocused.mockReturnValue(false);
    },
    [],
  ],
];

describe.each(['opens', 'tells of the failure of'])('%s', outcome => {
  it.each(cases)('%s', async (_, follow, expected) => {
    jest.spyOn(console, 'warn').mockImplementation();
    const showToast = jest.spyOn(Toast, 'show').mockReset().mockImplementation();
    const open = jest.spyOn(fileViewer, 'open').mockReset().mockResolvedValue();
    const answers: (() => void)[] = [];
    jest
      .spyOn(DownloadService, 'getCopy')
      .mockImplementation(
        name =>
          new Promise((arrive, fail) =>
            answers.push(() => (outcome === 'opens' ? arrive(name) : fail(new Error('cut off')))),
          ),
      );
    follow(renderOnScreen(<>{cards}</>));

    await act(async () => answers.reverse().forEach(answer => answer()));
    expect(open.mock.calls.map(([copy]) => copy)).toEqual(outcome === 'opens' ? expected : []);
    expect(showToast).toHaveBeenCalledTimes(outcome === 'opens' ? 0 : expected.length);
  });
});
