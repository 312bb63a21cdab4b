import { EUploadToDirectory } from '../records';

/** The addresses of drawn pictures, below the media folder; they exist without being stored. The tone is a family's skin colour. */
export const drawnPath = {
  family: (id: number, tone: number) => `${EUploadToDirectory.CORVANE_USER}/drawn-${id}-${tone}.svg`,
  member: (id: number, tone: number) => `${EUploadToDirectory.FAMILY_MEMBER}/drawn-${id}-${tone}.svg`,
  scene: (name: string) => `${EUploadToDirectory.POSTS}/drawn-${name}.svg`,
};
