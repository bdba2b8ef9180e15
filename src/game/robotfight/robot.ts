import { cfg } from '@/cfg';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { random, randomGotArrayDatas } from '@/zvframework/tools/random';
import { getHaveProps, refreshBagGridInfos, tryPropPutBag } from './bag';
import { baseConfig, hall, keep, type RobotData } from './record';
import { CHOICE, COME_AND_SEE, DUMMY, FIRST_FIGHT, MEETING, type RobotLevelRow } from './rows';

export const getRobotId = (): number => hall.record.robotId;
export const getRobotLevel = (): number => hall.record.robotLevel;
export const getRobotExp = (): number => hall.record.robotExp;
export const getRobotLevelConfig = (robotId: number, level: number): RobotLevelRow | undefined =>
  game.mgrHappyFight.robotLevelConfig[robotId]?.[level];
export const getRobotMaxLevelConfig = (robotId: number): RobotLevelRow | undefined =>
  Object.values(game.mgrHappyFight.robotLevelConfig[robotId] ?? {}).at(-1);
export const isRobotMaxLevel = (): boolean => !getRobotLevelConfig(hall.record.robotId, hall.record.robotLevel + 1);

export function addRobotExp(exp: number): void {
  hall.record.robotExp += exp;
  tryUpgradeRobot();
}
export function tryUpgradeRobot(): void {
  const { record } = hall;
  while (!isRobotMaxLevel()) {
    const { needExp } = getRobotLevelConfig(record.robotId, record.robotLevel)!;
    if (record.robotExp < needExp) break;
    game.mgrTip.showMsgTip('机器人升级咯！');
    record.robotExp -= needExp;
    record.robotLevel++;
    game.mgrTask.commitData('MSG_HAPPY_FIGHT_UPGRADE_ROBOT', record.robotLevel);
    refreshBagGridInfos();
  }
  keep();
}

const canBeChosen = (robotId: number): boolean => CHOICE.some((id) => id === robotId) && getRobotLevelConfig(robotId, 1) !== undefined;
/** Gives the player their first robot, with some props already in its bag. */
export function receiveRobot(robotId: number): boolean {
  if (getRobotId() !== 0 || !canBeChosen(robotId)) return false;
  hall.record.robotId = robotId;
  for (const propId of baseConfig().firstProps) game.mgrBag.addItemAmount(propId, 1, '');
  for (const propId of baseConfig().firstProps) packAnywhere(propId);
  keep();
  skipMeeting();
  return true;
}
/** Ends the meeting with the five robots for a player who already has one, and goes on with the task of the first fight. */
export function skipMeeting(): void {
  if (getRobotId() === 0) return;
  game.mgrTask.commitData('MSG_FINISH_STROY', MEETING);
  if (game.mgrPlot.getseriesTaskState(COME_AND_SEE) === E_TASK_STATE.locked) game.mgrPlot.unlockNewTaskId(FIRST_FIGHT);
}
/** Replaces the robot. Level, bag and rank stay, because they belong to the player. */
export function changeRobot(robotId: number): boolean {
  if (getRobotId() === 0 || getRobotId() === robotId || !canBeChosen(robotId)) return false;
  hall.record.robotId = robotId;
  keep();
  return true;
}
function packAnywhere(propId: number): void {
  const { bagGridLenX, bagGridLenY } = baseConfig();
  for (let y = 1; y <= bagGridLenY; y++) for (let x = 1; x <= bagGridLenX; x++) if (tryPropPutBag(propId, x, y)) return;
}

/** Returns an opponent made by the game. The dummy has no props, all others have about as many as the player's robot. */
export function generateRobotInfo(robotId: number): RobotData {
  const top = getRobotMaxLevelConfig(robotId)?.level ?? 1;
  const own = hall.record.robotLevel;
  if (robotId === DUMMY) return { base64Name: '', robotId, robotLevel: Math.min(own, top), props: [] };
  const packed = getHaveProps();
  const level = Math.max(1, Math.round(packed.reduce((sum, prop) => sum + prop.level, 0) / Math.max(1, packed.length)));
  const all = Object.values(cfg.get_happy_fight_prop_db_map()).map(({ id }) => id);
  return {
    base64Name: '',
    robotId,
    robotLevel: Math.max(1, Math.min(top, own + random(-1, 1))),
    props: randomGotArrayDatas(all, Math.max(1, packed.length)).map((propId) => ({ propId, level })),
  };
}

/** Returns three robots that aren't in the ring, which help when one of the two calls its friends. */
export const getFriendRobotIds = (robotId: number, enemyRobotId: number): number[] =>
  CHOICE.filter((id) => id !== robotId && id !== enemyRobotId).slice(0, 3);
