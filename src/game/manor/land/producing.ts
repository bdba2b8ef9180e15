import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { isOneDay } from '@/zvframework/tools/texts';
import { type AdCount, type BuildingInfo, getBuildingLevelConfig } from '../record';
import type { ManorBuildingLevelRow } from '../rows';
import { getComfortConfig } from './comfort';
import { allBuildings, baseConfig, getBuildInfo, land, now } from './land';

export const HOUR = 3_600_000;

interface Store {
  amount: number;
  /** Real time at which the next piece was begun. */
  since: number;
}
/**
 * Returns the store at `time`, with the pieces made since then, also while the game was closed. At most `most` pieces fit in, and no time is saved up
 * while the store is full. If the clock was set back, counting begins anew, or nothing would be made until the clock has caught up.
 */
export function grown({ amount, since }: Store, hours: number, most: number, time: number): Store {
  const begun = Math.min(since, time);
  // A piece that is due right now comes a moment later.
  const due = Math.max(0, Math.ceil((time - begun) / (hours * HOUR)) - 1);
  const made = Math.min(due, Math.max(0, most - amount));
  return { amount: amount + made, since: amount + made >= most ? time : begun + made * hours * HOUR };
}

const levelOf = ({ buildingId, lv }: BuildingInfo): ManorBuildingLevelRow | undefined => getBuildingLevelConfig(buildingId, lv);

function produce(info: BuildingInfo): boolean {
  const level = levelOf(info);
  if (!cfg.get_manor_building_db(info.buildingId)?.bCanUpgrade || !level) return false;
  const { amount, since } = grown({ amount: info.produceNum, since: info.lastReceiveTime }, level.produceRate, level.storeMax, now());
  const bMade = amount !== info.produceNum;
  Object.assign(info, { produceNum: amount, lastReceiveTime: since });
  return bMade;
}
function mint(): boolean {
  const { record } = land;
  if (land.prosperity <= 0) return false;
  record.lastReceiveHouseCoinTime ||= now();
  const { manorCoinGenerateSpeed: hours, manorCoinCeiling: most } = getComfortConfig();
  const { amount, since } = grown({ amount: record.storeHouseCoin, since: record.lastReceiveHouseCoinTime }, hours, most, now());
  const bMade = amount !== record.storeHouseCoin;
  Object.assign(record, { storeHouseCoin: amount, lastReceiveHouseCoinTime: since });
  return bMade;
}
/** Brings all stores up to date. */
export function tryUpdate(): void {
  const made = [...allBuildings().map(produce), mint()];
  if (made.includes(true)) game.mgrHouseManor.saveRecord();
}

// ——— buildings

export const isGenerateFull = (uid: number): boolean => {
  const info = getBuildInfo(uid);
  return info !== undefined && info.produceNum >= (levelOf(info)?.storeMax ?? 0);
};
export const getNextGenerateTime = (uid: number): number => {
  const info = getBuildInfo(uid);
  return info ? info.lastReceiveTime + (levelOf(info)?.produceRate ?? 0) * HOUR : 0;
};
export function receiveBuildingProduce(uid: number): boolean {
  const info = getBuildInfo(uid);
  const produceId = info && cfg.get_manor_building_db(info.buildingId)?.produceId;
  if (!info || !produceId || info.produceNum <= 0) return game.mgrTip.refuse('暂无存储的产出物品！');
  const amount = info.produceNum;
  info.produceNum = 0;
  game.mgrBag.giveAndShow([[produceId, amount]]);
  game.mgrHouseManor.saveRecord();
  return true;
}
/** Fills the store at once, for a video. */
export function finishGenerate(uid: number): void {
  const info = getBuildInfo(uid);
  const level = info && levelOf(info);
  if (!level) return;
  Object.assign(info, { produceNum: Math.max(info.produceNum, level.storeMax), lastReceiveTime: now() });
  game.mgrHouseManor.saveRecord();
}

export const isMaxLevel = (uid: number): boolean => {
  const info = getBuildInfo(uid);
  return !info || !getBuildingLevelConfig(info.buildingId, info.lv + 1);
};
export function canUpgrade(uid: number, bShowTip = false): boolean {
  if (isMaxLevel(uid)) return game.mgrTip.refuse('当前已达最高等级', bShowTip);
  const { upgradeCost } = levelOf(getBuildInfo(uid)!)!;
  return game.mgrBag.hasAll(upgradeCost) || game.mgrTip.refuse('材料不足', bShowTip);
}
/** Raises the level. The store and the piece being made stay. */
export function tryDoUpgradeBuild(uid: number): boolean {
  if (!canUpgrade(uid, true)) return false;
  const info = getBuildInfo(uid)!;
  for (const [itemId, amount] of levelOf(info)!.upgradeCost) game.mgrBag.addItemAmount(itemId, -amount, '');
  info.lv++;
  game.mgrHouseManor.saveRecord();
  game.mgrTip.showMsgTip('升级成功');
  return true;
}

// ——— house coins

export const getStoreHouseCoin = (): number => land.record.storeHouseCoin;
export function receiveHouseCoin(): boolean {
  const { record } = land;
  const amount = record.storeHouseCoin;
  if (amount <= 0) return game.mgrTip.refuse('没有可领取的家园币！');
  record.storeHouseCoin = 0;
  game.mgrBag.giveAndShow([[ItemConst.ITEM_ID_HOUSE_COIN, amount]]);
  game.mgrHouseManor.saveRecord();
  return true;
}
/** Fills the jar of house coins, for a video. */
export function fullHouseCoin(): void {
  const { record } = land;
  record.storeHouseCoin = Math.max(record.storeHouseCoin, getComfortConfig().manorCoinCeiling);
  record.lastReceiveHouseCoinTime = now();
  game.mgrHouseManor.saveRecord();
}

// ——— videos a day

/** Returns the count of the videos seen today. It begins anew on each real day. */
function today(info: AdCount): AdCount {
  if (!isOneDay(info.lastTime / 1000, now() / 1000)) Object.assign(info, { count: 0, lastTime: now() });
  return info;
}
function count(info: AdCount): void {
  today(info).count++;
  game.mgrHouseManor.saveRecord();
}
export const getRestAdFengYunCoinCount = (): number => baseConfig().adFengYunCoinCount - today(land.record.adFengYunCoinInfo).count;
export const getRestAdHouseCoinCount = (): number => baseConfig().adHouseCoinCount - today(land.record.adHouseCoinInfo).count;
export const addAdFengYunCount = (): void => count(land.record.adFengYunCoinInfo);
export const addAdHouseCount = (): void => count(land.record.adHouseCoinInfo);
