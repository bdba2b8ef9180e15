/*
 * Works out the farm's level from its sales, decides which houses can be built, charges for them
 * and hands out beds. Owned houses and sales are in `yard.record` and get saved, while the lists
 * of sleepers in `yard.__tempHouseInfos` are rebuilt by `giveBeds`. Who is in a house therefore
 * depends on the last time beds were given.
 */
import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { PIG_BEHAVIOR_STATE } from './codes';
import { pigs, yard } from './record';
import type { PigHouseRow } from './rows';

/** Distance in front of the door. */
const STEP = 40;

export const getHouseDbData = (id: number): PigHouseRow | undefined => cfg.get_pig_house_db(id);
/**
 * Ids without a row are dropped here, so they add no beds, though `getOwnHouseCount` still counts
 * them.
 */
const owned = (): PigHouseRow[] => yard.record.houseOwnedArr.flatMap((id) => getHouseDbData(id) ?? []);

// ——— level of the farm

/** Level from 1; the next one begins when the sales for this one are reached. */
export function getFarmLv(): number {
  const levels = Object.values(cfg.get_pig_farm_lv_db_map()).sort((a, b) => a.id - b.id);
  // The last row is left out because no level follows it. With needs of 100, 300 and 900, sales of
  // 300 give level 3, and so do 900.
  return 1 + levels.slice(0, -1).filter(({ needSalesVolume }) => yard.record.saleVolume >= needSalesVolume).length;
}
export const getSaleVolume = (): number => yard.record.saleVolume;

// ——— building

export const isHouseOwn = (id: number): boolean => yard.record.houseOwnedArr.includes(id);
/**
 * An unknown id needs an infinite level and stays locked.
 */
export const isHouseUnlocked = (id: number): boolean => isHouseOwn(id) || getFarmLv() >= (getHouseDbData(id)?.level ?? Number.POSITIVE_INFINITY);
export const getOwnHouseCount = (): number => yard.record.houseOwnedArr.length;
export const getUnlockedHouseCount = (): number => Object.values(cfg.get_pig_house_db_map()).filter(({ id }) => isHouseUnlocked(id)).length;
export const getHouseCapacity = (): number => owned().reduce((sum, { capacity }) => sum + capacity, 0);

export function canHouseBuild(id: number, bTip = false, bFree = false): boolean {
  const price = getHouseDbData(id)?.price ?? Number.POSITIVE_INFINITY;
  // The first reason that applies is the one shown. `bFree` skips the price but not the level.
  const refusal = isHouseOwn(id) ? '已拥有' : !isHouseUnlocked(id) ? '尚未解锁' : !bFree && price > game.mgrBag.gold ? '货币不足' : '';
  if (refusal && bTip) game.mgrTip.showMsgTip(refusal);
  return !refusal;
}
export function tryBuildHouse(id: number, bFree = false): boolean {
  if (!canHouseBuild(id, true, bFree)) return false;
  if (!bFree) game.mgrBag.charge(getHouseDbData(id)!.price);
  yard.record.houseOwnedArr.push(id);
  yard.save();
  game.mgrTip.showMsgTip('建设成功');
  game.mgrTask.commitData('MSG_PIG_BUILD_HOUSE', 1);
  return true;
}
/** Houses that the farm has from the beginning. */
export function openFirstHouses(): void {
  for (const { id, bDefault } of Object.values(cfg.get_pig_house_db_map())) if (bDefault && !isHouseOwn(id)) yard.record.houseOwnedArr.push(id);
}

// ——— beds

/** Gives a bed to each pig, the oldest residents first. Pigs without a bed stay outside. */
export function giveBeds(sleepers: readonly { uid: number; restHouseId: number }[]): void {
  yard.__tempHouseInfos = {};
  // One entry per bed, in the order the houses were acquired: houses 1 and 2 with 2 and 3 beds
  // give [1, 1, 2, 2, 2], so a sixth sleeper gets 0. The caller's order decides who goes without.
  const beds = owned().flatMap(({ id, capacity }) => Array.from({ length: capacity }, () => id));
  for (const [i, info] of sleepers.entries()) {
    info.restHouseId = beds[i] ?? 0;
    if (info.restHouseId) (yard.__tempHouseInfos[info.restHouseId] ??= []).push(info.uid);
  }
}
export const getInHousePigInfos = (houseId: number) =>
  pigs().filter(({ uid, state }) => state === PIG_BEHAVIOR_STATE.rest && yard.__tempHouseInfos[houseId]?.includes(uid));
export const getHouseArrHavePig = (): number[] => yard.record.houseOwnedArr.filter((id) => getInHousePigInfos(id).length > 0);
export function getHouseIdPos(id: number): Point {
  const { x, y } = game.mgrGame.getNpcPos('PigFarmHouse', id);
  return { x, y: y - STEP };
}
