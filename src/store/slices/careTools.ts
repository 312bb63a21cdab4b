import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { CareAsk, CareOffer, CareSwap } from '../../types';
import { idOf } from '../../utils';
import { newest } from '../model/versioning';
import { mergeItem, merging, mergingList, without } from './merging';

/** The three kinds are kept alike; only the names of their actions differ. */
const keeping = <Tool extends { id: number; _nsVersion?: number }>() => ({
  add: merging((state: Tool[], { data }: { data: Tool }, before) =>
    mergeItem(state, data, idOf, newest, before),
  ),
  set: mergingList<Tool>(idOf, newest),
  drop: (state: Tool[], { payload }: PayloadAction<{ id: number }>) =>
    without(state, ({ id }) => id === payload.id),
});

const [asks, offers, swaps] = [keeping<CareAsk>(), keeping<CareOffer>(), keeping<CareSwap>()];

export const careAskSlice = createSlice({
  name: 'careAsks',
  initialState: [] as CareAsk[],
  reducers: { addCareAsk: asks.add, setCareAsks: asks.set, deleteCareAsk: asks.drop },
});

export const careOfferSlice = createSlice({
  name: 'careOffers',
  initialState: [] as CareOffer[],
  reducers: { addCareOffer: offers.add, setCareOffers: offers.set, deleteCareOffer: offers.drop },
});

export const careSwapSlice = createSlice({
  name: 'careSwaps',
  initialState: [] as CareSwap[],
  reducers: { addCareSwap: swaps.add, setCareSwaps: swaps.set, deleteCareSwap: swaps.drop },
});
