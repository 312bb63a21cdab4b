import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import type { EActionSheetIds } from '../constants';
import { DeviceEvents } from '../utils';

type SheetEvent<Payload> = { hide: true } | (Payload & { show: true });

/** One showing of a detail sheet, from the request until the sheet has slid away. */
export type SheetOpening<Payload> = {
  /** Differs from that of the showing before. */
  key: number;
  payload: Payload;
  isLeaving: boolean;
  onClose(): void;
};

let lastKey = 0;

/**
 * What the sheet with this id was asked to show; nothing while it is closed. Chats that lie
 * above each other listen under the same ids: only the one on top opens, and all of them close.
 */
export const useDetailSheet = <Payload extends object>(id: EActionSheetIds) => {
  const navigation = useNavigation();
  const [opening, setOpening] = useState<SheetOpening<Payload>>();

  useEffect(() => {
    const open = (payload: Payload) => {
      const key = (lastKey += 1);
      // A sheet that was still sliding away must not take its successor along.
      const onClose = () => setOpening(current => (current?.key === key ? undefined : current));
      setOpening({ key, payload, isLeaving: false, onClose });
    };

    const subscription = DeviceEvents.addListener<SheetEvent<Payload>>(id, event => {
      if ('hide' in event) setOpening(current => current && { ...current, isLeaving: true });
      else if (navigation.isFocused()) open(event);
    });

    return subscription.remove;
  }, [id, navigation]);

  return opening;
};
