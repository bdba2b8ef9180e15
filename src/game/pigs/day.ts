import { GARBAGE_TYPE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { random, randomFloat } from '@/zvframework/tools/random';
import { HOUR } from '@/zvframework/tools/time';
import { PIG_BEHAVIOR_STATE } from './codes';
import { doEatSomeThing, getCurTroughFoodsCount } from './food';
import { releaseSeat, updatePigInfos } from './growth';
import { giveBeds } from './houses';
import { buryDead } from './leaving';
import { lively, now, pigs, yard } from './record';

const { free, rest, eatBreakfast, eatDinner } = PIG_BEHAVIOR_STATE;
type Meal = typeof eatBreakfast | typeof eatDinner;

/** Hours at which the pigs go out and come home, and at which they eat by themselves if there is feed in the trough. */
const LEAVE_HOUR = 9;
const RETURN_HOUR = 21;
const MEAL_HOURS = { [eatBreakfast]: 8, [eatDinner]: 18 } as const;
/** Game seconds of a step in the herd's life. The steps are the same whether the player is there or not. */
export const STEP = 60;

// ——— letting the pigs out and in

export function doPigsOutDoor(): void {
  yard.record.todayOutDoorState = 1;
  yard.__tempHouseInfos = {};
  for (const info of pigs()) {
    info.restHouseId = 0;
    if (info.state === rest) info.state = free;
  }
}
export function doPigsBackHome(): void {
  yard.record.todayBackHomeState = 1;
  buryDead();
  const sleepers = lively();
  for (const info of sleepers) releaseSeat(info);
  giveBeds(sleepers);
  // Pigs without a bed stay outside and are visible there.
  for (const info of sleepers) info.state = info.restHouseId > 0 ? rest : free;
}

// ——— meals

export const doCallPigToEatBreakfast = (): void => call(eatBreakfast);
export const doCallPigToEatDinner = (): void => call(eatDinner);

function call(meal: Meal): void {
  for (const info of lively()) if (info.full < 1) info.state = meal;
  takeSeats();
  yard.save();
}
/** Gives the free places at the trough to the hungriest pigs. */
function takeSeats(): void {
  const waiting = lively().filter(({ state, eatTroughIdx }) => (state === eatBreakfast || state === eatDinner) && eatTroughIdx < 0);
  if (waiting.length === 0) return;
  waiting.sort((a, b) => a.full - b.full || a.uid - b.uid);
  yard._troughSeatCanUseArr.sort((a, b) => (a % 8) - (b % 8) || a - b);
  for (const info of waiting) {
    const seat = yard._troughSeatCanUseArr.shift();
    if (seat === undefined) return;
    info.eatTroughIdx = seat;
  }
}
/** Lets the pigs at the trough eat. Returns whether there were any. */
function eat(seconds: number): boolean {
  let [bAte, bFull] = [false, false];
  for (const info of pigs()) {
    if (info.eatTroughIdx < 0) continue;
    doEatSomeThing(seconds, info.uid);
    bAte = true;
    if (info.full < 1) continue;
    releaseSeat(info);
    info.state = free;
    bFull = true;
  }
  if (bFull) takeSeats();
  return bAte;
}

// ——— clock

/** Does what is due between two hours of the day. Returns whether pigs went out or came home. */
function keepHours(before: number, hour: number): boolean {
  const { record } = yard;
  for (const meal of [eatBreakfast, eatDinner] as const) {
    const at = MEAL_HOURS[meal];
    if (before < at && hour >= at && getCurTroughFoodsCount() > 0) call(meal);
  }
  if (record.todayOutDoorState === 0 && hour >= LEAVE_HOUR) doPigsOutDoor();
  else if (record.todayBackHomeState === 0 && hour >= RETURN_HOUR) doPigsBackHome();
  else return false;
  return true;
}
/** Begins a new day. Sends the pigs home first when the last day ended without that. */
function turnDay(today: number): boolean {
  const { record } = yard;
  if (record.lastUpdateDayIdx === today) return false;
  if (record.lastUpdateDayIdx > 0 && record.todayBackHomeState === 0) doPigsBackHome();
  Object.assign(record, { lastUpdateDayIdx: today, todayOutDoorState: 0, todayBackHomeState: 0 });
  for (const info of pigs()) Object.assign(info, { bMeatChange1: false, bMeatChange2: false });
  return true;
}

/** Brings the herd up to the present time, wherever the player is. */
export function tryUpdatePigInfos(): void {
  const { record } = yard;
  const time = now();
  let bChanged = turnDay(game.mgrGameTimer.getCurDayIndex());
  // Without pigs, or after the player has begun the day again, there is no time to make up for.
  if (record.lastUpdateTime > time || pigs().length === 0) record.lastUpdateTime = time;
  const midnight = time - game.mgrGameTimer.getTodayTime();
  while (time - record.lastUpdateTime >= STEP) {
    const before = (record.lastUpdateTime - midnight) / HOUR;
    record.lastUpdateTime += STEP;
    if (keepHours(before, (record.lastUpdateTime - midnight) / HOUR)) bChanged = true;
    if (eat(STEP)) bChanged = true;
    if (updatePigInfos(STEP)) bChanged = true;
  }
  // Checks the hour once more, because the last step may have ended just before it.
  const hour = (time - midnight) / HOUR;
  if (keepHours(hour, hour)) bChanged = true;
  if (bChanged) yard.save();
}

// ——— grass and finds

/** Lets grass grow for the pigs, and truffles under the oaks. */
export function tryUpdatePigGarbage(): void {
  const { record, config } = yard;
  if (now() - record.lastGenerateGarbage < config.garbageCd * HOUR) return;
  let bGrown = false;
  for (const [itemId, chance, type, most] of config.garbages) {
    if (randomFloat(0, 1) > game.mgrGarbage.getGarbageGenerateRatio(chance, type, most)) continue;
    const ground = game.mgrGame.decorateDatas[game.mgrGame.mapId]?.[type === GARBAGE_TYPE.pigGrass ? 'PigFarmAreaPlay1' : 'PigFarmAreaPlay3']?.[0];
    if (!ground) continue;
    const { xMin, yMin, width, height } = ground;
    game.mgrGarbage.addGarbage(random(xMin, xMin + width), random(yMin, yMin + height), itemId, 1, -1, null, type);
    bGrown = true;
  }
  if (!bGrown) return;
  record.lastGenerateGarbage = now();
  yard.save();
}
