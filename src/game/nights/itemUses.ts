/*
 * Offers one use for the voucher: moving into the rented room.
 */
import type { ItemUse } from '@/game/bag/ItemUse';
import { mgrRentHouse, VOUCHER } from './mgrRentHouse';

export const itemUses: ItemUse[] = [{ name: () => '住进去', isFor: ({ id }) => id === VOUCHER, use: mgrRentHouse.useVoucher }];
