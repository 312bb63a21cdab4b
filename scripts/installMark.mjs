import { existsSync, readFileSync, writeFileSync } from 'node:fs';

import { fingerprintOf } from './fingerprint.mjs';

/** Names the packages and patches of the last install that has ended well. npm begins each `ci` by deleting it. */
const mark = 'node_modules/.installed';

const present = () => fingerprintOf(['package-lock.json', 'patches']);

export const isInstalled = () => existsSync(mark) && readFileSync(mark, 'utf8') === present();

// npm runs this file once the patches are made, also when somebody installs by hand.
if (import.meta.filename === process.argv[1]) {
  writeFileSync(mark, present());
}
