import type { KeyboardInput } from './contract';

/** The browser keeps the focused field in sight by itself. */
export const keyboardInput: KeyboardInput = { setAvoidance: () => {}, setWindowMode: () => {} };
