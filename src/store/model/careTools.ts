import { CareSwapSlotType, EToolType, SwapType } from '../../constants';
import type { CareAsk, CareOffer, SlotOption, CareSwap, FamilyMember, KnownUser, UserMap } from '../../types';
import { getCreatorRepr } from './families';
import { formatSlot, getAvailabilityTimes, hasPassed, isSlotInPast } from './slots';

type Resolved<Tool, Type extends EToolType> = Omit<Tool, 'creator'> & {
  /** Absent when the store does not know the family. */
  creator?: KnownUser;
  toolType: Type;
};

export type ResolvedCareAsk = Resolved<CareAsk, EToolType.CARE_ASK>;
export type ResolvedCareOffer = Resolved<CareOffer, EToolType.CARE_OFFER>;
export type ResolvedCareSwap = Resolved<CareSwap, EToolType.CARE_SWAP>;
export type ResolvedCareTool = ResolvedCareAsk | ResolvedCareOffer | ResolvedCareSwap;

const makeDenormalizer =
  <Tool extends { creator: number }, Type extends EToolType>(toolType: Type) =>
  (tool: Tool, users: UserMap): Resolved<Tool, Type> => ({ ...tool, creator: users[tool.creator], toolType });

export const denormalizeCareAsk = makeDenormalizer<CareAsk, EToolType.CARE_ASK>(EToolType.CARE_ASK);
export const denormalizeCareOffer = makeDenormalizer<CareOffer, EToolType.CARE_OFFER>(EToolType.CARE_OFFER);
export const denormalizeCareSwap = makeDenormalizer<CareSwap, EToolType.CARE_SWAP>(EToolType.CARE_SWAP);

/** When the creator of a swap needs care, and when it gives care in return. */
export const splitSwapSlots = <Slot extends SlotOption>(slotOptions: readonly Slot[] = []) => ({
  requestSlots: slotOptions.filter(({ optionType }) => optionType === CareSwapSlotType.REQUEST),
  offerSlots: slotOptions.filter(({ optionType }) => optionType === CareSwapSlotType.OFFER),
});

/**
 * For slots of the same side. Their ids don't tell: with every change of a tool, the backend gives all its slots new
 * ones.
 */
export const isSameSlot = (one: SlotOption, other: SlotOption) =>
  one.slotDate === other.slotDate && one.slotInDay === other.slotInDay;

const areAllPast = (slots: readonly SlotOption[]) =>
  slots.every(({ slotDate, slotInDay }) => isSlotInPast(slotDate, slotInDay));

/** Nothing is left to accept; a swap needs a slot to come on both of its sides. */
export const isCareToolInPast = (
  tool: { slotOptions?: readonly SlotOption[] } | null | undefined,
): boolean => {
  const slots = tool?.slotOptions ?? [];
  if (slots.length === 0) return false;
  if (!slots[0]?.optionType) return areAllPast(slots);

  const { requestSlots, offerSlots } = splitSwapSlots(slots);

  return areAllPast(requestSlots) || areAllPast(offerSlots);
};

/** Whether the last slot, of a swap on both of its sides, had ended by that instant. */
export const isCareOver = ({ slotOptions }: { slotOptions: readonly SlotOption[] }, limit: string): boolean =>
  slotOptions.every(slot => hasPassed(getAvailabilityTimes(slot)?.slotEnd, limit));

/** Times of which one is to be picked. */
export type CareSlotGroup = { title: string; slotOptions: readonly SlotOption[] };

export const getSlotGroups = (isSwap: boolean, slotOptions: readonly SlotOption[] = []): CareSlotGroup[] => {
  if (!isSwap) return [{ title: 'When', slotOptions }];
  const { requestSlots, offerSlots } = splitSwapSlots(slotOptions);

  return [
    { title: 'Ask', slotOptions: requestSlots },
    { title: 'Offer', slotOptions: offerSlots },
  ];
};

/** One line for each slot, read as alternatives. In a narrow column the "or" stays with the word before it. */
export const formatSlotLines = (slots: readonly SlotOption[]): string[] =>
  slots.map((slot, index) => formatSlot(slot) + (index < slots.length - 1 ? '\u00A0or' : ''));

/** The slots of a swap: first when care is needed, then when it is given in return. */
export const joinSwapSlots = (requestSlots: readonly SlotOption[], offerSlots: readonly SlotOption[]) => [
  ...requestSlots.map(slot => ({ ...slot, optionType: CareSwapSlotType.REQUEST })),
  ...offerSlots.map(slot => ({ ...slot, optionType: CareSwapSlotType.OFFER })),
];

type Draft = { slotOptions?: readonly SlotOption[]; details?: string; parentGroupChat?: number };

export const generateSwap = ({ slotOptions = [], details, parentGroupChat }: Draft, offer: Draft) => ({
  slotOptions: joinSwapSlots(slotOptions, offer.slotOptions ?? []),
  details,
  parentGroupChat,
});

/** A tool without a creator is a draft, and so the reader's own. */
export const getCareSwapTitle = (
  swapType: SwapType,
  creator: Pick<KnownUser, 'id' | 'familyName'> | undefined,
  selfId: number,
  isCreatingMember: boolean,
  member: Pick<FamilyMember, 'name'> | undefined,
): string => {
  const isSelf = !creator?.id || (creator.id === selfId && isCreatingMember);
  const name = getCreatorRepr(creator?.familyName ?? '', member?.name, isSelf, false);

  return `${swapType === SwapType.CARE_SWAP ? 'proposed by' : 'from'} ${name}`;
};
