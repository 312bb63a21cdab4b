import { DeleteDialog } from './DeleteDialog';
import { DeletePostDialog } from './DeletePostDialog';
import { DisconnectingWrongNumberDialog } from './DisconnectingWrongNumberDialog';
import { EditPostDialog } from './EditPostDialog';
import { ReportPostDialog } from './ReportPostDialog';
import { ReportUserDialog } from './ReportUserDialog';
import { SeparateHouseholdsDialog } from './SeparateHouseholdsDialog';

export { DeleteMember } from './DeleteMember';
export { Dialog, type DialogControl } from './Dialog';

/** Confirmations that bring their own words and requests. */
export const Dialogs = {
  EditPost: EditPostDialog,
  Delete: DeleteDialog,
  DeletePost: DeletePostDialog,
  ReportPost: ReportPostDialog,
  ReportUser: ReportUserDialog,
  SeparateHouseholds: SeparateHouseholdsDialog,
  DisconnectingWrongNumber: DisconnectingWrongNumberDialog,
};
export { untilDialogsAreClosed } from './openDialogs';
export { useConfirmedRequest } from './useConfirmedRequest';
export { useDialogAddresses } from './useDialogAddresses';
