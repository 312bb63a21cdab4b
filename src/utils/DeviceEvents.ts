type Listener = (payload: never) => void;

const listeners = new Map<string, Set<Listener>>();

/** Events that any part of the app may send to any other; every listener of a name hears each one. */
export const DeviceEvents = {
  emit: <Payload>(name: string, payload: Payload) => {
    // A copy, since a listener may remove itself or add another.
    for (const listener of [...(listeners.get(name) ?? [])])
      (listener as (payload: Payload) => void)(payload);
  },

  addListener: <Payload>(name: string, listener: (payload: Payload) => void) => {
    const named = listeners.get(name) ?? new Set();
    listeners.set(name, named);
    // Wrapped, so that adding one function twice makes two listeners.
    const own = (payload: Payload) => listener(payload);
    named.add(own);
    return { remove: () => void named.delete(own) };
  },
};
