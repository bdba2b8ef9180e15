import { platform } from '@/engine/platform/platform';
import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import type { Haul } from './mgrSalvage';

const [TYRE, TELEVISION, GUITAR, TEAPOT, CLOCK, FISH] = [123001001, 123001002, 123001011, 123001012, 123001014, 123001019];
const haul: Haul[] = [ItemConst.ITEM_ID_BICYCLE, TEAPOT, GUITAR, TELEVISION, FISH, CLOCK, TYRE, ItemConst.ITEM_ID_IRON_BOX].map((itemId, i) => ({
  itemId,
  level: i + 1,
}));

/** The player at the bank with a magnet. `bPulls`: it is already in the water. */
const bank = (bPulls: boolean) => async (): Promise<void> => {
  await prepareScene('town');
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_MAGNET, 1, '', true);
  const walk = (): void => {
    const world = GameController.ins;
    const place = world?.allBuildings.SalvagePos?.[2];
    if (!world || !place) {
      platform.after(100, walk);
      return;
    }
    world.transmitToPos(place.x, place.y);
    if (bPulls) platform.after(2500, () => game.mgrSalvage.beginSalvage());
  };
  walk();
};

export default {
  views: {
    vSalvageDialog: () => ({ itemInfos: haul }),
  },
  fills: {
    vRiverSaleDialog: () => {
      for (const itemId of [TYRE, TELEVISION, GUITAR, TEAPOT]) game.mgrBag.addItemAmount(itemId, 2, '', true);
    },
  },
  scenes: { riverBank: bank(false), riverPull: bank(true) },
} satisfies Samples;
