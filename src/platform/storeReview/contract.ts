export type StoreReview = {
  /** Asks for a review inside the app; the store decides whether anything shows. */
  request(): Promise<void>;
};
