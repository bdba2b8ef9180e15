import { platform } from '@/engine/platform/platform';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import type { vTreasureIdentifyDialog } from './views/vTreasureIdentifyDialog';
import type { vTreasureSellDialog } from './views/vTreasureSellDialog';

/** Some that were looked at, and some that were not. */
const treasures = (): void => {
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 1640, '', true);
  for (const id of [9, 1, 3, 8, 14, 4, 12, 7]) game.mgrSalvage.addItem(id);
  for (const { param } of game.mgrSalvage.getAllTreasureItems().slice(3)) game.mgrSalvage.identifyTreasureItem(param.treasureItemId, param.uuid);
};

export default {
  views: {
    vTreasureAuctionDialog: () => {
      treasures();
      return { treasureItem: game.mgrSalvage.getAuctionTreasureItems()[0] };
    },
    vTreasureOver1Dialog: () => ({ cost: 4 }),
    vTreasureOver2Dialog: () => ({ finalPrice: 96, serviceCharge: 8, basePrice: 70, price: 88 }),
    vTreasureOver3Dialog: () => ({ treasureId: 3, cost: 300 }),
    vGetTreasureItemDialog: () => ({ itemId: 9 }),
    vGetTreasureItem10Dialog: () => ({ itemIds: [1, 2, 3, 4, 5, 6, 7, 8, 9, 14] }),
  },
  cells: {
    vTreasureSellItem: () => {
      const treasure = game.mgrSalvage.addItem(9);
      return [treasure, treasure];
    },
  },
  scenes: {
    /** 七月 with something under her lamp, and something that she buys. */
    treasureLook: async () => {
      await prepareScene('town');
      treasures();
      const dialog = game.mgrDirector.openDialog('vTreasureIdentifyDialog') as unknown as vTreasureIdentifyDialog;
      platform.after(800, () => dialog.onClickItem(game.mgrSalvage.getAllTreasureItems()[0]!));
      platform.after(1200, () => dialog.identify());
    },
    treasureSale: async () => {
      await prepareScene('town');
      treasures();
      const dialog = game.mgrDirector.openDialog('vTreasureSellDialog') as unknown as vTreasureSellDialog;
      platform.after(800, () => dialog.onClickItem(game.mgrSalvage.getAllTreasureItems()[5]!));
    },
  },
  fills: { vTreasureIdentifyDialog: treasures, vTreasureSellDialog: treasures, vTreasureAuctionSelectDialog: treasures },
} satisfies Samples;
