it.each([
  ['ios', 800],
  // Here a window that is asked for too early lacks the system's bars.
  ['android', 872],
])('knows the whole height that the app is drawn on, on %s', (os, height) => {
  jest.isolateModules(() => {
    const { Dimensions, Platform } = jest.requireActual<typeof import('react-native')>('react-native');
    const frame = { width: 400, scale: 1, fontScale: 1 };
    Dimensions.set({ window: { ...frame, height: 800 }, screen: { ...frame, height: 872 } });
    Platform.OS = os as typeof Platform.OS;

    const { DeviceConstants } = jest.requireActual<typeof import('./DeviceConstants')>('./DeviceConstants');
    expect(DeviceConstants.SCREEN_HEIGHT).toBe(height);
  });
});
