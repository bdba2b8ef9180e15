import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { mapOf } from '@/zvframework/tools/shape';
import { isOneDay, time } from '@/zvframework/tools/texts';
import type { SignReward } from './rows';

export const SIGNSTATE = { LOCK: 1, CANOBTAINED: 2, OBTAINED: 3 } as const;
interface SignDay {
  state: number;
  bAdGeted: boolean;
}
const fresh = (): SignRecord => ({
  signDays: mapOf({ state: SIGNSTATE.LOCK as number, bAdGeted: false }),
  extraAward: mapOf(false),
  curSignDay: 0,
  adRewardCount: 0,
  signTime: 0,
  bNeedTip: false,
  lastTipSubscribeTime: 0,
});
interface SignRecord {
  signDays: Record<number, SignDay>;
  extraAward: Record<number, boolean>;
  /** The last day that is open. */
  curSignDay: number;
  /** Number of videos so far. */
  adRewardCount: number;
  /** Milliseconds since 1970 at which a new day was last noticed. */
  signTime: number;
  bNeedTip: boolean;
  /** When the reminder was last offered, in seconds since 1970. */
  lastTipSubscribeTime: number;
}
/** Hour until which the dialog opens by itself, because its buns are for breakfast. */
const BREAKFAST_ENDS = 10;
/** The host's id of the reminder that a player can order. */
export const NOTICE = '1';

/** Rewards for seven real days. One opens each day, and a player who misses a day loses none. */
export class mgrSign extends GameManager {
  static override readonly RECORD_KEY = 'sign';
  private static record: SignRecord;
  private static bAllSignObtained = false;

  static override onLoad(): void {
    mgrSign.loadRecord();
    mgrSign.initCheck();
  }
  static loadRecord(): void {
    mgrSign.record = mgrSign.read(fresh());
  }
  static saveRecord(): void {
    mgrSign.save(mgrSign.record);
  }
  private static initCheck(): void {
    mgrSign.initSignDays();
    mgrSign.initextraAward();
    mgrSign.checkAllSignObtained();
    mgrSign.checkSignState();
  }
  private static initSignDays(): void {
    const { record } = mgrSign;
    // A day that the record doesn't know counts as taken if it lies before the last open one, and as closed otherwise.
    for (const { day } of Object.values(cfg.get_sign_7_db_map()))
      record.signDays[day] ??= { state: day <= record.curSignDay ? SIGNSTATE.OBTAINED : SIGNSTATE.LOCK, bAdGeted: false };
    // The last open day is found by the states of the days, because a damaged number might open none any more.
    const open = Object.values(cfg.get_sign_7_db_map()).filter(({ day }) => record.signDays[day]!.state > SIGNSTATE.LOCK);
    record.curSignDay = Math.max(0, ...open.map(({ day }) => day));
  }
  private static initextraAward(): void {
    for (const { index } of Object.values(cfg.get_sign_count_reward_7_db_map())) mgrSign.record.extraAward[index] ??= false;
  }

  // ——— the days

  static checkSignState(): void {
    const { record } = mgrSign;
    const now = time();
    if (isOneDay(now, record.signTime / 1000)) return;
    record.signTime = 1000 * now;
    const next = record.signDays[record.curSignDay + 1];
    const bWaits = Object.values(record.signDays).some(({ state }) => state === SIGNSTATE.CANOBTAINED);
    if (next && !bWaits) {
      next.state = SIGNSTATE.CANOBTAINED;
      record.curSignDay++;
    }
    record.bNeedTip = true;
    mgrSign.saveRecord();
  }
  /**
   * Opens the dialog once a day, as long as there is something to get. Midnight of the device can come at any hour of the game, so the dialog waits
   * for a quiet morning in the game.
   */
  static tyrUpdate(): void {
    if (!mgrSign.isUnlocked() || !mgrSign.isCopOpenSign() || mgrSign.bAllSignObtained) return;
    mgrSign.checkSignState();
    if (mgrSign.record.bNeedTip && Condition.holds(`QUIET==1&&HOUR<${BREAKFAST_ENDS}`, 'sign')) game.mgrDirector.openDialog('vSign7Dialog');
  }
  static doMarkTiped(): void {
    mgrSign.record.bNeedTip = false;
    mgrSign.saveRecord();
  }
  private static isUnlocked(): boolean {
    return game.mgrGame.isShowButton(game.mgrGame.HAVE_CONDITION_BTNS.SIGIN);
  }
  static isCopOpenSign(): boolean {
    return game.mgrSdk.getCopNumberValueByKey('b_open_sign') === 1;
  }
  static getDaySignState(day: number): SignDay | undefined {
    return mgrSign.record.signDays[day];
  }
  static getCurSignDay(): number {
    return mgrSign.record.curSignDay;
  }
  static isAllSignObtained(): boolean {
    return mgrSign.bAllSignObtained;
  }
  static getRedPointCount(): number {
    return mgrSign.isUnlocked() ? Object.values(mgrSign.record.signDays).filter(({ state }) => state === SIGNSTATE.CANOBTAINED).length : 0;
  }
  private static checkAllSignObtained(): void {
    const { signDays, extraAward } = mgrSign.record;
    const days = Object.values(cfg.get_sign_7_db_map()).map(({ day }) => signDays[day]);
    const bDays = days.every((one) => one?.state === SIGNSTATE.OBTAINED && one.bAdGeted);
    mgrSign.bAllSignObtained = bDays && Object.values(cfg.get_sign_count_reward_7_db_map()).every(({ index }) => extraAward[index]);
  }

  // ——— signing in and its rewards

  private static give([kind, id, amount]: SignReward): void {
    const { mgrBag, mgrBuff, mgrDirector, mgrTip } = game;
    if (kind === 1) {
      mgrBag.addItemAmount(id, amount, '');
      mgrTip.addGotItemTip(id, amount);
    } else if (kind === 2) {
      mgrBuff.addBuff(id);
      mgrDirector.openDialog('vGetBuffDialog', { buffId: id });
    }
  }
  /** Called after each reward. Saves before it tells the listeners. */
  private static taken(): void {
    mgrSign.checkAllSignObtained();
    mgrSign.saveRecord();
    MsgHandler.sendMsg('MSG_OBTAINED_SIGN_REWARD_SUCCESS');
  }
  static normalSign(): boolean {
    const day = mgrSign.record.curSignDay;
    const one = mgrSign.getDaySignState(day);
    const row = cfg.get_sign_7_db(day);
    if (!row || one?.state !== SIGNSTATE.CANOBTAINED) return false;
    one.state = SIGNSTATE.OBTAINED;
    mgrSign.give(row.normalRewards);
    mgrSign.taken();
    mgrSign.trySubscribe();
    return true;
  }
  static canSubscribe(): boolean {
    return game.mgrChannel.canSubscribe(NOTICE);
  }
  private static trySubscribe(): void {
    if (!mgrSign.canSubscribe() || isOneDay(time(), mgrSign.record.lastTipSubscribeTime)) return;
    mgrSign.record.lastTipSubscribeTime = time();
    mgrSign.saveRecord();
    game.mgrSdk.addSubscribe(NOTICE);
  }
  static canAdSign(day: number): boolean {
    const one = mgrSign.getDaySignState(day);
    return one !== undefined && one.state > SIGNSTATE.LOCK && !one.bAdGeted;
  }
  static adSign(day: number): boolean {
    const one = mgrSign.getDaySignState(day);
    const row = cfg.get_sign_7_db(day);
    if (!row || !one || one.bAdGeted) return false;
    one.bAdGeted = true;
    mgrSign.record.adRewardCount++;
    mgrSign.give(row.adRewards);
    mgrSign.taken();
    return true;
  }

  // ——— rewards for films

  static extraOf(index: number) {
    return Object.values(cfg.get_sign_count_reward_7_db_map()).find((row) => row.index === index);
  }
  static isExtraRewardUnlock(needAmount: number): boolean {
    return mgrSign.record.adRewardCount >= needAmount;
  }
  static isObtainedExtraAward(index: number): boolean {
    return mgrSign.record.extraAward[index] ?? false;
  }
  static canObtainedExtraReward(index: number): boolean {
    const row = mgrSign.extraOf(index);
    return row !== undefined && mgrSign.isExtraRewardUnlock(row.needAmount) && !mgrSign.isObtainedExtraAward(index);
  }
  static obtainedExtraReward(index: number): boolean {
    const row = mgrSign.extraOf(index);
    if (!row || mgrSign.isObtainedExtraAward(index)) return false;
    mgrSign.record.extraAward[index] = true;
    mgrSign.give([1, ...row.rewards]);
    mgrSign.taken();
    return true;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrSign: typeof mgrSign;
  }
}
