import { isPendingUpdateDraft, type ResolvedFyi } from '../../../store/model';

export type FormMode = {
  submitLabel: string;
  /** It changes a live FYI, whose communities and recurrence are settled. */
  isEditing: boolean;
  /** It publishes or discards what Quillet drafted. */
  isReview: boolean;
};

export const getFormMode = (fyi: ResolvedFyi | null): FormMode => {
  if (!fyi) return { submitLabel: 'Share', isEditing: false, isReview: false };
  if (!fyi.isDraft) return { submitLabel: 'Save', isEditing: true, isReview: false };

  return isPendingUpdateDraft(fyi)
    ? { submitLabel: 'Publish update', isEditing: true, isReview: true }
    : { submitLabel: 'Publish', isEditing: false, isReview: true };
};
