import { cfg } from '@/cfg';
import type { ItemUse } from '@/game/bag/ItemUse';
import { game } from '@/zvframework/game';

const PLAIN = 0;

/** One button for putting a thing on and for taking it off again. */
const worn = (isFor: ItemUse['isFor'], on: string, off: string, current: () => number, set: (id: number) => void): ItemUse => ({
  isFor,
  name: ({ id }) => (current() === id ? off : on),
  use: ({ itemId }) => set(current() === itemId ? PLAIN : itemId),
});

const isVehicle: ItemUse['isFor'] = ({ id }) => game.mgrGame.getVehicelData(id) !== undefined;

export const itemUses: ItemUse[] = [
  worn(
    ({ id }) => cfg.get_role_cloth_db(id) !== undefined,
    '穿上',
    '脱下',
    () => game.mgrGame.getCurClothId(),
    (id) => game.mgrGame.setClothId(id),
  ),
  worn(
    ({ id }) => cfg.get_role_headwear_db(id) !== undefined,
    '戴上',
    '摘下',
    () => game.mgrGame.getCurHeadwearId(),
    (id) => game.mgrGame.setHeadwearId(id),
  ),
  worn(
    ({ id }) => cfg.get_role_cloak_db(id) !== undefined,
    '披上',
    '解下',
    () => game.mgrGame.getCurCloakId(),
    (id) => game.mgrGame.setCloakId(id),
  ),
  { isFor: isVehicle, name: () => '升级', use: ({ itemId }) => game.mgrDirector.openDialog('vVehicleUpgradeDialog', { id: itemId }) },
  {
    ...worn(
      isVehicle,
      '骑上',
      '停好',
      () => game.mgrGame.getCurVehicleId(),
      (id) => {
        if (id && game.mgrCataclysm2.isVehicleBad(id)) game.mgrTip.showMsgTip('它泡过水，链条不肯动。先修一修。');
        else game.mgrGame.setVehicleId(id);
      },
    ),
    // A player who gets on wants to ride.
    bCloseDialog: true,
  },
];
