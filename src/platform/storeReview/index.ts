import { requestReview } from 'expo-store-review';

import type { StoreReview } from './contract';

export const storeReview: StoreReview = { request: () => requestReview() };
