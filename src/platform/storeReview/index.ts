import { requestReview, storeUrl } from 'expo-store-review';

import type { StoreReview } from './contract';

export const storeReview: StoreReview = { storePageUrl: () => storeUrl(), request: () => requestReview() };
