import type { StoreReview } from './contract';

export const storeReview: StoreReview = { request: async () => {} };
