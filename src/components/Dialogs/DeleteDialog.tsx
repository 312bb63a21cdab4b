import type { ReactNode } from 'react';

import { Dialog, type DialogControl } from './Dialog';

type Props = DialogControl & {
  /** Closing the dialog is part of its job. */
  handleDelete: () => void;
  title?: string;
  label?: string;
  /** A text may carry the display markup: names go through `TextUtil.escapeName`. */
  dialogueText?: ReactNode;
  proceedButtonText?: string;
  cancelButtonText?: string;
};

export const DeleteDialog = ({
  handleDelete,
  proceedButtonText = 'Delete',
  cancelButtonText = 'Cancel',
  ...dialog
}: Props) => (
  <Dialog
    {...dialog}
    onProceed={handleDelete}
    proceedButtonText={proceedButtonText}
    cancelButtonText={cancelButtonText}
  />
);
