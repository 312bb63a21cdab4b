import type { ImageEditor } from './contract';

export type * from './contract';

export const imageEditor: ImageEditor = {
  crop: async (uri, { x, y, width, height }) => {
    // Loaded when somebody takes a picture: hardly any start of the app needs it.
    const { ImageManipulator } = await import('expo-image-manipulator');
    const picture = await ImageManipulator.manipulate(uri)
      .crop({ originX: x, originY: y, width, height })
      .renderAsync();
    return (await picture.saveAsync()).uri;
  },
};
