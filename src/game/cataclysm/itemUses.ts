import type { ItemUse } from '@/game/bag/ItemUse';
import { game } from '@/zvframework/game';

export const itemUses: ItemUse[] = [
  {
    isFor: ({ id }) => game.mgrCataclysm2.isVehicleBad(id),
    name: () => '修理',
    use: ({ itemId }) => game.mgrDirector.openDialog('vCataclysm2RepairVehicleDialog', { itemId }),
  },
];
