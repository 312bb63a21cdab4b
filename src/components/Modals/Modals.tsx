import { useEffect, useState } from 'react';

import { DeviceEvents, EModalName, type ModalToggleEvent } from '../../utils';
import { ActivityIndicatorModal } from './ActivityIndicatorModal';
import { NoNetworkModal } from './NoNetworkModal';

/** Draws what `ModalManager` asks for. Mounted once, at the root. */
export const Modals = () => {
  const [modals, setModals] = useState({
    [EModalName.NETWORK_SPINNER]: { isVisible: false },
    [EModalName.NO_NETWORK]: { isVisible: false },
  });

  useEffect(() => {
    const subscription = DeviceEvents.addListener<ModalToggleEvent>(
      'modal-toggle-listener',
      ({ modalName, value, options }) =>
        setModals(current => ({ ...current, [modalName]: { isVisible: value, ...options } })),
    );
    return () => subscription.remove();
  }, []);

  // A spinner that is asked for meanwhile shows once the network is back.
  if (modals[EModalName.NO_NETWORK].isVisible) return <NoNetworkModal />;
  return modals[EModalName.NETWORK_SPINNER].isVisible ? <ActivityIndicatorModal /> : null;
};
