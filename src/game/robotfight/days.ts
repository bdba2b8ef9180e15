import { cfg } from '@/cfg';
import { E_TASK_STATE } from '@/zvframework/Const';
import { gameDay } from '@/zvframework/DayCount';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { getHaveProps } from './bag';
import { baseConfig, hall, keep, type RobotData } from './record';
import { addRobotExp, generateRobotInfo, getRobotLevelConfig, skipMeeting } from './robot';
import { DUMMY } from './rows';
import { resetSupply } from './supply';
import { takeTaskReward } from './tower';

/** Today, counted from 1, because 0 in the record means never. */
const today = (): number => gameDay() + 1;

export const getRestTrainCount = (): number => hall.record.restTrainCount;
export const getRestRankExpCount = (): number => hall.record.restRankExpCount;
export function tryUpdateTrainCount(): void {
  if (hall.record.lastTrainTime === today()) return;
  Object.assign(hall.record, { lastTrainTime: today(), restTrainCount: baseConfig().dailyTrainCount });
  keep();
}
export function tryUpdateRankExpCount(): void {
  if (hall.record.lastRankExpTime === today()) return;
  Object.assign(hall.record, { lastRankExpTime: today(), restRankExpCount: baseConfig().dailyRankExpCount });
  keep();
}
export function useRestTrainCount(): void {
  hall.record.restTrainCount = Math.max(0, hall.record.restTrainCount - 1);
  keep();
}
/** Gives the robot experience for a ranked fight, a few times a day. */
export function useRestRankExpCount(): void {
  if (hall.record.restRankExpCount <= 0) return;
  hall.record.restRankExpCount--;
  addRobotExp(baseConfig().rankExp);
}

/** Sets new tasks and new food orders, once each game day. */
export function tryDayRefresh(): void {
  if (hall.record.lastDayRefreshTime === today()) return;
  hall.record.lastDayRefreshTime = today();
  resetAllTask();
  resetSupply();
  keep();
  skipMeeting();
}
export function resetAllTask(): void {
  const { mgrTask, mgrBag } = game;
  const rows = Object.values(cfg.get_happy_fight_task_db_map());
  mgrBag.bringLate(
    rows.flatMap(({ id, bDayRefresh }) => (bDayRefresh ? takeTaskReward(id) : [])),
    '昨天格斗馆没领的奖，送来了',
  );
  for (const { baseTaskId, bDayRefresh } of rows) {
    if (bDayRefresh) {
      mgrTask.resetBaseTaskId(baseTaskId);
      mgrTask.unlockBaskTaskId(baseTaskId);
    } else if (mgrTask.getBaseTaskState(baseTaskId) === E_TASK_STATE.locked) mgrTask.unlockBaskTaskId(baseTaskId);
  }
  MsgHandler.sendMsg(MESSAGE.MSG_HAPPY_FIGHT_TASK_RESET);
}

// ——— training

/** Gives a training fight back that ended before the first blow. */
export function returnTrainCount(): void {
  game.mgrShift.close('mgrHappyFight');
  hall.record.restTrainCount = Math.min(baseConfig().dailyTrainCount, hall.record.restTrainCount + 1);
  keep();
}

/** Returns the player's robot for a fight, with the props that testers have added. */
export const ownRobotData = (): RobotData => ({
  base64Name: '',
  robotId: hall.record.robotId,
  robotLevel: hall.record.robotLevel,
  props: [...getHaveProps(), ...game.mgrHappyFight._debugPropIds.map((propId) => ({ propId, level: 1 }))],
});
export function tryEnterTrain(): void {
  if (getRestTrainCount() <= 0) {
    game.mgrTip.refuse('今日训练次数不足！');
    return;
  }
  game.mgrDirector.openDialog('vHappyFightDialog', { myRobotData: ownRobotData(), enemyRobotData: generateRobotInfo(DUMMY), bTrainMode: true });
}
/** Returns the coins for a training fight. Damage is measured in the robot's own power, so that a strong robot earns no more than a clever one. */
export function calcTrainReward(damage: number): { itemId: number; amount: number }[] {
  const power = getRobotLevelConfig(hall.record.robotId, hall.record.robotLevel)?.power ?? 0;
  const amount = power > 0 ? Math.floor((baseConfig().trainRate * damage) / power) : 0;
  return amount > 0 ? [{ itemId: ItemConst.ITEM_ID_HAPPY_FIGHT_GOLD, amount }] : [];
}
/** Ends a training fight and pays for it at once. */
export function endTrain(damage: number): { itemId: number; amount: number }[] {
  game.mgrShift.close('mgrHappyFight');
  game.mgrTask.commitData('MSG_HAPPY_FIGHT_DO_TRAIN', 1);
  const rewards = calcTrainReward(damage);
  for (const { itemId, amount } of rewards) game.mgrBag.addItemAmount(itemId, amount, '');
  return rewards;
}
