/*
 * Supplies sample data and ready-made scenes for looking at the breakfast views without playing up
 * to them. The views get plain parameters, with a stub in place of the stall where a customer
 * needs one. The scenes go through `morning`, which loads a role, restarts the clock and only then
 * sets up stock and opens a dialog.
 */
import { cfg } from '@/cfg';
import { GUIDE } from '@/cfgIds';
import type { Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { COOKED_TYPES, FOOD_TYPE } from './foodItem';
import type { vBreakfastStandDialog } from './views/vBreakfastStandDialog';

const offer = {
  selectedFoodInfo: { [FOOD_TYPE.drink]: [1, 5, 7], [FOOD_TYPE.baozi]: [2, 4, 8], [FOOD_TYPE.bbq]: [3, 6, 9] },
  selectedMeatIds: [1007, 110_014_150, 110_014_160],
};
/**
 * Returns a new object on each call, but the lists inside it are shared, so they must not be
 * changed in place.
 */
const stand = () => ({ ...offer, buyRatio: 70, priceIncrease: 20 });

/** Gives the player all recipes and all materials. */
function wellStocked(): void {
  for (let menuId = 1; menuId <= 12; menuId++) game.mgrBreakfast.unlockMenu(menuId);
  game.mgrBag.addItemAmount(2, 1000, '');
  game.mgrBreakfast.stockUp();
  game.mgrGuide.forceFinishGuide(GUIDE.breakfast);
}
/**
 * Wraps a setup as a scene. Nothing happens until the scene is called, and its promise resolves
 * only after `begin` has run in the loading callback.
 */
const morning = (begin: () => void) => (): Promise<void> =>
  new Promise((entered) => {
    game.mgrGameRole.gameRoleId = 1;
    const loadOverCb = () => {
      game.mgrGameTimer.reStart();
      begin();
      entered();
    };
    game.mgrDirector.openDialog('vGameRoleLoadDialog', { loadOverCb });
  });

/** Stands in for the stall: no passer-by stops. */
const street = { getBuyRatio: () => 0, isInStory: false, isCanShowStoryCustomer: () => false, removeCustomer: () => {} };

export default {
  views: {
    vBreakfastCustomerNode: () => ({ panel: street, spineId: 'p1', guideCustomerNum: 0 }),
    vBreakfastStandDialog: stand,
    vBreakfastOverDialog: () => ({ serviceNum: 31, leftovers: 2 }),
    vBreakfastChangePriceDialog: () => ({ priceIncrease: 20, fOnChangeRatio: () => {} }),
  },
  fills: {
    // Half past seven, because the stall closes at ten.
    vBreakfastStandDialog: () => game.mgrGameTimer.setDayAndTime(game.mgrGameTimer.getCurDayIndex(), 7.5 * 3600),
  },
  scenes: {
    breakfast: morning(() => {
      wellStocked();
      game.mgrDirector.openDialog('vBreakfastStandDialog', stand());
    }),
    // The very first morning, with its lesson.
    breakfastLesson: morning(() => {
      // Unlike `wellStocked`, this leaves the lesson unfinished and gives only the first recipes
      // and materials.
      const { firstMenuIds, firstMaterials } = cfg.get_breakfast_base_config_db(1)!;
      for (const menuId of firstMenuIds) game.mgrBreakfast.unlockMenu(menuId);
      for (const [itemId, amount] of firstMaterials) game.mgrBag.addItemAmount(itemId, amount, '');
      game.mgrDirector.openDialog('vBreakfastSelectFoodDialog');
    }),
    // A busy stall: steam, skewers on the fire, batter on the griddle, and waiting customers.
    breakfastBusy: morning(() => {
      wellStocked();
      // `buyRatio` comes after the spread, so 100 replaces the 70 from `stand`.
      const stall = game.mgrDirector.openDialog('vBreakfastStandDialog', { ...stand(), buyRatio: 100 }) as vBreakfastStandDialog;
      stall.waitLoadingFinished(() => {
        for (const type of COOKED_TYPES) for (const k of [1, 2, 3]) stall.counter.makeFood(type, k);
        // The griddle ignores clicks while something is being put on, so the times leave gaps: the
        // batter needs about 1.1 seconds and the egg about 1.3. The order of batter, egg, then the
        // rest is one the griddle insists on.
        Timer.callLater(7, () => stall.griddle.clickMaterial(1, 1), stall);
        Timer.callLater(9.5, () => stall.griddle.clickMaterial(2, 1), stall);
        Timer.callLater(11.5, () => stall.griddle.clickMaterial(3, 2), stall);
        Timer.callLater(12.5, () => stall.griddle.clickMaterial(5, 1), stall);
        Timer.callLater(13.5, () => stall.griddle.clickCakeBoard(), stall);
      });
    }),
    breakfastChoice: morning(() => {
      wellStocked();
      game.mgrDirector.openDialog('vBreakfastSelectFoodDialog');
    }),
  },
  cells: {
    vBreakfastMeatItem: () => [1007, [1007], 20],
  },
} satisfies Samples;
