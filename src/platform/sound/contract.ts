export type LoadedSound = {
  /** From 0 to 1 of the system volume. */
  setVolume(volume: number): void;
  /** Starts playback; `onEnd` comes once, when the sound has finished or broken off. */
  play(onEnd: () => void): void;
  release(): void;
};

export type SoundPlayer = {
  /** Lets a sound play over whatever else is playing, also while the phone is silenced. */
  prepareSession(): Promise<void>;
  /** Loads a sound shipped with the app, by its file name; rejects when there is none or it is unreadable. */
  load(fileName: string): Promise<LoadedSound>;
};
