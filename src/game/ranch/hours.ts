import { cfg } from '@/cfg';
import { GARBAGE_TYPE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';
import { HOUR } from '@/zvframework/tools/time';
import { RANCH_GROWTH_STAGE, RANCH_STATE } from './codes';
import { endIfDue, getCattleExperimentInfo } from './experiments';
import { passGrassHour } from './grassland';
import { getMeadow, somewhereIn } from './ground';
import { allCattle, hasSheds, isAdPhonographDur, isAdWaterPoolDur, isCattleHunger, isFemale, leaveLostSheds, restOfLife } from './herd';
import { type Cattle, now, ranch } from './record';
import type { RanchCattleRow } from './rows';

/** Game hours that a grown female waits for her next heat, and that it lasts. */
const [HEAT_WAIT, HEAT] = [48, 36];
const EVENING = 18;

/** Returns true once a day for each of these hours, at the first call on or after it. `told`: the day of the last time, by hour. */
function opens(hours: readonly number[], told: number[]): boolean {
  const [hour, today] = [game.mgrGameTimer.getHour(), game.mgrGameTimer.getCurDayIndex()];
  let bDue = false;
  for (let i = 0; i < hours.length; i++) {
    if (hours[i]! > hour || told[i] === today) continue;
    told[i] = today;
    bDue = true;
  }
  return bDue;
}

/** Called in each frame. The herd is updated by whole game hours, so that it doesn't matter whether the player is beside it, elsewhere or asleep. */
export function tryUpdate(_dt?: number): void {
  const { record } = ranch;
  const config = cfg.get_ranch_config_db(1);
  if (!config) return;
  const at = now();
  ranch._bTempCanTouch = opens(config.cattleTouchTime, record.lastCanTouchCattleDays);
  ranch._bTempOutMilk = opens(config.cattleOutMilkTime, record.lastGenerateMilkDays);
  const bSetBack = record.lastUpdateTime > at;
  if (bSetBack) record.lastUpdateTime = at;
  const hours = Math.floor((at - record.lastUpdateTime) / HOUR);
  if (hours === 0 && !bSetBack && !ranch._bTempCanTouch && !ranch._bTempOutMilk) return;
  updateCattleInfos(at, hourOf(at), hourOf(record.lastUpdateTime), hours);
  record.lastUpdateTime += HOUR * hours;
  ranch.save();
}
const hourOf = (time: number): number => new Date(time * 1000).getHours();

/** Updates every animal by `hours` game hours, and opens the chores that are due. Returns whether anything has changed. */
export function updateCattleInfos(_now: number, _hour: number, _lastHour: number, hours: number): boolean {
  const { record, _bTempCanTouch: bTouch, _bTempOutMilk: bMilk } = ranch;
  if (hours === 0 && !bTouch && !bMilk) return false;
  const herd = allCattle();
  if (herd.length === 0) return false;
  startDay();
  leaveLostSheds();
  for (let hour = 1; hour <= hours; hour++) {
    for (const { cattle, row } of herd) liveHour(cattle, row, record.lastUpdateTime + hour * HOUR);
    passGrassHour();
  }
  for (const { cattle, row } of herd) if (!cattle.bDead && cattle.state !== RANCH_STATE.pregnant) openChores(cattle, row, bTouch, bMilk);
  callHome();
  return true;
}
/**
 * Returns the animals that thieves could steal tonight: those outside, once the story has brought thieves. None after the flood, because the new
 * ranch has no sheds.
 */
export function inDanger(): Cattle[] {
  if (!hasSheds()) return [];
  if (!game.mgrPlot.isTaskFinished(cfg.get_ranch_config_db(1)?.nightUnlockPlot ?? 0)) return [];
  return Object.values(ranch.record.cattleInfos).filter(
    ({ uid, bDead, state }) => !bDead && state === RANCH_STATE.free && !getCattleExperimentInfo(uid)?.curExperimentResult.length,
  );
}
/** Returns "花花它们还在外面", or '' if no animal is in danger. */
export function tellOutside(): string {
  const [first, ...others] = inDanger();
  return first ? `${first.name}${others.length > 0 ? '它们' : ''}还在外面` : '';
}
/** Tells the player once in the evening of animals outside, while there is still time to walk there. */
function callHome(): void {
  const today = game.mgrGameTimer.getCurDayIndex();
  if (game.mgrGameTimer.getHour() < EVENING || ranch.record.lastCallDayIdx === today) return;
  const says = tellOutside();
  if (!says) return;
  ranch.record.lastCallDayIdx = today;
  game.mgrTip.showMsgTip(`天快黑了，${says}`);
}
function startDay(): void {
  const today = game.mgrGameTimer.getCurDayIndex();
  if (ranch.record.lastUpdateDayIdx === today) return;
  ranch.record.lastUpdateDayIdx = today;
  for (const { cattle } of allCattle()) Object.assign(cattle, { todayTrigTouchNum: 0, todayTrigMilkNum: 0 });
}
function openChores(cattle: Cattle, row: RanchCattleRow, bTouch: boolean, bMilk: boolean): void {
  if (bTouch) {
    cattle.bWaitTouch = true;
    cattle.todayTrigTouchNum += 1;
  }
  if (bMilk && cattle.growthStage > RANCH_GROWTH_STAGE.child && cattle.todayTrigMilkNum < row.outMilkTimes) {
    cattle.bWaitMilk = true;
    cattle.todayTrigMilkNum += 1;
  }
}

function leaveDung({ uid, growthStage: stage }: Cattle, { outShitItems, outShitTime }: RanchCattleRow, at: number): void {
  // The uid spreads the dung of the herd over different hours.
  if ((Math.floor(at / HOUR) + uid) % outShitTime[stage]! !== 0) return;
  const meadow = getMeadow();
  const most = cfg.get_ranch_config_db(1)!.dungMost;
  if (!meadow || game.mgrGarbage.getGarbageAmount(GARBAGE_TYPE.cattleShit) >= most) return;
  game.mgrGarbage.addGarbage(...somewhereIn(meadow), ...outShitItems[stage]!, -1, null, GARBAGE_TYPE.cattleShit);
}

function liveHour(cattle: Cattle, row: RanchCattleRow, at: number): void {
  endIfDue(cattle.uid, at);
  if (cattle.bDead) return;
  if (restOfLife(cattle, at) <= 0) {
    Object.assign(cattle, { bDead: true, bWaitTouch: false, bWaitMilk: false, bEstrusIng: false });
    const waits = cattle.state === RANCH_STATE.pregnant ? '它的孩子在育种站等你接' : '去牧场送送它';
    game.mgrTip.showMsgTip(`${cattle.name}老了，睡着走的。${waits}`);
    return;
  }
  eat(cattle, row);
  if (cattle.state === RANCH_STATE.free) leaveDung(cattle, row, at);
  grow(cattle, row, at);
  if (row.pregnantTime > 0 && isFemale(row)) awaitHeat(cattle, at);
}
function eat(cattle: Cattle, row: RanchCattleRow): void {
  const { growthStage: stage, state } = cattle;
  const config = cfg.get_ranch_config_db(1)!;
  const bGrazes = state === RANCH_STATE.free;
  const drink = bGrazes && isAdWaterPoolDur() ? row.baseFulls[stage]! * config.adWaterPullUp : 0;
  cattle.full = clamp(cattle.full + (bGrazes ? row.fullUpSpeeds[stage]! + drink : -row.fullDownSpeeds[stage]!), 0, row.baseFulls[stage]!);
  const bored = state === RANCH_STATE.backToCowshed ? -row.fellDownSpeeds[stage]! : 0;
  cattle.fell = clamp(cattle.fell + (isAdPhonographDur() ? config.adPhonographToFellUp : bored), 0, row.baseFells[stage]!);
  if (bGrazes) ranch.record.usedGrassCount += cfg.get_ranch_anim_type_db(row.animType)?.useGrassSpeed ?? 0;
}
function grow(cattle: Cattle, row: RanchCattleRow, at: number): void {
  const stage = cattle.growthStage;
  const gain = (row.weightUpSpeeds[stage]! + cattle.weightRateChange) * (isCattleHunger(cattle.uid) ? 0.5 : 1);
  cattle.weight = Math.min(Math.max(cattle.weight + gain, row.weightFloors[stage]!), Math.max(cattle.weight, cattle.weightMax));
  const next = row.weightToNextStages[stage];
  if (next === undefined || cattle.weight < next) return;
  cattle.growthStage = stage + 1;
  // Fullness and mood keep their part of the scale, which is larger now.
  cattle.full *= row.baseFulls[stage + 1]! / row.baseFulls[stage]!;
  cattle.fell *= row.baseFells[stage + 1]! / row.baseFells[stage]!;
  if (cattle.growthStage === RANCH_GROWTH_STAGE.adult) cattle.estrusBeginWaitTime = at;
}
function awaitHeat(cattle: Cattle, at: number): void {
  if (cattle.growthStage < RANCH_GROWTH_STAGE.adult || cattle.state === RANCH_STATE.pregnant) return;
  if (cattle.bEstrusIng && at - cattle.estrusDurBeginTime >= HEAT * HOUR) Object.assign(cattle, { bEstrusIng: false, estrusBeginWaitTime: at });
  else if (!cattle.bEstrusIng && at - cattle.estrusBeginWaitTime >= HEAT_WAIT * HOUR)
    Object.assign(cattle, { bEstrusIng: true, estrusDurBeginTime: at });
}
