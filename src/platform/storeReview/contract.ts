export type StoreReview = {
  /** The address at which the store takes a review of this app; null where there is none. */
  storePageUrl(): string | null;
  /** Asks for a review inside the app; the store decides whether anything shows. */
  request(): Promise<void>;
};
