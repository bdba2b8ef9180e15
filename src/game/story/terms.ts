import { cfg } from '@/cfg';
import type { Terms } from '@/world/condition/EXPRESSION';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';
import { nightsSince } from './steps';

/** Map units within which a place is near. */
const IN_SIGHT = 350;

export const terms: Terms = {
  /** State of a story's step: 1 not begun, 2 under way, 3 done, 4 paid. A step without a table row counts as not begun. */
  PLOTTASK: (taskId = '0') => (cfg.get_plot_main_task_db(taskId) ? game.mgrPlot.getTaskState(Number(taskId)) : E_TASK_STATE.locked),
  /** Midnights that have passed since this step began. */
  NIGHTS: (taskId = '0') => nightsSince(Number(taskId)),
  /** 1 if the player has this item and no neighbour is waiting to see it. What the item brings begins only after that neighbour has seen it. */
  SEEN: (itemId = '0') => Number(game.mgrBag.getItemAmountIncludeWarehouse(Number(itemId)) > 0 && !game.mgrPlot.isToBeShown(Number(itemId))),
  /** In the sister's life: 1 while her brother is with her, 2 while he is lost, 3 while he waits for her somewhere. Otherwise 0. */
  BROTHER: () => {
    const { mgrBrother } = game;
    if (mgrBrother.isWithHer()) return 1;
    if (mgrBrother.isMissing()) return 2;
    return mgrBrother.whereIs() === 'waiting' ? 3 : 0;
  },
  /** `BITES`: kinds of food that the sister could share with her brother. `SHARED`: 1 if he has eaten with her today. */
  BITES: () => game.mgrBrother.foodsToShare().length,
  SHARED: () => Number(game.mgrBrother.isFed()),
  /** 1 if the player stands in front of that door or cart. */
  NEAR: (place = '') => {
    const at = game.mgrGame.getWayTo(place);
    return Number(at !== undefined && pDistance(at, game.mgrGame.getRolePos()) < IN_SIGHT);
  },
};
