/*
 * Gives the detector its button in the bag, which begins the hunt and closes the dialog.
 */
import type { ItemUse } from '@/game/bag/ItemUse';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

export const itemUses: ItemUse[] = [
  { name: () => '使用', isFor: ({ id }) => id === ItemConst.ITEM_ID_DETECTOR, use: () => game.mgrDigTreasure.beginDig(), bCloseDialog: true },
];
