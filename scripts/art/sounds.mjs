/** Writes the app's sounds: `node scripts/art/sounds.mjs`. */
import { Buffer } from 'node:buffer';
import { mkdirSync, writeFileSync } from 'node:fs';

const rate = 44_100;

/** A soft wooden tone: the overtones of a marimba bar, the higher the shorter. */
const partials = [
  { ratio: 1, level: 1, decay: 0.2 },
  { ratio: 3.93, level: 0.16, decay: 0.05 },
  { ratio: 9.2, level: 0.03, decay: 0.015 },
];

/**
 * The rise over the first 4 ms, about 176 samples, avoids a click at the start. After decay
 * seconds a partial is down to about 37%.
 */
const tone = (frequency, seconds) =>
  partials.reduce(
    (sum, { ratio, level, decay }) =>
      sum + level * Math.sin(2 * Math.PI * frequency * ratio * seconds) * Math.exp(-seconds / decay),
    0,
  ) * Math.min(1, seconds / 0.004);

/** `notes` are [start in seconds, frequency, level]. */
const compose = (duration, notes) =>
  Float64Array.from({ length: Math.round(duration * rate) }, (_, index) => {
    const now = index / rate;
    const sum = notes.reduce(
      (total, [start, frequency, level]) =>
        now < start ? total : total + level * tone(frequency, now - start),
      0,
    );
    // Fades the last 50 ms towards zero, so that a note still ringing isn't cut off with a click.
    return sum * Math.min(1, (duration - now) / 0.05);
  });

const asWav = (samples, peak) => {
  // Scaling by the loudest sample means the levels of notes matter just relative to each other.
  // With a peak of 0.7 the largest stored value is 22937, which can't overflow 16 bits.
  const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  // A 44 byte header for one channel of 16 bit samples. The two sizes must follow the data: 0.75 s
  // is 33075 samples, so 66150 bytes of data and 66186 in the outer size, which leaves out its
  // first 8 bytes.
  const header = Buffer.alloc(44);
  header.write('RIFF', 0);
  header.writeUInt32LE(36 + samples.length * 2, 4);
  header.write('WAVEfmt ', 8);
  header.writeUInt32LE(16, 16);
  header.writeUInt16LE(1, 20);
  header.writeUInt16LE(1, 22);
  header.writeUInt32LE(rate, 24);
  header.writeUInt32LE(rate * 2, 28);
  header.writeUInt16LE(2, 32);
  header.writeUInt16LE(16, 34);
  header.write('data', 36);
  header.writeUInt32LE(samples.length * 2, 40);
  const scaled = Int16Array.from(samples, sample => Math.round((sample / loudest) * peak * 32_767));
  return Buffer.concat([header, Buffer.from(scaled.buffer)]);
};

const [g5, c6, e6] = [783.99, 1046.5, 1318.51];
const sounds = {
  'alert.wav': compose(0.75, [
    [0, g5, 0.8],
    [0.09, c6, 1],
    [0.18, e6, 0.6],
  ]),
};

const folder = new URL('../../src/assets/sounds/', import.meta.url);
mkdirSync(folder, { recursive: true });
for (const [name, samples] of Object.entries(sounds))
  writeFileSync(new URL(name, folder), asWav(samples, 0.7));
