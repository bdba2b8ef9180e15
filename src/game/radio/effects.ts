/** Numbers of everything that the news can change, as the tables use them. Other features use the names: `settlement('MUSSEL_PRICE', price)`. */
export const RADIO_STATION_EFFECT_TYPE = {
  MUSSEL_PRICE: 1,
  MUSSEL_RATIO: 2,
  CROP_GROW_SPEED: 3,
  CROP_HARVEST_AMOUNT: 4,
  MONNEY_RAIN: 5,
  BLESSING_CATTLE: 6,
  FISHING_AMOUNT: 7,
  CHESS_EARNINGS: 8,
  DELIVERY_WORK_SPEED: 9,
  DELIVERY_WORK_EARNINGS: 10,
  ANTIQUE_UP_RATIO: 11,
  ANTIQUE_EARNINGS: 12,
  SECONDHAND_SUCCEED: 13,
  SECONDHAND_PRICE: 14,
  GARBAGE_COLLECTION_PRICE: 15,
  GARBAGE_COLLECTION_SPEED: 16,
  CRAZY_ANIMAL: 17,
} as const;
type Named = typeof RADIO_STATION_EFFECT_TYPE;
export type NewsEffect = keyof Named | Named[keyof Named];
export const numberOf = (effect: NewsEffect): number => (typeof effect === 'number' ? effect : RADIO_STATION_EFFECT_TYPE[effect]);

/** Kinds of changes: `FIX` adds the number, `PERCENT` adds it in percent, and `SPECIAL` only says that something happens. */
const RADIO_STATION_EFFECT_MOLD = { FIX: 'FIX', PERCENT: 'PERCENT', SPECIAL: 'SPECIAL' } as const;
export type NewsMold = keyof typeof RADIO_STATION_EFFECT_MOLD;

export interface NewsChange {
  mold: NewsMold;
  param: number;
}
/** Returns the change as the player reads it: `+25%`, `+1`. */
export const told = ({ mold, param }: NewsChange): string => `${param > 0 ? '+' : ''}${param}${mold === 'PERCENT' ? '%' : ''}`;

/** Returns the changed value: never below 0, and not rounded, because prices may have 角. */
export const changed = (value: number, { mold, param }: NewsChange): number =>
  mold === 'FIX' ? Math.max(0, value + param) : mold === 'PERCENT' ? Math.max(0, (value * (100 + param)) / 100) : value;
