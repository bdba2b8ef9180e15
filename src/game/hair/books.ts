import { ItemConst } from '@/zvframework/ItemConst';

/** What can be handed to the barber, and the style that he learns from it. */
export const hairBooks = {
  [ItemConst.ITEM_ID_HAIR_MAP]: ItemConst.ITEM_ID_HAIR_MAP,
  9006: 9009,
  9007: 9010,
  9008: 9013,
} as const;
export type HairBook = keyof typeof hairBooks;

/** A colour that nobody has asked for, and that nobody can mix. */
export const UNSPEAKABLE = 9407;
