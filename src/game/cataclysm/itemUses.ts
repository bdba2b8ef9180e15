import type { ItemUse } from '@/game/bag/ItemUse';
import { game } from '@/zvframework/game';
import { TICKET, useSkipTicket } from './flood/skipTicket';
import { SLIP, useDiscountTicket } from './rebuilding/slip';

export const itemUses: ItemUse[] = [
  {
    isFor: ({ id }) => game.mgrCataclysm2.isVehicleBad(id),
    name: () => '修理',
    use: ({ itemId }) => game.mgrDirector.openDialog('vCataclysm2RepairVehicleDialog', { itemId }),
  },
  { isFor: ({ id }) => id === SLIP, name: () => '使用', use: useDiscountTicket },
  { isFor: ({ id }) => id === TICKET, name: () => '使用', use: useSkipTicket },
];
