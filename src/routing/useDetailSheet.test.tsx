import { NavigationContainer, useRoute } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';

import { EActionSheetIds } from '../constants';
import { createAppNativeStack } from './createAppNativeStack';
import { FYIDetailsSheetManager, type FyiSheetPayload } from './HalfSheetsManager';
import { navigationRef } from './navigationRef';
import { useDetailSheet, type SheetOpening } from './useDetailSheet';

const Stack = createAppNativeStack();
const sheets = new Map<string, SheetOpening<FyiSheetPayload> | undefined>();

const Chat = () => {
  const { name } = useRoute();
  const opening = useDetailSheet<FyiSheetPayload>(EActionSheetIds.FYI_DETAILS_CHAT);
  useEffect(() => void sheets.set(name, opening));

  return null;
};

const show = (fyiId: number) =>
  act(() => FYIDetailsSheetManager.show(EActionSheetIds.FYI_DETAILS_CHAT, { fyiId }));
const shown = () => [...sheets.values()].map(sheet => sheet && [sheet.payload.fyiId, sheet.isLeaving]);

it('opens the sheet of the chat on top, closes those of all chats, and opens again while they leave', () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="beneath" component={Chat} />
        <Stack.Screen name="above" component={Chat} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  show(1);
  act(() => navigationRef.dispatch({ type: 'PUSH', payload: { name: 'above' } }));
  show(2);
  expect(shown()).toEqual([
    [1, false],
    [2, false],
  ]);

  act(() => FYIDetailsSheetManager.hideAllDetailsSheets());
  const leaving = [...sheets.values()];
  expect(leaving.map(sheet => sheet?.isLeaving)).toEqual([true, true]);

  show(3);
  act(() => leaving.forEach(sheet => sheet?.onClose()));
  expect(shown()).toEqual([undefined, [3, false]]);
});
