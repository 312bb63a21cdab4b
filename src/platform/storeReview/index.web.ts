import { standIns } from '../standIns';
import type { StoreReview } from './contract';

export const storeReview: StoreReview = {
  storePageUrl: () => null,
  request: async () => {
    standIns.reviewRequests += 1;
  },
};
