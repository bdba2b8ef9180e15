/** The steps on which she saves for it: for half of it, and for all. */
export const SAVING = [30_000_520, 30_000_530] as const;
/** And the one on which she waits for the evening of the purchase. */
export const SIGNING = 30_000_540;
/** What 马村长 says to whoever comes with the money before. */
export const TOO_EARLY = '马村长：早给我不敢收，夜里得数八遍！到日子我打电话！';
/** The parents' house as 小满 has drawn it: what has to be in the purse for each part, and what is carried out of the yard when it is late. */
export const PARTS = [
  { name: '门', stake: '石墩', sum: 6000 },
  { name: '墙', stake: '水缸', sum: 12_000 },
  { name: '屋顶', stake: '竹梯', sum: 18_000 },
  { name: '枣树', stake: '石凳', sum: 24_000 },
] as const;

/** What she can do at the bus to the village: go there and see how it stands. */
export const LOOK = 506_023_020;
/** What 马村长 has to tell: that there are days, then of each part, counted on from here, whether it was in time or late. */
export const [NAMED, IN_TIME, LATE] = [1, 10, 20] as const;
/** And the first times that a part seems to come together a day before. */
export const EARLY = [30, 31, 32] as const;
