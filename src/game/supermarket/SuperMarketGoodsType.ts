/** The shelves of 满满超市: the kitchen, fruit and drinks, and everything else. */
export const SuperMarketGoodsType = { daily: 1, fruit: 2, general: 3 } as const;
