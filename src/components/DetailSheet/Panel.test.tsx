import { screen } from '@testing-library/react-native';

import { renderOnScreen } from '../testing/renderOnScreen';
import { DetailSheet } from '.';

jest.mock('../../store/store', () => ({}));
jest.mock('react-native-actions-sheet', () => jest.requireActual('../testing/instantSheets').instantSheets);

it('keeps a screen reader on the sheet that opened last', () => {
  const opening = { payload: {}, isLeaving: false, onClose: jest.fn() };
  renderOnScreen(
    <>
      <DetailSheet.Panel opening={{ ...opening, key: 1 }} label="Get-together" />
      <DetailSheet.Panel opening={{ ...opening, key: 2 }} label="Participants" />
    </>,
  );

  expect(screen.getByLabelText('Participants')).toHaveProp('accessibilityViewIsModal', true);
  expect(screen.queryByLabelText('Get-together')).toBeNull();
});
