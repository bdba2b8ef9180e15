/*
 * Supplies states of the game in which the dialogs and cells for treasures and antiques can be
 * shown. `treasures`, `lampLit` and `known` change the bag and the dealer's things through the
 * managers of `game`, and entries that need such a state call them before they read from it or
 * open a dialog. Scenes go on to play the player's part, with steps timed by `platform.after`.
 */
import { cfg } from '@/cfg';
import { platform } from '@/engine/platform/platform';
import { openView, prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** Fills the bag with treasures: three unidentified and five identified. */
const treasures = (): void => {
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 1640, '', true);
  for (const id of [9, 1, 3, 8, 14, 4, 12, 7]) game.mgrSalvage.addItem(id);
  // `slice` copies the list, so identifying a treasure cannot disturb the loop. The first three
  // entries are left as they were added.
  for (const { param } of game.mgrSalvage.getAllTreasureItems().slice(3)) game.mgrSalvage.identifyTreasureItem(param.treasureItemId, param.uuid);
};

const [VASE, FEE] = [727_002_001, 300];
/** Buys a vase at the dealer's, so that the questions can begin. */
const lampLit = (): void => {
  const { mgrAntique, mgrBag } = game;
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 1940, '', true);
  // Draws again until the vase is among the dealer's things, so its row must be one that can be
  // drawn, or the loop never ends.
  while (!mgrAntique.getAntiqueInfo(VASE)) mgrAntique.generateAntiqueInfo();
  // Set before the purchase, so that the sample has a fee of 300 whatever price was drawn.
  mgrAntique.getAntiqueInfo(VASE)!.price = FEE;
  mgrAntique.buyAntique(VASE);
};

/** Adds an identified vase that can be repaired. */
const known = (): number => {
  const { mgrAntique, mgrSalvage } = game;
  const { uuid } = mgrSalvage.addItem(VASE)!.param;
  mgrSalvage.identifyTreasureItem(VASE, uuid);
  mgrAntique.getAllRepairUid();
  return uuid;
};

export default {
  views: {
    vTreasureAuctionDialog: () => {
      treasures();
      // The bag has to be filled first, or there would be no entry to take.
      return { treasureItem: game.mgrSalvage.getAuctionTreasureItems()[0] };
    },
    vTreasureOver1Dialog: () => ({ cost: 4 }),
    // The numbers belong together: 96 less the charge of 8 leaves 88, which is 18 above the base
    // price of 70.
    vTreasureOver2Dialog: () => ({ finalPrice: 96, serviceCharge: 8, basePrice: 70, price: 88 }),
    vTreasureOver3Dialog: () => ({ treasureId: 3, cost: 300 }),
    vAntiqueAskDialog: () => {
      lampLit();
      return {};
    },
    vAntiqueRepairDialog: () => ({ uid: known() }),
    vAntiqueRepairSucDialog: () => {
      const uid = known();
      game.mgrAntique.doRepair(uid, 2, 60);
      return { uid, originPrice: 300 };
    },
    vAntiqueRepairFailDialog: () => ({ uid: 0, originPrice: 420 }),
    vGetTreasureItemDialog: () => ({ itemId: 9 }),
    vGetTreasureItem10Dialog: () => ({ itemIds: [1, 2, 3, 4, 5, 6, 7, 8, 9, 14] }),
  },
  cells: {
    vAntiqueRepairSelectItem: () => [known(), -1],
    vAntiqueRuleItem: () => [cfg.get_antique_flaw_db(727_003_001)],
    vTreasureSellItem: () => {
      const treasure = game.mgrSalvage.addItem(9);
      // The second value is the treasure that is currently chosen; passing the same one twice
      // shows the cell as framed.
      return [treasure, treasure];
    },
  },
  scenes: {
    /** A vase under 白先生's lamp, turned over, after two questions. */
    antiqueAsk: async () => {
      await prepareScene('town');
      lampLit();
      const dialog = openView('vAntiqueAskDialog');
      platform.after(2000, () => dialog.thing.flip());
      // Both times count from the opening, like the turn at 2000, so the picture is turned before
      // the first question. Mark 7 is asked about at 2600 and mark 6 at 6000.
      for (const [i, at] of [2600, 6000].entries())
        platform.after(at, () => {
          dialog.thing.fOnChosen!(7 - i);
          dialog.onTouchButtonAsk();
        });
      // Chosen but not asked about, so the scene ends with a third mark selected. The pause of
      // 3400 is the same as between the two questions.
      platform.after(9400, () => dialog.thing.fOnChosen!(5));
    },
    /** 七月 identifies a treasure. */
    treasureLook: async () => {
      await prepareScene('town');
      treasures();
      const dialog = openView('vTreasureIdentifyDialog');
      platform.after(800, () => dialog.onClickItem(game.mgrSalvage.getAllTreasureItems()[0]!));
      // Has to come after the click at 800, which picks the treasure.
      platform.after(1200, () => dialog.identify());
    },
    /** A mark is chosen for the next repair. */
    antiqueRepair: async () => {
      await prepareScene('town');
      // `known()` runs before `openView`, so the vase is in the bag when the dialog opens.
      const dialog = openView('vAntiqueRepairDialog', { uid: known() });
      platform.after(1000, () => dialog.thing.fOnChosen!(1));
    },
    treasureCalled: async () => {
      await prepareScene('town');
      treasures();
      const dialog = openView('vTreasureAuctionSelectDialog');
      platform.after(800, () => dialog.onClickItem(game.mgrSalvage.getAuctionTreasureItems()[2]!));
    },
    treasureSale: async () => {
      await prepareScene('town');
      treasures();
      const dialog = openView('vTreasureSellDialog');
      platform.after(800, () => dialog.onClickItem(game.mgrSalvage.getAllTreasureItems()[5]!));
    },
  },
  fills: {
    vAntiqueRepairSelectDialog: () => {
      for (const id of [VASE, VASE + 1, VASE + 8, VASE + 12]) {
        const { uuid } = game.mgrSalvage.addItem(id)!.param;
        game.mgrSalvage.identifyTreasureItem(id, uuid);
      }
      // Read once before any repair, so both uuids stay the same throughout the loop. The first
      // thing gets one repair, at index 1, the second gets two, at 0 and 4, and the other things
      // get none, which gives the list differing progress.
      const [first, second] = game.mgrAntique.getAllRepairUid();
      for (const [uuid, index] of [
        [first!, 1],
        [second!, 0],
        [second!, 4],
      ] as const)
        game.mgrAntique.doRepair(uuid, index, 20);
    },
    vTreasureIdentifyDialog: treasures,
    vTreasureSellDialog: treasures,
    vTreasureAuctionSelectDialog: treasures,
  },
} satisfies Samples;
