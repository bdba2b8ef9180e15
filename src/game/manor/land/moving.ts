import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { GameController } from '@/world/control/GameController';
import { isSonsLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** The task after which the lane to the land is open. */
const LANE_OPEN = 19_028_007;
/** The task in which 方主任 offers the cottage. */
const INVITED = 215_103_010;
/** The task after which the family lives in the cottage. */
const HOMESTEAD = 19_028_500;

/** Whether the cottage is the player's. */
export const hasHomestead = (): boolean => game.mgrPlot.isTaskFinished(HOMESTEAD);
/** Whether the player can go to the land: from the invitation on. */
export const isOpenManor = (): boolean => game.mgrPlot.isTaskFinished(LANE_OPEN) || game.mgrPlot.isTaskObtain(INVITED);

/** For testers: the day of moving in, with some money and two shovels. */
export function _debugMoveIn(): void {
  if (!isSonsLife()) {
    game.mgrTip.showMsgTip('家园只在哥哥的故事里');
    return;
  }
  game.mgrPlot.unlockNewTaskId(HOMESTEAD);
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 3000, ITEM_REASON_DB_ID.forTesters);
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_MANOR_SHOVEL, 2, ITEM_REASON_DB_ID.forTesters);
  GameController.ins?.manorAreas?.updateLazy();
  GameController.ins?.transmitToFunc('manorBack');
}
