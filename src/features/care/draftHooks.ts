import { useEffect, useEffectEvent } from 'react';

import { useAppDispatch, useAppSelector, useParameterizedSelector, type AppThunk } from '../../store';
import { AppStateAction } from '../../store/actions';
import { select } from '../../store/selectors';
import type { CareToolDraft } from '../../store/slices';
import type { SlotOption } from '../../types';
import { careAskKind, careOfferKind, careSwapKind, type CareKind } from './careKinds';

/** Lays the changes over the draft as it is by then: several steps write to it. */
const mergeDraft =
  ({ draftKey }: CareKind, changes: CareToolDraft): AppThunk =>
  (dispatch, getState) => {
    const draft = select.appState[draftKey](getState());
    dispatch(AppStateAction.setTempVars({ [draftKey]: { ...draft, ...changes } }));
  };

/** The backend gives all slots new ids with every change. */
const withoutId = ({ slotDate, slotInDay, optionType }: SlotOption): SlotOption => ({
  slotDate,
  slotInDay,
  ...(optionType && { optionType }),
});

/** The tool that the steps of a flow write together. A draft that has nothing but an id is filled from the store. */
const useDraft = (kind: CareKind) => {
  const dispatch = useAppDispatch();
  const draft = useAppSelector(select.appState[kind.draftKey]);
  const stored = useParameterizedSelector(kind.byId, draft.id);
  const update = (changes: CareToolDraft) => dispatch(mergeDraft(kind, changes));
  const clear = () => dispatch(AppStateAction.setTempVars({ [kind.draftKey]: undefined }));

  const fill = useEffectEvent(() => {
    if (!stored || draft.parentGroupChat) return;
    update({
      details: stored.details ?? undefined,
      slotOptions: stored.slotOptions.map(withoutId),
      parentGroupChat: stored.parentGroupChat ?? undefined,
    });
  });
  useEffect(() => fill(), [stored?.id]);

  return { draft, update, clear, isEditFlow: draft.id !== undefined };
};

export const useCareAskCreation = () => {
  const { draft, update, clear, isEditFlow } = useDraft(careAskKind);

  return { request: draft, updateRequest: update, clearRequest: clear, isEditFlow };
};

export const useCareOfferCreation = () => {
  const { draft, update, clear, isEditFlow } = useDraft(careOfferKind);

  return { offer: draft, updateOffer: update, clearOffer: clear, isEditFlow };
};

export const useCareSwapCreation = () => {
  const { draft, update, clear, isEditFlow } = useDraft(careSwapKind);

  return { careSwap: draft, updateCareSwap: update, clearCareSwap: clear, isEditFlow };
};
