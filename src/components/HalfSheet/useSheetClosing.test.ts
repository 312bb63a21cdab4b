import { act, renderHook } from '@testing-library/react-native';
import type { ActionSheetRef } from 'react-native-actions-sheet';

import { useSheetClosing } from './useSheetClosing';

it('follows the first choice alone, and another once the sheet has opened again', async () => {
  const { result } = renderHook(() => useSheetClosing());
  result.current.sheet.current = { isOpen: () => true, hide: () => undefined } as ActionSheetRef;
  const followed: string[] = [];
  const choose = (name: string) => {
    result.current
      .close()
      .then(() => followed.push(name))
      .catch(() => undefined);
  };

  choose('photo');
  choose('video, which has slid under the finger');
  await act(async () => result.current.onClose());
  choose('file');
  await act(async () => result.current.onClose());

  expect(followed).toEqual(['photo', 'file']);
});
