/** The store's own question for a rating. Whether it really shows is the store's decision. */
export interface StoreReview {
  available(): Promise<boolean>
  request(): Promise<void>
}
