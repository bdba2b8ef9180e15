import { cfg } from '@/cfg';
import { COP_DB_ID, ITEM_REASON_DB_ID, type ItemReason } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { takeTime } from '@/world/work/takeTime';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { exact } from '@/zvframework/tools/data';
import { drawByWeight, random } from '@/zvframework/tools/random';
import { mapOf } from '@/zvframework/tools/shape';
import { formatNumToStr, time } from '@/zvframework/tools/texts';
import { DAY_MS } from '@/zvframework/tools/time';
import * as draws from './draws';
import { simulate1, simulate2, simulate3 } from './statistics';

interface Shown {
  curDayIndex: number;
  showedCount: number;
}
interface Bought {
  curDayIndex: number;
  buyedCount: number;
}
interface LotteryRecord {
  showLotteryCountInfo: Shown;
  buyedLotteryCountInfo: Bought;
  lottery2Score: number;
  lottery3ShowCountInfo: Shown;
  /** How many medals of each kind the player has: 1 冠军, 2 亚军, 3 季军. */
  lottery3MedalNums: Record<number, number>;
  /** The game week in which the medals were won. */
  medalWeek: number;
  /** When the first of these medals was won, in seconds since 1970; 0 without medals. */
  medalTime: number;
}
export type TicketKind = 1 | 2 | 3;

/** First day on which tickets can be found in the street. */
const FIRST_DAY = 5;
const MAX_FOUND_A_DAY = 2;
const MAX_BOUGHT_A_DAY = 5;
/** Percentage of tickets with cells; the others have balls. */
const WITH_CELLS = 66;
const WEEK = 7;
export const PRICES = { 1: 8, 3: 16 } as const;
const views = { 1: 'vLotteryDialog', 2: 'vLottery2Dialog', 3: 'vLottery3Dialog' } as const;
/** Rows of the shop 有福杂货, with the minutes that a ticket takes. */
const rowOf = { 1: 32, 2: 34, 3: 32 } as const;

/** Scratch tickets. The result is drawn before the player scratches. */
export class mgrLottery extends GameManager {
  static override readonly RECORD_KEY = 'mgrLottery';
  static getAllBonusNum = 0;
  static allPatternIds: number[] = [];
  /** Testers get the results that they have chosen. Off at the start of each life. */
  static bDebug = false;
  static tempLotteryInfo: Partial<draws.Wishes> = {};
  static tempLottery2Info: Partial<draws.Wishes> = {};
  private static record: LotteryRecord;

  static override onLoad(): void {
    const today = game.mgrGameTimer.getCurDayIndex();
    mgrLottery.record = mgrLottery.read<LotteryRecord>({
      showLotteryCountInfo: { curDayIndex: today, showedCount: 0 },
      buyedLotteryCountInfo: { curDayIndex: today, buyedCount: 0 },
      lottery2Score: 0,
      lottery3ShowCountInfo: { curDayIndex: today, showedCount: 0 },
      lottery3MedalNums: mapOf(0),
      medalWeek: 0,
      medalTime: 0,
    });
    mgrLottery.record.lottery2Score = Math.max(0, mgrLottery.record.lottery2Score);
    const patterns = Object.values(cfg.get_lottery2_pattern_db_map());
    mgrLottery.getAllBonusNum = patterns.findLast(({ bGetAll }) => bGetAll)?.id ?? draws.STAR;
    mgrLottery.allPatternIds = patterns.flatMap(({ id, bGetAll }) => (bGetAll ? [] : [id]));
    mgrLottery.bDebug = false;
    mgrLottery.tempLotteryInfo = {};
    mgrLottery.tempLottery2Info = {};
  }
  private static saveRecord(): void {
    mgrLottery.save(mgrLottery.record);
  }

  // ——— tickets found or given

  /** The ticket as an item, which has another name on some platforms. */
  static get itemConfig() {
    return cfg.get_item_template_db(ItemConst.ITEM_ID_LOTTERY)!;
  }
  static isCopCloseLottery(): boolean {
    return game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_close_lottery) !== 0;
  }
  private static todayOf<T extends { curDayIndex: number }>(info: T, fresh: Omit<T, 'curDayIndex'>): T {
    const today = game.mgrGameTimer.getCurDayIndex();
    return info.curDayIndex === today ? info : Object.assign(info, fresh, { curDayIndex: today });
  }
  /** Whether another ticket can be found today. Tickets in the shop are counted separately. */
  static isCanShowLottery(): boolean {
    const { showedCount } = mgrLottery.todayOf(mgrLottery.record.showLotteryCountInfo, { showedCount: 0 });
    return game.mgrGameTimer.getCurDayIndex() >= FIRST_DAY && showedCount < MAX_FOUND_A_DAY;
  }
  static addShowLotteryCount(): void {
    mgrLottery.todayOf(mgrLottery.record.showLotteryCountInfo, { showedCount: 0 }).showedCount++;
    mgrLottery.saveRecord();
  }
  static readonly verbs: VerbsOf<'lottery.found'> = {
    'lottery.found': {
      run: () => {
        mgrLottery.addShowLotteryCount();
        mgrLottery.addLottery2Score();
        mgrLottery.lay(1);
      },
    },
  };
  /** Opens a ticket that was found or given. It brings points like one from the shop. */
  static openLotterDialog(context: object = {}): void {
    mgrLottery.addLottery2Score();
    mgrLottery.lay(random(1, 100) <= WITH_CELLS ? 1 : 3, context);
  }
  /** Opens a ticket. If the game is closed before the prize is drawn, the same kind of ticket comes again. */
  private static lay(kind: TicketKind, context: object = {}): void {
    game.mgrShift.keep('mgrLottery', { ...mgrLottery.freshShift, kind });
    game.mgrDirector.openDialog(views[kind], { ...context });
  }

  // ——— points and the shop

  static get lottery2Score(): number {
    return mgrLottery.record.lottery2Score;
  }
  static get perAddScore(): number {
    return cfg.get_lottery2_base_config_db(1)!.perAddScore;
  }
  static get lottery2NeedScore(): number {
    return cfg.get_lottery2_base_config_db(1)!.lottery2NeedScore;
  }
  static addLottery2Score(points = mgrLottery.perAddScore): void {
    mgrLottery.record.lottery2Score += points;
    mgrLottery.saveRecord();
  }
  static useLottery2Score(): void {
    mgrLottery.record.lottery2Score = Math.max(0, mgrLottery.record.lottery2Score - mgrLottery.lottery2NeedScore);
    mgrLottery.saveRecord();
  }
  static isCanBuyLottery(): boolean {
    return mgrLottery.todayOf(mgrLottery.record.buyedLotteryCountInfo, { buyedCount: 0 }).buyedCount < MAX_BOUGHT_A_DAY;
  }
  static addBuyedLotteryCount(): void {
    mgrLottery.todayOf(mgrLottery.record.buyedLotteryCountInfo, { buyedCount: 0 }).buyedCount++;
    mgrLottery.saveRecord();
  }
  static isCanBuyLottery2(): boolean {
    return mgrLottery.record.lottery2Score >= mgrLottery.lottery2NeedScore;
  }
  /** Returns why a ticket can't be bought, apart from the money; null if it can. */
  static whyNot(kind: TicketKind): string | null {
    if (kind === 2) return mgrLottery.isCanBuyLottery2() ? null : '剩余积分不足!';
    return mgrLottery.isCanBuyLottery() ? null : '今天的刮完了。小贾说，手也要歇歇。';
  }
  /** Pays for another ticket of the same kind. Returns false if the money isn't enough. */
  static payFor(kind: 1 | 3): boolean {
    const { mgrBag, mgrTip } = game;
    const reason = kind === 1 ? ITEM_REASON_DB_ID.cellTicketBought : ITEM_REASON_DB_ID.ballTicketBought;
    if (!mgrBag.pay(PRICES[kind], reason)) return mgrTip.refuse('余额不足哦!');
    mgrLottery.addBuyedLotteryCount();
    return true;
  }
  static buyAnother(kind: 1 | 3, open: () => void): void {
    const price = PRICES[kind];
    const buy = () => mgrLottery.payFor(kind) && open();
    if (game.mgrBag.affords(price)) takeTime({ minutes: mgrLottery.minutesOf(kind), price }, buy);
    else buy();
  }
  /** Returns the game minutes that a ticket takes. */
  static minutesOf(kind: TicketKind): number {
    return cfg.get_npc_shop_db(rowOf[kind])?.needMins ?? 0;
  }
  /** Opens a ticket that is paid for. The minutes that it takes pass afterwards, because the day can't end while a ticket is open. */
  static open(kind: TicketKind, context: object = {}): void {
    if (kind === 2) mgrLottery.useLottery2Score();
    else mgrLottery.addLottery2Score();
    mgrLottery.lay(kind, { ...(kind !== 2 && { bShowAgain: true }), ...context });
    game.mgrGameTimer.trySkipTime(60 * mgrLottery.minutesOf(kind));
  }

  /**
   * The prize of a ticket that isn't scratched to its end. `kind`: the kind of ticket to open again, if the game was closed before the prize was
   * drawn.
   */
  static readonly freshShift = { won: 0, medalId: 0, reason: '' as ItemReason, kind: 0 };
  static settleShift({ won, medalId, reason, kind }: typeof mgrLottery.freshShift): void {
    if (kind in views) {
      mgrLottery.lay(kind as TicketKind);
      return;
    }
    game.mgrShift.close('mgrLottery');
    if (medalId > 0) mgrLottery.addLottery3MedalNum(medalId);
    if (won > 0) game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, won, reason);
    // The money may have been paid already, so that only the medal is left.
    const prizes = [won > 0 && `${formatNumToStr(won)}元`, medalId > 0 && `一块${draws.medals[medalId]}奖章`].filter(Boolean);
    game.mgrTip.showMsgTip(`没刮完的那张，小贾替你刮了：${prizes.join('，还有') || '没中'}`);
  }

  // ——— the draws

  private static wishes(which: 'tempLotteryInfo' | 'tempLottery2Info'): draws.Wishes {
    return mgrLottery.bDebug ? { ...draws.noWishes, ...mgrLottery[which] } : draws.noWishes;
  }
  static tryStartLottery(): draws.Ticket1 {
    return draws.tryStartLottery(mgrLottery.wishes('tempLotteryInfo'));
  }
  static calcShowPatternIds(winPatternId: number): number[] {
    return draws.calcShowPatternIds(winPatternId, mgrLottery.wishes('tempLotteryInfo'));
  }
  static tryStartLottery2(): draws.Ticket2 {
    return mgrLottery.generateLottery2InfoArr(mgrLottery.calcLottery2WinCount());
  }
  static calcLottery2WinCount(): number {
    return draws.calcLottery2WinCount(mgrLottery.wishes('tempLottery2Info'));
  }
  static generateLottery2InfoArr(winCount: number): draws.Ticket2 {
    return draws.generateLottery2InfoArr(winCount, mgrLottery.allPatternIds, mgrLottery.wishes('tempLottery2Info'));
  }
  static generateLottery2Info(amount: number, bWin: boolean): draws.Card {
    return draws.generateLottery2Info(amount, bWin, mgrLottery.allPatternIds);
  }
  static checkIfShowNum3(sum: number): boolean {
    return draws.checkIfShowNum3(sum);
  }
  /** Draws a ticket with balls. `bSilent`: for statistics, without counting it. */
  static startLottery3(bSilent = false): draws.Ticket3 {
    const today = mgrLottery.todayOf(mgrLottery.record.lottery3ShowCountInfo, { showedCount: 0 });
    const ticket = draws.startLottery3(today.showedCount > cfg.get_lottery3_base_config_db(1)!.dailyNum);
    if (!bSilent) {
      today.showedCount++;
      mgrLottery.saveRecord();
    }
    return ticket;
  }

  // ——— medals and the jackpot

  static startLottery3Medal(): number {
    return drawByWeight(cfg.get_lottery3_base_config_db(1)!.medalWeights) ?? 0;
  }
  static getLottery3MedalNum(medalId: number): number {
    return mgrLottery.record.lottery3MedalNums[medalId] ?? 0;
  }
  static addLottery3MedalNum(medalId: number): void {
    const { record } = mgrLottery;
    record.lottery3MedalNums[medalId] = mgrLottery.getLottery3MedalNum(medalId) + 1;
    record.medalWeek = mgrLottery.week;
    record.medalTime ||= time();
    mgrLottery.saveRecord();
  }
  private static get week(): number {
    return Math.floor(game.mgrGameTimer.getCurDayIndex() / WEEK);
  }
  /**
   * Start of the jackpot, which begins anew on the first of each month and grows daily. A player with medals keeps the jackpot of the month in which
   * they won the first one.
   */
  static get lottery3StartTime(): number {
    const month = new Date(1000 * Math.min(mgrLottery.record.medalTime || Infinity, time()));
    return new Date(month.getFullYear(), month.getMonth(), 1).getTime();
  }
  static getLottery3RewardPool(): number {
    const days = Math.max(0, Math.ceil((1000 * time() - mgrLottery.lottery3StartTime) / DAY_MS));
    let pool = cfg.get_lottery3_base_config_db(1)!.basePool;
    for (let day = 1; day <= days; day++) {
      const grown = cfg.get_lottery3_pool_db(day);
      if (!grown) break;
      pool += grown.addNum;
    }
    return pool;
  }
  static getLottery3MedalRewards(): number {
    const { shareRatio } = cfg.get_lottery3_base_config_db(1)!;
    const all = shareRatio.reduce((sum, [, ratio]) => sum + ratio, 0);
    const pool = mgrLottery.getLottery3RewardPool();
    return shareRatio.reduce((sum, [medalId, ratio, multiple]) => {
      const held = mgrLottery.getLottery3MedalNum(medalId);
      return held > 0 ? sum + Math.ceil(exact((pool / all) * ratio * multiple * held)) : sum;
    }, 0);
  }
  /** Pays for the medals of a past week, and takes them away. Returns the amount in 元. */
  static cashMedals(): number {
    const { record } = mgrLottery;
    const reward = record.medalWeek < mgrLottery.week ? mgrLottery.getLottery3MedalRewards() : 0;
    if (reward <= 0) return 0;
    Object.assign(record, { lottery3MedalNums: {}, medalTime: 0 });
    mgrLottery.saveRecord();
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, reward, ITEM_REASON_DB_ID.scratchedBalls);
    return reward;
  }

  // ——— statistics for testers

  static _debugShowInfo(lotteryType: 1 | 2): void {
    if (!game.mgrDebug.isTester()) return;
    const counted =
      lotteryType === 1
        ? { lotteryType, ...mgrLottery._debugTryStartAnyTimes(10_000) }
        : { lotteryType, ...mgrLottery._debugTryStartLottery2AnyTimes(10_000) };
    game.mgrDirector.openDialog('vDebugLotteryInfoDialog', counted);
  }
  static _debugTryStartAnyTimes(times: number) {
    return simulate1(times, () => mgrLottery.tryStartLottery());
  }
  static _debugTryStartLottery2AnyTimes(times: number) {
    return simulate2(times, () => {
      const winCount = mgrLottery.calcLottery2WinCount();
      return { winCount, ticket: mgrLottery.generateLottery2InfoArr(winCount) };
    });
  }
  static _debugStartLottery3AnyTimes(times: number) {
    return simulate3(times, () => mgrLottery.startLottery3(true));
  }
}

declare module '@/game/options/rows' {
  interface Verbs {
    'lottery.found': {};
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrLottery: typeof mgrLottery;
  }
}
