import { useEffect, useEffectEvent } from 'react';

import { useAppDispatch, useAppSelector, useParameterizedSelector, type AppThunk } from '../../store';
import { AppStateAction } from '../../store/actions';
import type { CareToolSlot } from '../../store/model';
import { select } from '../../store/selectors';
import type { CareToolDraft } from '../../store/slices';
import type { CareKind } from './careKinds';

/** Lays the changes over the draft as it is by then: several steps write to it. */
const mergeDraft =
  ({ draftKey }: CareKind, changes: CareToolDraft): AppThunk =>
  (dispatch, getState) => {
    const draft = select.appState[draftKey](getState());
    dispatch(AppStateAction.setTempVars({ [draftKey]: { ...draft, ...changes } }));
  };

export const clearDraft = ({ draftKey }: CareKind) => AppStateAction.setTempVars({ [draftKey]: undefined });

/** The backend gives all slots new ids with every change. */
const withoutId = ({ slotDate, slotInDay, optionType }: CareToolSlot): CareToolSlot => ({
  slotDate,
  slotInDay,
  ...(optionType && { optionType }),
});

/** The tool that the steps of a flow write together. A draft that has nothing but an id is filled from the store. */
export const useCareToolCreation = (kind: CareKind) => {
  const dispatch = useAppDispatch();
  const draft = useAppSelector(select.appState[kind.draftKey]);
  const stored = useParameterizedSelector(kind.byId, draft.id);
  const update = (changes: CareToolDraft) => dispatch(mergeDraft(kind, changes));

  const fill = useEffectEvent(() => {
    if (!stored || draft.parentGroupChat) return;
    update({
      details: stored.details ?? undefined,
      slotOptions: stored.slotOptions.map(withoutId),
      parentGroupChat: stored.parentGroupChat ?? undefined,
    });
  });
  useEffect(() => fill(), [stored?.id]);

  return { draft, stored, update, isEditFlow: draft.id !== undefined };
};
