import type { NameDialog } from './contract';

export const nameDialog: NameDialog = (content, name) => {
  // A component test draws without a document.
  if (!globalThis.document || !(content instanceof HTMLElement)) return;
  content.closest('[aria-modal]')?.setAttribute('aria-label', name);
};
