/** Things that the code itself names. */
export const ITEM_ID_GOLD = 2;
