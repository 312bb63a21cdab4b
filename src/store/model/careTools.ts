import { CareSwapSlotType, EToolType } from '../../constants';
import type { CareAsk, CareOffer, CareSlot, CareSwap, KnownUser, UserMap } from '../../types';
import { isSlotInPast } from './slots';

type Resolved<Tool, Type extends EToolType> = Omit<Tool, 'creator'> & {
  /** Absent when the store does not know the family. */
  creator?: KnownUser;
  toolType: Type;
};

export type ResolvedCareAsk = Resolved<CareAsk, EToolType.CARE_ASK>;
export type ResolvedCareOffer = Resolved<CareOffer, EToolType.CARE_OFFER>;
export type ResolvedCareSwap = Resolved<CareSwap, EToolType.CARE_SWAP>;

export const denormalizeCareAsk = (careAsk: CareAsk, users: UserMap): ResolvedCareAsk => ({
  ...careAsk,
  creator: users[careAsk.creator],
  toolType: EToolType.CARE_ASK,
});

export const denormalizeCareOffer = (careOffer: CareOffer, users: UserMap): ResolvedCareOffer => ({
  ...careOffer,
  creator: users[careOffer.creator],
  toolType: EToolType.CARE_OFFER,
});

export const denormalizeCareSwap = (careSwap: CareSwap, users: UserMap): ResolvedCareSwap => ({
  ...careSwap,
  creator: users[careSwap.creator],
  toolType: EToolType.CARE_SWAP,
});

type Slot = CareSlot & { optionType?: CareSwapSlotType };

/** When the creator of a swap needs care, and when it gives care in return. */
export const splitSwapSlots = <Option extends Slot>(slotOptions: readonly Option[] = []) => ({
  requestSlots: slotOptions.filter(({ optionType }) => optionType === CareSwapSlotType.REQUEST),
  offerSlots: slotOptions.filter(({ optionType }) => optionType === CareSwapSlotType.OFFER),
});

const areAllPast = (slots: readonly Slot[]) =>
  slots.every(({ slotDate, slotInDay }) => isSlotInPast(slotDate, slotInDay));

/** Nothing is left to accept; a swap needs a slot to come on both of its sides. */
export const isCareToolInPast = (tool: { slotOptions?: readonly Slot[] } | null | undefined): boolean => {
  const slots = tool?.slotOptions ?? [];
  if (slots.length === 0) return false;
  if (!slots[0]?.optionType) return areAllPast(slots);

  const { requestSlots, offerSlots } = splitSwapSlots(slots);

  return areAllPast(requestSlots) || areAllPast(offerSlots);
};
