/*
 * Supplies sample data for the mining dialogs and a scene that starts in the first valley.
 * bringOres fills the bag with ores of different kinds for the dialogs that work on them, while
 * other entries fill the basket or return ready-made values.
 */
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

const HOE = 9301;
const ores: readonly (readonly [oreId: number, weight: number, pureness: number])[] = [
  [10, 1.4, 58],
  [9, 1.1, 24],
  [4, 2.1, 55],
  [3, 1.6, 34],
  [1, 2.4, 38],
  [2, 2.8, 56],
  [8, 1.2, 45],
];
/** Puts ores into the bag and returns their uuids. */
function bringOres(): number[] {
  // Uses the same fields as the manager does at the end of a visit, so the dialogs can't tell
  // these ores from dug ones.
  for (const [peach_oreId, weight, peach_pureness] of ores)
    game.mgrItems.putItem(game.mgrPeachGarden.getItemIdByOreId(peach_oreId)!, 1, '', true, {
      uuid: game.mgrItems.newUUId(),
      peach_oreId,
      weight,
      peach_pureness,
    });
  // Read back from the bag, so ores that were there before are in the list too.
  return game.mgrPeachGarden.getAllOreItems().map(({ param }) => param!.uuid!);
}

export default {
  views: {
    vPeachGardenOrePurifyDialog: () => ({ oreOnlyIds: bringOres() }),
    vPeachGardenOreSellDialog: () => ({
      oreTypeInfo: {
        1: { oreType: 1, weight: 6.2, pureness: 78 },
        2: { oreType: 2, weight: 4.1, pureness: 64 },
        6: { oreType: 6, weight: 1.8, pureness: 96 },
      },
      totalPrice: 151.24,
    }),
  },
  fills: {
    vPeachGardenDugItemsDialog: () => {
      // Goes straight into the basket; no visit has to be running for that.
      for (const [oreId, weight, pureness] of ores) game.mgrPeachGarden.addOre(oreId, weight, pureness);
      for (const id of game.mgrPeachGarden.getAllSellItemIds().slice(0, 2)) game.mgrPeachGarden.addSpecialItem(id);
    },
    vPeachGardenOreCrushDialog: () => bringOres(),
    vPeachGardenSellDialog: () => {
      for (const id of game.mgrPeachGarden.getAllSellItemIds()) game.mgrBag.addItemAmount(id, 2, '', true);
    },
  },
  scenes: {
    peach: async () => {
      await prepareScene('town');
      game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 100, '', true);
      // The hoes have to be in the bag before entering, since the visit picks its tool at that
      // moment.
      game.mgrBag.addItemAmount(HOE, 3, '', true);
      game.mgrPeachGarden.enterMiningArea(1);
    },
  },
  cells: {
    vPeachGardenOperateRecord: () => [{ count: 2, result: 1 }],
  },
} satisfies Samples;
