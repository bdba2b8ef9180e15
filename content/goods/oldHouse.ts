/** Steps in which the sister saves for the old house: for half of the price, and for all of it. */
export const SAVING = [30_000_520, 30_000_530] as const;
/** Step in which she waits for the evening of the purchase. */
export const SIGNING = 30_000_540;
/** Answer of 马村长, the village head, if the sister brings the money too early. */
export const TOO_EARLY = '马村长：早给我不敢收，夜里得数八遍！到日子我打电话！';
/**
 * Parts of the parents' house as 小满, the sister's little brother, has drawn it. `sum`: 元 that must be in the purse for this part. `stake`: thing that
 * another buyer takes out of the yard if the money comes late.
 */
export const PARTS = [
  { name: '门', stake: '石墩', sum: 6000 },
  { name: '墙', stake: '水缸', sum: 12_000 },
  { name: '屋顶', stake: '竹梯', sum: 18_000 },
  { name: '枣树', stake: '石凳', sum: 24_000 },
] as const;

/** Option at the bus to the village: to look at the house. */
export const LOOK = 506_023_020;
/**
 * Numbers of the messages from 马村长. `NAMED`: he names the dates for the money. `IN_TIME`, `LATE`: the message about the first part; those about the
 * other parts follow.
 */
export const [NAMED, IN_TIME, LATE] = [1, 10, 20] as const;
/** Numbers of the messages for the first three times that the money for a part is there a day early. */
export const EARLY = [30, 31, 32] as const;
