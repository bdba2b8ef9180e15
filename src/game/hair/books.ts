import { ItemConst } from '@/zvframework/ItemConst';

/** Items that the player can give to the barber, each with the style that he learns from it. */
export const hairBooks = {
  [ItemConst.ITEM_ID_HAIR_MAP]: ItemConst.ITEM_ID_HAIR_MAP,
  9006: 9009,
  9007: 9010,
  9008: 9013,
} as const;
export type HairBook = keyof typeof hairBooks;

/** A dye that can't be mixed. */
export const UNSPEAKABLE = 9407;
