import { createListeners } from '../platform/listeners';

const channels = new Map<string, ReturnType<typeof createListeners<unknown>>>();

/** Events that any part of the app may send to any other; every listener of a name hears each one. */
export const DeviceEvents = {
  emit: <Payload>(name: string, payload: Payload) => channels.get(name)?.notify(payload),

  addListener: <Payload>(name: string, listener: (payload: Payload) => void) => {
    const channel = channels.get(name) ?? createListeners();
    channels.set(name, channel);

    return channel.subscribe(payload => listener(payload as Payload));
  },
};
