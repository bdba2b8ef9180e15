/*
 * Provides sample states of the grill: a freshly opened stall, a busy one, and the data that two
 * of its views need to open on their own. A scene loads a role first, then sets the clock and
 * opens the stall, and lets `busy` change it when the stall has finished loading.
 */
import { openView, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { BBQ_FOOD_STATE } from './foodItem';
import type { vNightBBQDialog } from './views/vNightBBQDialog';

/** Opens the grill on day 23 at 22:36, with the rules already read. `busy` then changes the stall. */
const night =
  (busy: (stall: vNightBBQDialog) => void = () => {}) =>
  (): Promise<void> =>
    new Promise((entered) => {
      game.mgrGameRole.gameRoleId = 1;
      const loadOverCb = () => {
        game.mgrGameTimer.reStart();
        game.mgrGameTimer.setDayAndTime(23, 22.6 * 3600);
        game.mgrNightBBQ.openExplain();
        const stall = openView('vNightBBQDialog');
        stall.waitLoadingFinished(() => busy(stall));
        // Resolves once the stall has been opened, without waiting for `busy`.
        entered();
      };
      game.mgrDirector.openDialog('vGameRoleLoadDialog', { loadOverCb });
    });

/** Lays every food on the grill, in all states. */
function fill(stall: vNightBBQDialog): void {
  // Each food takes the first free place that accepts it, so the order of this list decides the
  // layout.
  for (const foodId of [8, 8, 8, 9, 9, 10, 10, 1, 1, 1, 3, 3, 2, 2, 6, 6, 5, 5, 4, 4, 7]) stall.setWillPutFoodId(foodId);
  const { first_put, put_oil, mature, burnt } = BBQ_FOOD_STATE;
  const states = [mature, mature, put_oil, mature, put_oil, first_put, mature];
  for (const [slot, item] of stall.foodItems) {
    item.state = slot === 13 ? burnt : states[slot % states.length]!;
    // Slot 10, for example, is done (10 % 7 = 3) and gets [1] (10 % 4 = 2).
    if (item.state === mature && slot > 8) item.condiments = [[2, 3], [2], [1], []][slot % 4]!;
    item.foodNode?.show(item);
  }
  stall.finishedNormalCustomerNum = 8;
  Timer.callLater(0.1, () => stall.playFaceGoodAnim(stall.nodeOperation.toWorld()), stall);
  game.mgrNightBBQ.addTurnover(148);
}

export default {
  views: {
    vNightBBQSettlementDialog: () => {
      game.mgrNightBBQ.addTurnover(54);
      return { paidLast: 23 };
    },
    // This panel has no free place, so a guest who looks for one walks off again.
    vNightBBQCustomer: () => ({
      panel: { getUnusedPos: () => [], removeCustomer: () => {} },
      spineId: 'p1',
      guideCustomerNum: 0,
      bBigStomachKing: false,
    }),
  },
  scenes: { barbecue: night(), barbecueBusy: night(fill) },
} satisfies Samples;
