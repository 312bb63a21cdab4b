/** The sounds by file name, as a push message names them: a number on a phone, an address in a browser. */
export const sounds: Partial<Record<string, number | string>> = {
  'alert.wav': require('./alert.wav'),
};
