import { cfg } from '@/cfg';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { hall, keep } from './record';

// The tower is a block of flats. A floor opens when the player has won on the one below.

const floors = (): number[] =>
  Object.values(cfg.get_happy_fight_tower_db_map())
    .map(({ id }) => id)
    .sort((a, b) => a - b);
export const getTowerPassCount = (towerId: number): number => hall.record.towerPassInfo[towerId] ?? 0;
/** Returns the first floor on which the player has never won, or else the last one. */
export const getCurTowerId = (): number => floors().find((id) => getTowerPassCount(id) === 0) ?? floors().at(-1) ?? 0;
export function isCanStartPower(towerId: number, bTip = false): boolean {
  if (!cfg.get_happy_fight_tower_db(towerId)) return false;
  return towerId <= getCurTowerId() || game.mgrTip.refuse('先敲开楼下的门', bTip);
}
export function doPassTower(towerId: number): boolean {
  if (!isCanStartPower(towerId, true)) return false;
  const { firstRewards, repeatRewards } = cfg.get_happy_fight_tower_db(towerId)!;
  const count = getTowerPassCount(towerId) + 1;
  hall.record.towerPassInfo[towerId] = count;
  keep();
  for (const [itemId, amount] of count === 1 ? firstRewards : repeatRewards) game.mgrBag.addItemAmount(itemId, amount, '');
  return true;
}

/** Gives the reward of a finished task. Returns false if there is none. */
export function tryReceiveTaskReward(taskId: number): boolean {
  const rewards = takeTaskReward(taskId);
  for (const [itemId, amount] of rewards) {
    game.mgrBag.addItemAmount(itemId, amount, '');
    game.mgrTip.addGotItemTip(itemId, amount);
  }
  return rewards.length > 0;
}
/** Marks a finished task as paid and returns its reward; empty if it isn't finished or already paid. */
export function takeTaskReward(taskId: number): [itemId: number, amount: number][] {
  const row = cfg.get_happy_fight_task_db(taskId);
  if (!row || game.mgrTask.getBaseTaskState(row.baseTaskId) !== E_TASK_STATE.Finished) return [];
  game.mgrTask.setBaseTaskState(row.baseTaskId, E_TASK_STATE.GetedReward);
  return game.mgrDrop.drop(row.dropId).map(({ itemId, amount }) => [itemId, amount]);
}
