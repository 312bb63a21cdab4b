import { createSlice, type ActionReducerMapBuilder, type PayloadAction } from '@reduxjs/toolkit';

import type { CareAsk, CareOffer, CareSwap } from '../../types';
import { newest } from '../model/versioning';
import { idOf, mergeItem, merging, mergingList, without } from './merging';
import { resetUserData } from './resetUserData';

/** The three kinds are kept alike; only the names of their actions differ. */
const keeping = <Tool extends { id: number; _nsVersion?: number }>() => {
  const initialState: Tool[] = [];

  return {
    initialState,
    extraReducers: (builder: ActionReducerMapBuilder<Tool[]>) =>
      builder.addCase(resetUserData, () => initialState),
    add: merging((state: Tool[], { data }: { data: Tool }, before) =>
      mergeItem(state, data, idOf, newest, before),
    ),
    set: mergingList<Tool>(idOf, newest),
    drop: (state: Tool[], { payload }: PayloadAction<{ id: number }>) =>
      without(state, ({ id }) => id === payload.id),
  };
};

const [asks, offers, swaps] = [keeping<CareAsk>(), keeping<CareOffer>(), keeping<CareSwap>()];

export const careAskSlice = createSlice({
  name: 'careAsks',
  initialState: asks.initialState,
  reducers: { addCareAsk: asks.add, setCareAsks: asks.set, deleteCareAsk: asks.drop },
  extraReducers: asks.extraReducers,
});

export const careOfferSlice = createSlice({
  name: 'careOffers',
  initialState: offers.initialState,
  reducers: { addCareOffer: offers.add, setCareOffers: offers.set, deleteCareOffer: offers.drop },
  extraReducers: offers.extraReducers,
});

export const careSwapSlice = createSlice({
  name: 'careSwaps',
  initialState: swaps.initialState,
  reducers: { addCareSwap: swaps.add, setCareSwaps: swaps.set, deleteCareSwap: swaps.drop },
  extraReducers: swaps.extraReducers,
});
