import { joinSwapSlots, splitSwapSlots, type ResolvedCareTool } from '../../../store/model';
import type { SlotOption } from '../../../types';
import type { CareToolDraft } from '../careKinds';

/** What the parent has written of a tool. */
export type CareToolChanges = {
  slots?: SlotOption[];
  /** Of a swap: when the care is given in return. */
  returnSlots?: SlotOption[];
  details?: string;
};

/** The backend gives all slots new ids with every change. */
const withoutId = ({ slotDate, slotInDay, optionType }: SlotOption): SlotOption => ({
  slotDate,
  slotInDay,
  ...(optionType && { optionType }),
});

export const toDraft = ({ id, details, slotOptions, parentGroupChat }: ResolvedCareTool): CareToolDraft => ({
  id,
  details: details ?? undefined,
  slotOptions: slotOptions.map(withoutId),
  parentGroupChat: parentGroupChat ?? undefined,
});

export const withChanges = (
  tool: CareToolDraft,
  { slots, returnSlots, details = tool.details }: CareToolChanges,
  isSwap: boolean,
): CareToolDraft => {
  const { requestSlots, offerSlots } = splitSwapSlots(tool.slotOptions);
  const slotOptions = isSwap
    ? joinSwapSlots(slots ?? requestSlots, returnSlots ?? offerSlots)
    : (slots ?? tool.slotOptions);

  return { ...tool, details, slotOptions };
};
