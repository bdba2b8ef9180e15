import { cfg } from '@/cfg';
import type { ItemUse } from '@/game/bag/ItemUse';
import { game } from '@/zvframework/game';

const isVehicle = (id: number): boolean => game.mgrGame.getVehicelData(id) !== undefined;

/** Clothes, hats and vehicles are put on and taken off again with the same button; they stay in the bag. */
export const itemUses: ItemUse[] = [
  {
    name: ({ id }) => (game.mgrGame.getCurClothId() === id ? '脱下' : '穿上'),
    isFor: ({ id }) => cfg.get_role_cloth_db(id) !== undefined,
    use: ({ itemId }) => game.mgrGame.setClothId(game.mgrGame.getCurClothId() === itemId ? 0 : itemId),
  },
  {
    name: ({ id }) => (game.mgrGame.getCurHeadwearId() === id ? '摘下' : '戴上'),
    isFor: ({ id }) => cfg.get_role_headwear_db(id) !== undefined,
    use: ({ itemId }) => game.mgrGame.setHeadwearId(game.mgrGame.getCurHeadwearId() === itemId ? 0 : itemId),
  },
  {
    name: ({ id }) => (game.mgrGame.getCurVehicleId() === id ? '下车' : '骑上'),
    isFor: ({ id }) => isVehicle(id),
    use: ({ itemId }) => game.mgrGame.setVehicleId(game.mgrGame.getCurVehicleId() === itemId ? 0 : itemId),
    bCloseDialog: true,
  },
  {
    name: () => '升级',
    isFor: ({ id }) => isVehicle(id),
    use: ({ itemId }) => game.mgrDirector.openDialog('vVehicleUpgradeDialog', { id: itemId }),
  },
];
