import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** The star of the town is chosen: the lane to the land is free. */
const LANE_OPEN = 19_028_007;
/** 方主任 has spoken of the cottage. */
const INVITED = 215_103_010;
/** The key turns, and the family lives there. */
const HOMESTEAD = 19_028_500;

/** The cottage is his, and all that belongs to it. */
export const hasHomestead = (): boolean => game.mgrPlot.isTaskFinished(HOMESTEAD);
/** Whether he can go to the manor: once he is invited. */
export const isOpenManor = (): boolean => game.mgrPlot.isTaskFinished(LANE_OPEN) || game.mgrPlot.isTaskObtain(INVITED);

/** For testers: the day on which one stands before the cottage with the key in one's hand, some money and two shovels. */
export function _debugMoveIn(): void {
  if (game.mgrGameRole.gameRoleId !== 1) {
    game.mgrTip.showMsgTip('家园只在哥哥的故事里');
    return;
  }
  game.mgrPlot.unlockNewTaskId(HOMESTEAD);
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 3000, ITEM_REASON_DB_ID.forTesters);
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_MANOR_SHOVEL, 2, ITEM_REASON_DB_ID.forTesters);
  GameController.ins?.manorAreas?.updateLazy();
  GameController.ins?.transmitToFunc('manorBack');
}
