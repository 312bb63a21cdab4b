import { sounds } from '../../assets/sounds';
import { standIns } from '../standIns';
import type { SoundPlayer } from './contract';

export const sound: SoundPlayer = {
  prepareSession: async () => {},
  load: async fileName => {
    const source = sounds[fileName];

    if (!source) throw new Error(`There is no sound ${fileName}`);

    // In a browser a sound's module is its address.
    const audio = new Audio(String(source));

    return {
      setVolume: volume => {
        audio.volume = Math.min(volume, 1);
      },
      play: onEnd => {
        standIns.playedSounds.push(fileName);
        audio.addEventListener('ended', onEnd, { once: true });
        // A page may not play before it has been touched.
        audio.play().catch(onEnd);
      },
      release: () => audio.pause(),
    };
  },
};
