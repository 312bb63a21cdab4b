import { EToolType } from '../../constants';
import type { CareAsk, CareOffer, CareSwap, KnownUser, UserMap } from '../../types';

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
