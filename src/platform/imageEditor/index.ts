/** In pixels of the picture, from its top left corner. */
type CropArea = { x: number; y: number; width: number; height: number };

/** Loaded when somebody takes a picture: hardly any start of the app needs it. */
const loadEditor = () => import('expo-image-manipulator');

export const imageEditor = {
  /** Resolves with the address of a new picture that shows only the area. */
  crop: async (uri: string, { x, y, width, height }: CropArea): Promise<string> => {
    const { ImageManipulator } = await loadEditor();
    const picture = await ImageManipulator.manipulate(uri)
      .crop({ originX: x, originY: y, width, height })
      .renderAsync();

    return (await picture.saveAsync()).uri;
  },

  /** Resolves with the address of a JPEG copy, scaled down when one of its sides is longer. The best quality is 1. */
  fit: async (uri: string, longestSide: number, quality = 1): Promise<string> => {
    const { ImageManipulator, SaveFormat } = await loadEditor();
    const editing = ImageManipulator.manipulate(uri);
    let picture = await editing.renderAsync();

    if (Math.max(picture.width, picture.height) > longestSide) {
      const side = picture.width > picture.height ? 'width' : 'height';
      picture = await editing.resize({ [side]: longestSide }).renderAsync();
    }

    const copy = await picture.saveAsync({ compress: quality, format: SaveFormat.JPEG });
    // A large photo takes 200 MB until then, and others may follow at once.
    picture.release();
    editing.release();

    return copy.uri;
  },
};
