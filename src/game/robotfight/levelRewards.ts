/*
 * Pays out the reward of a robot level. The check compares the level with the config table, the
 * robot's level and the list of levels already taken; the payout repeats that check itself, so a
 * caller needn't ask first.
 */
import { game } from '@/zvframework/game';
import { hall, keep } from './record';
import { getRobotLevelConfig } from './robot';

export const isReceivedRobotLevelReward = (level: number): boolean => hall.record.receivedRobotLevelRewardIds.includes(level);
export function isCanReceiveRobotLevelReward(level: number, bTip = false): boolean {
  if (!getRobotLevelConfig(hall.record.robotId, level)) return false;
  if (level > hall.record.robotLevel) return game.mgrTip.refuse(`${level}级才能领`, bTip);
  return !isReceivedRobotLevelReward(level) || game.mgrTip.refuse('已经领过了', bTip);
}
export function receiveRobotLevelReward(level: number): boolean {
  if (!isCanReceiveRobotLevelReward(level, true)) return false;
  const [itemId, amount] = getRobotLevelConfig(hall.record.robotId, level)!.levelReward;
  // Marked and saved before the items are added, so a repeated call is refused.
  hall.record.receivedRobotLevelRewardIds.push(level);
  keep();
  game.mgrBag.addItemAmount(itemId, amount, '');
  game.mgrTip.addGotItemTip(itemId, amount);
  return true;
}
