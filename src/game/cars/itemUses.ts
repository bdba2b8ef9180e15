/*
 * Adds two uses to items of the bag: calling a car, and filling the tank from a can.
 */
import type { ItemUse } from '@/game/bag/ItemUse';
import { game } from '@/zvframework/game';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export const itemUses: ItemUse[] = [
  {
    name: () => '叫车',
    isFor: ({ flag }) => flag === Item.ITEM_FLAG_CAR,
    // A stack may hold several cars, but one is called.
    use: (stack) => void game.mgrCar.doCallCar({ ...stack, amount: 1 }),
    bCloseDialog: true,
  },
  { name: () => '加油', isFor: ({ id }) => id === Item.ITEM_ID_CAR_TANK, use: () => void game.mgrCar.doAddTank(true, true) },
];
