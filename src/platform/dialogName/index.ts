import type { NameDialog } from './contract';

/** A phone's screen reader begins to read a new window by itself, and knows no names of windows. */
export const nameDialog: NameDialog = () => {};
