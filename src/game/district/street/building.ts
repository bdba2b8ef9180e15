/*
 * Carries a shop through its life: paid and entered in the record, upgraded, torn down and finally
 * deleted. Starting work only sets a flag and a finish time; finishWork later compares that time
 * with the clock and ends the work. Each action repeats its own check with tips switched on before
 * it takes money, while the same checks can be asked silently by a screen. All of them change the
 * shared street record, and starting work also saves it and refreshes prosperity.
 */
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { HOUR } from '@/zvframework/tools/time';
import type { BuildInfo } from '../record';
import type { BuildMapBuildRow } from '../rows';
import { refreshProsperity } from './prosperity';
import { allBuilds, config, getBuildDbData, getBuildInfo, newUid, now, rowOf, street } from './street';

const { ITEM_ID_GOLD: GOLD, ITEM_ID_BUILD_SPEDD_ADD_ITEM: COUPON } = ItemConst;

/**
 * Money is checked before materials, so a player who lacks both is told only about the money.
 */
function canPay({ costCoin, materialItems }: BuildMapBuildRow, bTip: boolean): boolean {
  const { mgrBag } = game;
  if (!mgrBag.affords(costCoin)) return game.mgrTip.refuse('金钱不足', bTip);
  if (!mgrBag.hasAll(materialItems)) return game.mgrTip.refuse('材料不足', bTip);
  return true;
}
/**
 * Takes everything without checking, so canPay has to have succeeded just before for the same row.
 */
function pay({ costCoin, materialItems }: BuildMapBuildRow): void {
  game.mgrBag.charge(costCoin);
  for (const [itemId, amount] of materialItems) game.mgrBag.addItemAmount(itemId, -amount, '');
}
function changed(): void {
  game.mgrMapBuild.saveRecord();
  refreshProsperity();
}

// ——— a new shop

export function canBuild(buildId: number, bTip = false): boolean {
  // An unknown shop gives false without a tip; only a missing payment is explained to the player.
  const row = getBuildDbData(buildId);
  return row !== undefined && canPay(row, bTip);
}
/** Starts to build a shop if it can be paid. The caller has checked that there is room. */
export function tryDoCreateBuild(areaId: number, colIdx: number, rowIdx: number, buildId: number): boolean {
  if (!canBuild(buildId, true)) return false;
  // The row exists here, because canBuild returns false without one.
  const row = getBuildDbData(buildId)!;
  pay(row);
  // The shop is on the map from the start, as a building site at level 1. With a buildTime of 5 it
  // is due 5 × 3600 = 18,000 game seconds from now.
  const info: BuildInfo = {
    uid: newUid(),
    buildId,
    lv: 1,
    areaId,
    colIdx,
    rowIdx,
    bBuildIng: true,
    bRemoveIng: false,
    finishBuildTime: now() + row.buildTime * HOUR,
    income: 0,
    lastReceiveTime: 0,
    bTodayReceived: false,
    goods: [],
  };
  // Entered before saving and before the message, so the saved game, the prosperity and the
  // listeners all find the new shop.
  street.record.buildInfos[info.uid] = info;
  changed();
  MsgHandler.sendMsg('MSG_MAP_BUILD_BUILD_CREATE', { info });
  game.mgrTask.commitData('MSG_MAP_BUILD_BEGIN_BUILD', 1, String(buildId));
  game.mgrTip.showMsgTip(`开始修建 ${row.name}`);
  return true;
}

// ——— another storey

export function canUpgrade(uid: number, bTip = false): boolean {
  const info = getBuildInfo(uid);
  if (!info) return false;
  // Removal and building are ruled out before the price is looked at, so a shop has at most one
  // piece of work going on and one finish time is enough.
  if (info.bRemoveIng) return game.mgrTip.refuse('正在拆除中，不可进行升级操作', bTip);
  if (info.bBuildIng) return game.mgrTip.refuse('正在建设中，请耐心等待建设完毕', bTip);
  // No row for the next level means that the shop is at its highest one.
  const next = getBuildDbData(info.buildId, info.lv + 1);
  return next ? canPay(next, bTip) : game.mgrTip.refuse('当前已达最高等级', bTip);
}
export function tryDoUpgradeBuild(uid: number): boolean {
  if (!canUpgrade(uid, true)) return false;
  const info = getBuildInfo(uid)!;
  const next = getBuildDbData(info.buildId, info.lv + 1)!;
  pay(next);
  // The level rises when work starts, not when it ends, so finishWork only has to clear the flag.
  // Goods and income are left as they are.
  Object.assign(info, { lv: next.lv, bBuildIng: true, finishBuildTime: now() + next.buildTime * HOUR });
  changed();
  game.mgrTip.showMsgTip('建筑已经开始升级，请耐心等待升级完毕');
  game.mgrTask.commitData('MSG_MAP_BUILD_UPGRADE_BUILD', 1);
  return true;
}

// ——— demolition

export function canDelete(uid: number, bTip = false): boolean {
  const info = getBuildInfo(uid);
  if (!info) return false;
  if (info.bRemoveIng) return game.mgrTip.refuse('正在拆除中，请耐心等待', bTip);
  // A shop can be torn down while it is being built or upgraded. Having exactly the cost is
  // enough.
  return game.mgrBag.gold >= rowOf(info).removeCost || game.mgrTip.refuse('金钱不足', bTip);
}
/** Starts to tear a shop down. Its goods and income are lost. */
export function tryDoRemoveBuild(uid: number): boolean {
  if (!canDelete(uid, true)) return false;
  const info = getBuildInfo(uid)!;
  const { removeCost, removeTime } = rowOf(info);
  game.mgrBag.charge(removeCost);
  // Clearing the building flag drops any unfinished work, whose finish time is overwritten. The
  // entry itself stays in the record until finishWork deletes it.
  Object.assign(info, { bBuildIng: false, bRemoveIng: true, finishBuildTime: now() + removeTime * HOUR });
  changed();
  game.mgrTip.showMsgTip('建筑已经开始拆除，请耐心等待拆除完毕');
  return true;
}

// ——— building time

/** Uses coupons to finish building or removal earlier. None is used up where no work is going on. */
export function reduceBuildTime(uid: number, count: number, seconds: number): boolean {
  const info = getBuildInfo(uid);
  // An unknown shop has neither flag, so it ends here too.
  if (!info?.bBuildIng && !info?.bRemoveIng) return false;
  const owned = game.mgrBag.getItemAmount(COUPON);
  // Written as a negation so that NaN is refused along with zero and negative counts. A negative
  // count would otherwise add coupons below.
  if (owned === 0 || !(count > 0) || owned < count) return game.mgrTip.refuse('加速券不足不能加速', true);
  game.mgrBag.addItemAmount(COUPON, -count, '');
  // The time saved is taken from the caller as given and isn't worked out from count here. The
  // result may lie in the past; the work then ends at the next finishWork, not here.
  info.finishBuildTime -= seconds;
  game.mgrMapBuild.saveRecord();
  game.mgrTask.commitData('MSG_MAP_BUILD_UES_JUAN', count);
  // 5,400 seconds are shown as 1 hour and 30 minutes: 5,400 / 3,600 rounds down to 1, and 90 % 60
  // is 30.
  game.mgrTip.showMsgTip(`已使用加速券${count}张，加速${Math.floor(seconds / HOUR)}时${Math.floor(seconds / 60) % 60}分`);
  return true;
}
/** Returns the game seconds that a coupon saves. */
export const couponSeconds = (): number => 60 * config().hasten;

/** Finishes all building and removal that is due. Returns whether there was any. */
export function finishWork(): boolean {
  // The filter makes a list of its own, so shops can be deleted from the record during the loop.
  // Nothing is saved here; the return value lets the caller decide.
  const due = allBuilds().filter((info) => (info.bRemoveIng || info.bBuildIng) && info.finishBuildTime <= now());
  for (const info of due) {
    const { uid, buildId, lv, finishBuildTime } = info;
    if (info.bRemoveIng) {
      // Sent before the entry is deleted, so listeners can still look the shop up.
      MsgHandler.sendMsg('MSG_MAP_BUILD_BUILD_REMOVE', { uid });
      delete street.record.buildInfos[uid];
      continue;
    }
    info.bBuildIng = false;
    // Level 1 means a new shop, since upgrades end at level 2 or higher. Its first day counts from
    // the moment it was due, even if the clock has jumped far past that.
    if (lv === 1) info.lastReceiveTime = finishBuildTime;
    refreshProsperity();
    game.mgrTask.commitData('MSG_MAP_BUILD_FINISH_BUILD', lv, String(buildId));
  }
  return due.length > 0;
}

/** Gives the player the money and materials for this shop, for testers. */
export function _debugAddBuildNeed(buildId: number, lv = 1): void {
  // Covers the price of this one level, not of those below it. An unknown shop or level adds
  // nothing.
  const row = getBuildDbData(buildId, lv);
  if (!row) return;
  game.mgrBag.addItemAmount(GOLD, row.costCoin, '');
  for (const [itemId, amount] of row.materialItems) game.mgrBag.addItemAmount(itemId, amount, '');
  game.mgrTip.showMsgTip(`已添加${row.name}所需物资`);
}
