/*
 * Prepares states of the game in which the dialogs and halls of the materials workshops can be
 * shown. The exported object holds functions that return data for single dialogs, functions that
 * fill the bag before a view, and whole scenes. A scene prepares a place first, then changes the
 * managers, and then opens a dialog or moves the player. The busy scenes build on hall through
 * then, which waits until the opened view is loaded before it acts in it.
 */
import { GUIDE } from '@/cfgIds';
import { platform } from '@/engine/platform/platform';
import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { ViewName } from '@/zvframework/view/view';
import { MATERIAL_TYPE } from './materialType';
import type { vMaterialSteelWorkshopDialog } from './views/vMaterialSteelWorkshopDialog';
import type { vMaterialTileWorkshopDialog } from './views/vMaterialTileWorkshopDialog';

/**
 * Shared by both count dialogs; its callbacks do nothing, so no purchase follows from them.
 */
const count = { shopItemId: 1, fRetailBuy: () => {}, fTradeBuy: () => {} };

/** Opens a workshop that was explained to the player before. */
const hall = (view: ViewName) => async (): Promise<void> => {
  await prepareScene('town');
  const { mgrMaterialsFactory: factory } = game;
  factory.openedSteelExplain();
  factory.openedWoodExplain();
  factory.openedTileExplain();
  game.mgrGuide.forceFinishGuide(GUIDE.tiles);
  // Sets the stock to 8 tons whatever it was, while addWoods appends six logs to those that the
  // player already has.
  factory.setRestSteel(8);
  factory.addWoods([1, 2, 3, 4, 1, 2]);
  game.mgrDirector.openDialog(view, { bImmediately: true });
};

/** The building shop, while the player gets materials for a house that lacks all of them. */
const errand = async (): Promise<void> => {
  await prepareScene('rebuilding');
  game.mgrCataclysm2.setOutFor(3);
  game.mgrDirector.openDialog('vBuildingMaterialsShopDialog');
};

/** Puts the player at the gate of the factory. */
const gate = async (): Promise<void> => {
  await prepareScene('town');
  const { mgrMaterialsFactory: factory } = game;
  // Workshops open by the turnover of a material, so this counts towards those that ask for steel.
  factory.addFlowVolume(MATERIAL_TYPE.steel, 300);
  game.mgrContracter.getLongTermEngineering();
  // The controller may not exist yet when the scene is prepared, so walk calls itself again after
  // a pause until it does.
  const walk = (): void => {
    if (GameController.ins) GameController.ins.transmitToFunc('BuildingMaterialsFactory');
    else platform.after(100, walk);
  };
  walk();
};

/** Opens a workshop, and then does something in it. */
const then =
  <T extends DialogBase>(view: ViewName, act: (hall: T) => void) =>
  async (): Promise<void> => {
    await hall(view)();
    // hall doesn't wait for its dialog, so the view can still be absent or loading here. The cast
    // isn't checked: the type argument has to be the class that belongs to the view's name.
    const begin = (): void => {
      const open = DialogBase.CUR_VIEWS[view] as T | undefined;
      if (open?.isResourceLoaded()) act(open);
      else platform.after(100, begin);
    };
    begin();
  };
/** Both furnaces are full, and feed the same pipes. */
const steelFire = then<vMaterialSteelWorkshopDialog>('vMaterialSteelWorkshopDialog', ({ controller }) => {
  for (const furnace of [1, 2]) controller.addSteel(furnace);
});
/** Hot steel is stuck, because the pipes lead nowhere. */
const steelStuck = then<vMaterialSteelWorkshopDialog>('vMaterialSteelWorkshopDialog', ({ controller }) => {
  for (const furnace of [1, 2]) controller.addSteel(furnace);
  // Each entry is one turn, so wheel 2 is turned twice. The furnaces are fed before.
  for (const wheel of [1, 2, 2]) controller.turnWheel(wheel);
});
/** The belt is running, with some spoilt tiles on it. */
const tileBusy = then<vMaterialTileWorkshopDialog>('vMaterialTileWorkshopDialog', (tiles) => {
  tiles.loadPattern(1);
  tiles.turnSwitch();
  tiles.turnTap();
});

export default {
  views: {
    vBuildingMaterialsShopRetailCountDialog: () => count,
    vBuildingMaterialsShopTradeCountDialog: () => count,
    vMaterialSteelLoadingDialog: () => ({ materialType: MATERIAL_TYPE.steel }),
    vMaterialSteelMessageDialog: () => ({ rebates: 340 }),
    vMaterialSteelOverDialog: () => ({ movedTemplateInfo: { 1: 3, 2: 4, 3: 2 }, totalPrice: 216, hours: 3 }),
    vMaterialTileOverDialog: () => ({ cost: 84, sellPrice: 310, fine: 12, hours: 2.6 }),
    vMaterialWoodOverDialog: () => ({ totalCuttingPrice: 96, sellPrice: 512, hours: 3 }),
  },
  fills: {
    vBuildingMaterialsTaskDialog: () => {
      // commitData runs between the two additions, so whatever it reads from the bag includes
      // these 18 pieces but not the 4 that follow.
      game.mgrBag.addItemAmount(104003301, 18, '', true);
      game.mgrBuildingMaterialsTask.commitData();
      game.mgrBag.addItemAmount(104003310, 4, '', true);
    },
    vProcessingPlantDialog: () => {
      // The last entry is PAGE, the item for learning recipes. The unlocking below is free and
      // leaves all four in the bag.
      for (const [itemId, amount] of [
        [104003302, 34],
        [10002118, 12],
        [104003305, 6],
        [104003308, 9],
        [120006001, 4],
      ] as const)
        game.mgrBag.addItemAmount(itemId, amount, '', true);
      game.mgrProcessingPlant.unlockMergeItem(120006011, true);
    },
  },
  scenes: {
    steelHall: hall('vMaterialSteelWorkshopDialog'),
    woodHall: hall('vMaterialWoodWorkshopDialog'),
    tileHall: hall('vMaterialTileWorkshopDialog'),
    steelFire,
    steelStuck,
    tileBusy,
    worksGate: gate,
    yardForHouse: errand,
  },
} satisfies Samples;
