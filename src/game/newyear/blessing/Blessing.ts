import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { random } from '@/zvframework/tools/random';
import { DragonLight } from '../dragonlight/DragonLight';
import { serverNow } from '../NewYear';
import type { BlessInfo } from '../newYearRecord';
import type { Year2024BlessPoolRow } from './rows';

const LANTERN = ItemConst.ITEM_ID_BLESS_FLOWER;
/** Milliseconds until a lantern comes back with the result. */
const DRIFTS = 2 * 3_600_000;
/** Chance that a video adds to the next wish, 0–1. */
const VIDEO_CHANCE = 0.2;

/** Wishes on water lanterns: a lantern drifts for two hours and comes back lit when the wish comes true. */
export class Blessing extends DragonLight {
  static getBlessPool(poolId: number): Year2024BlessPoolRow | undefined {
    return cfg.get_year2024_bless_pool_db(poolId);
  }

  static isInBlessing(): boolean {
    return game.mgrNewYear2024.record.blessInfo !== null;
  }
  static getBlessInfo(): BlessInfo | null {
    return game.mgrNewYear2024.record.blessInfo;
  }
  /** Returns the seconds until the lantern is back; −1 if there is none or the time isn't known. */
  static getBlessRestTime(): number {
    const info = this.getBlessInfo();
    if (!info) return -1;
    // A video has brought the lantern back early.
    if (info.startTime === 0) return 0;
    const now = serverNow();
    if (now === 0) return -1;
    // If the clock was set back, the two hours begin anew.
    info.startTime = Math.min(info.startTime, now);
    return Math.max(0, Math.ceil((info.startTime + DRIFTS - now) / 1000));
  }

  // ——— chance

  static isPoolCanBless(poolId: number): boolean {
    const pool = this.getBlessPool(poolId);
    return pool !== undefined && game.mgrDrop.isCanDrop(pool.dropId);
  }
  static getBlessingPoolSuccessRatio(poolId: number): number {
    const gathered = game.mgrNewYear2024.record.blessingExtraSuccessRatioInfo[poolId] ?? 0;
    return (this.getBlessPool(poolId)?.successRatio ?? 0) + gathered + (this.isInAdBlessing() ? VIDEO_CHANCE : 0);
  }
  static isInAdBlessing(): boolean {
    return game.mgrNewYear2024.record.bInAdBlessing;
  }
  static setAdBlessing(bOn: boolean): void {
    game.mgrNewYear2024.record.bInAdBlessing = bOn;
    game.mgrNewYear2024.saveRecord();
  }
  static addBlessingExtraSuccessRatio(poolId: number, share: number): void {
    const { blessingExtraSuccessRatioInfo: gathered } = game.mgrNewYear2024.record;
    gathered[poolId] = (gathered[poolId] ?? 0) + share;
  }

  // ——— wish

  static isCanBless(poolId: number): boolean {
    const { mgrNewYear2024: feast, mgrBag, mgrTip } = game;
    const refused = (): string | null => {
      if (feast.isInBlessing()) return '已处于祈愿状态中！';
      if (mgrBag.getItemAmount(LANTERN) < 1) return '没有祈愿花灯了！';
      if (!feast.isPoolCanBless(poolId)) return '已拥有该类型池子中所有道具！换个类型祈愿吧';
      return serverNow() === 0 ? '祈愿失败!请检查网络后重试！' : null;
    };
    const why = refused();
    if (why) mgrTip.showMsgTip(why);
    return why === null;
  }
  /** Sends a lantern off. It is used up even if the wish fails. */
  static startBless(poolId: number): void {
    const { mgrNewYear2024: feast, mgrBag } = game;
    if (!feast.isCanBless(poolId)) return;
    mgrBag.addItemAmount(LANTERN, -1, '');
    feast.record.blessInfo = { poolId, startTime: serverNow() };
    feast.saveRecord();
  }
  static adFinishBlessing(): void {
    const info = this.getBlessInfo();
    if (!info) return;
    info.startTime = 0;
    game.mgrNewYear2024.saveRecord();
  }

  /** Returns whether the wish comes true. Each call draws anew, so call it once and then settle the wish. */
  static openBlessingResult(): boolean {
    const info = this.getBlessInfo();
    return info !== null && random() < this.getBlessingPoolSuccessRatio(info.poolId);
  }
  /** Ends the wish and its video bonus. Returns the pool of the wish. */
  private static settle(): number | undefined {
    const { record } = game.mgrNewYear2024;
    const poolId = record.blessInfo?.poolId;
    Object.assign(record, { blessInfo: null, bInAdBlessing: false });
    return poolId;
  }
  static receiveBlessReward(): boolean {
    const { mgrNewYear2024: feast, mgrBag, mgrDrop, mgrTip, mgrTask } = game;
    const poolId = this.settle();
    if (poolId === undefined) return false;
    mgrTip.showMsgTip('祈愿成功！');
    for (const { itemId, amount } of mgrDrop.drop(this.getBlessPool(poolId)?.dropId ?? 0)) {
      mgrBag.addItemAmount(itemId, amount, '');
      mgrTip.addGotItemTip(itemId, amount);
    }
    feast.record.blessingExtraSuccessRatioInfo[poolId] = 0;
    mgrTask.commitData('MSG_RECEIVE_BLESS_REWARD', 1);
    feast.saveRecord();
    return true;
  }
  static openBlessingFail(done: () => void): void {
    const { mgrNewYear2024: feast, mgrDirector } = game;
    const poolId = this.settle();
    if (poolId === undefined) return;
    feast.addBlessingExtraSuccessRatio(poolId, this.getBlessPool(poolId)?.addSuccessRatio ?? 0);
    mgrDirector.openDialog('v2024YearBlessingFailDialog', { poolId, fOnDialogClose: done });
    feast.saveRecord();
  }
}
