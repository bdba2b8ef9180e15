import { platform } from '@/engine/platform/platform';
import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { MATERIAL_TYPE } from './mgrMaterialsFactory';
import type { vMaterialSteelWorkshopDialog } from './views/vMaterialSteelWorkshopDialog';

const count = { shopItemId: 1, fRetailBuy: () => {}, fTradeBuy: () => {} };

/** In a workshop that was explained already. */
const hall = (view: string) => async (): Promise<void> => {
  await prepareScene('town');
  const { mgrMaterialsFactory: factory } = game;
  factory.openedSteelExplain();
  factory.openedWoodExplain();
  factory.openedTileExplain();
  game.mgrGuide.forceFinishGuide(112);
  factory.setRestSteel(8);
  factory.addWoods([1, 2, 3, 4, 1, 2]);
  game.mgrDirector.openDialog(view, { bImmediately: true });
};

/** Before the gate of 祁厂长. */
const gate = async (): Promise<void> => {
  await prepareScene('town');
  const { mgrMaterialsFactory: factory } = game;
  factory.addFlowVolume(MATERIAL_TYPE.steel, 300);
  const walk = (): void => {
    if (GameController.ins) GameController.ins.transmitToFunc('BuildingMaterialsFactory');
    else platform.after(100, walk);
  };
  walk();
};

/** Both furnaces full, and the upper right wheel turned so that they feed one path. */
const steelFire = async (): Promise<void> => {
  await hall('vMaterialSteelWorkshopDialog')();
  const begin = (): void => {
    const { controller } = (DialogBase.CUR_VIEWS.vMaterialSteelWorkshopDialog ?? {}) as Partial<vMaterialSteelWorkshopDialog>;
    if (!controller) {
      platform.after(100, begin);
      return;
    }
    for (const furnace of [1, 2]) controller.addSteel(furnace);
    for (const slot of [2, 2, 3, 3, 3, 4]) controller.turnWheel(slot);
  };
  begin();
};

export default {
  views: {
    vBuildingMaterialsShopRetailCountDialog: () => count,
    vBuildingMaterialsShopTradeCountDialog: () => count,
    vMaterialSteelLoadingDialog: () => ({ materialType: MATERIAL_TYPE.steel }),
    vMaterialSteelMessageDialog: () => ({ rebates: 340 }),
    vMaterialSteelOverDialog: () => ({ movedTemplateInfo: { 1: 3, 2: 4, 3: 2 }, totalPrice: 216 }),
    vBuildingMaterialsTaskDialog: () => {
      game.mgrBag.addItemAmount(104003301, 18, '', true);
      game.mgrBuildingMaterialsTask.commitData();
      game.mgrBag.addItemAmount(104003310, 4, '', true);
      return {};
    },
    vProcessingPlantDialog: () => {
      for (const [itemId, amount] of [
        [104003302, 34],
        [10002118, 12],
        [104003305, 6],
        [104003308, 9],
        [120006001, 4],
      ] as const)
        game.mgrBag.addItemAmount(itemId, amount, '', true);
      game.mgrProcessingPlant.unlockMergeItem(120006011, true);
      return {};
    },
    vMaterialTileOverDialog: () => ({ cost: 84, sellPrice: 310, fine: 12 }),
    vMaterialWoodOverDialog: () => ({ totalCuttingPrice: 96, sellPrice: 512 }),
  },
  scenes: {
    steelHall: hall('vMaterialSteelWorkshopDialog'),
    woodHall: hall('vMaterialWoodWorkshopDialog'),
    tileHall: hall('vMaterialTileWorkshopDialog'),
    steelFire,
    worksGate: gate,
  },
} satisfies Samples;
