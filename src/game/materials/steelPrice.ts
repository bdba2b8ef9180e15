/** 元 for a ton of steel, drawn each morning. */
export const STEEL_PRICE = [1500, 1900] as const;
/**
 * The driver's bribe. `orders`: one order in this many comes with it. `goesWell`: the chance that taking it works; else the player is fined half of
 * it.
 */
export const ENVELOPE = { orders: 3, goesWell: 0.7 } as const;
