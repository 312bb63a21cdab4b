import { DeletePostDialog } from './DeletePostDialog';
import { EditPostDialog } from './EditPostDialog';
import { ReportPostDialog } from './ReportPostDialog';

export { Dialog } from './Dialog';

/** Confirmations that bring their own words and requests. */
export const Dialogs = {
  EditPost: EditPostDialog,
  DeletePost: DeletePostDialog,
  ReportPost: ReportPostDialog,
};
