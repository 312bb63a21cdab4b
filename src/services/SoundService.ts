import { appConfig } from '../config';
import { sound } from '../platform/sound';

const loudest = 0.2;

/**
 * The player's volume, a part of the system's, at which a sound is heard at a
 * fifth of full scale at most and never louder than the volume before it.
 */
const playerVolume = (before: number, current: number): number => {
  const heard = Math.min(before, loudest);

  return current > heard ? heard / current : 1;
};

const start = async (fileName: string): Promise<void> => {
  const before = await appConfig.AppInfo.getSystemVolume();
  await sound.prepareSession();
  const loaded = await sound.load(fileName);

  try {
    // The session has a volume of its own.
    loaded.setVolume(playerVolume(before, await appConfig.AppInfo.getSystemVolume()));
    loaded.play(loaded.release);
  } catch (error) {
    loaded.release();
    throw error;
  }
};

export const SoundService = {
  /**
   * Plays a sound shipped with the app. The callback comes exactly once: when the
   * sound starts, or with the error when it cannot be played.
   */
  play(fileName: string, callback?: (error?: unknown) => void): void {
    start(fileName)
      .then(
        () => callback?.(),
        error => callback?.(error),
      )
      .catch(error => console.error('The callback of a sound failed', error));
  },
};
