import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio';

import { sounds } from '../../assets/sounds';
import type { LoadedSound, SoundPlayer } from './contract';

export type * from './contract';

const LONGEST_LOADING_MS = 2000;

const whenLoaded = (player: AudioPlayer) =>
  new Promise<void>((resolve, reject) => {
    const settle = (finish: () => void) => {
      clearTimeout(timer);
      subscription.remove();
      finish();
    };
    const timer = setTimeout(
      () => settle(() => reject(new Error('The sound does not load'))),
      LONGEST_LOADING_MS,
    );
    const subscription = player.addListener('playbackStatusUpdate', ({ isLoaded, error }) => {
      if (error) {
        settle(() => reject(new Error(error)));
      } else if (isLoaded) {
        settle(resolve);
      }
    });

    if (player.isLoaded) {
      settle(resolve);
    }
  });

const toLoadedSound = (player: AudioPlayer): LoadedSound => ({
  setVolume: volume => {
    player.volume = Math.min(volume, 1);
  },
  play: onEnd => {
    const subscription = player.addListener('playbackStatusUpdate', ({ didJustFinish, error }) => {
      if (didJustFinish || error) {
        subscription.remove();
        onEnd();
      }
    });

    player.play();
  },
  release: () => player.remove(),
});

export const sound: SoundPlayer = {
  // Videos play in the same session on iOS, so it stays as it is after a sound.
  prepareSession: () => setAudioModeAsync({ playsInSilentMode: true, interruptionMode: 'mixWithOthers' }),
  load: async fileName => {
    const source = sounds[fileName];

    if (!source) throw new Error(`There is no sound ${fileName}`);

    const player = createAudioPlayer(source, { keepAudioSessionActive: true });

    try {
      await whenLoaded(player);
    } catch (error) {
      player.remove();
      throw error;
    }

    return toLoadedSound(player);
  },
};
