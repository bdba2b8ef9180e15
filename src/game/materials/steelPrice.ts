/** 元 for a ton of steel, drawn each morning. */
export const STEEL_PRICE = [1500, 1900] as const;
/** The driver's envelope: one order in so many comes with one, and taking it mostly goes well. Else half of it is the fine. */
export const ENVELOPE = { orders: 3, goesWell: 0.7 } as const;
