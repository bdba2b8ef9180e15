import type { ItemUse } from '@/game/bag/ItemUse';
import { game } from '@/zvframework/game';
import { RENT_LOW } from './mgrRentHouse';

/** The voucher for ten days in the simplest room. */
const VOUCHER = 113000010;

export const itemUses: ItemUse[] = [
  { name: () => '住进去', isFor: ({ id }) => id === VOUCHER, use: ({ itemId }) => game.mgrRentHouse.rentHoseByItem(RENT_LOW, itemId) },
];
