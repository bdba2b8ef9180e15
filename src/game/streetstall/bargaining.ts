/** Moments of a talk over a price, as `type` of `bargain_dialogue_db` numbers them. */
export const TYPE_BARGAIN_DIALOGUE = {
  CUSTOMER_WONT_DUY: 1,
  CUSTOMER_WANT_DUY: 2,
  CUSTOMER_WANT_DUY_TYPE: 3,
  CUSTOMER_DUY_TYPE_WRONG: 4,
  CUSTOMER_ADD_PRICE: 5,
  CUSTOMER_REFUSE_ADD_PRICE: 6,
  CUSTOMER_AGREE_DEAL_WITH_ADD_PRICE_FAIL: 7,
  CUSTOMER_DONT_AGREE_DEAL_WITH_NOT_ADD_PRICE: 8,
  CUSTOMER_DEAL: 9,
} as const;
export type BargainMoment = (typeof TYPE_BARGAIN_DIALOGUE)[keyof typeof TYPE_BARGAIN_DIALOGUE];
