import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID, ITEM_REASON_DB_ID } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { slot } from '@/zvframework/slot';
import { randomOne } from '@/zvframework/tools/random';
import { listOf } from '@/zvframework/tools/shape';
import { time } from '@/zvframework/tools/texts';
import type { DialogBase } from '@/zvframework/view/DialogBase';
import type { DoudizhuWarOrderLevelRow } from './rows';

/** Levels of difficulty. Each day has one ending of each. */
const HARD_LEVELS = [1, 2, 3, 4] as const;
/** Game seconds after a won ending until the next one can be played. */
const REST_GAME_SECONDS = 600;

const fresh = () => ({
  /** The day for which `hopelessIds` were drawn. */
  curDayIndex: game.mgrGameTimer.getCurDayIndex(),
  todayWinCount: 0,
  /** Game time in seconds. */
  lastWinTime: 0,
  /** Today's endings, from the easiest to the hardest. */
  hopelessIds: listOf(0),
  /** All endings ever won: they unlock the prizes of the washing line. */
  totalWinCount: 0,
  getedNormalWarOrderLevels: listOf(0),
  getedAdWarOrderLevels: listOf(0),
});

/** The two prizes of each level of the washing line: a free one, and one for a video. */
const SIDES = {
  normal: { geted: 'getedNormalWarOrderLevels', rewards: 'normalRewards', reason: ITEM_REASON_DB_ID.cardsPassReward, locked: '等级不够!' },
  ad: { geted: 'getedAdWarOrderLevels', rewards: 'adRewards', reason: ITEM_REASON_DB_ID.cardsPassAdReward, locked: '等级不够, 尚未解锁!' },
} as const;
type Side = keyof typeof SIDES;

/** The endings of card games (残局) that 葛老爷子 sets the player, four a day. Won endings unlock prizes on his washing line. */
export class mgrDouDiZhu extends GameManager {
  static override readonly RECORD_KEY = 'mgrDouDiZhu';
  private static record: ReturnType<typeof fresh>;
  /** Id of the ending that testers play in place of today's; 0 for none. */
  static debugId = 0;
  private static debugDialog: DialogBase | null = null;

  static readonly verbs: VerbsOf<'cards.sit'> = {
    'cards.sit': { test: () => (mgrDouDiZhu.canPlay() ? mgrDouDiZhu.waitTip() : '今天的残局都被你破完了，明天再来吧!'), run: () => {} },
  };

  static override onLoad(): void {
    mgrDouDiZhu.loadRecord();
    mgrDouDiZhu.debugId = 0;
    mgrDouDiZhu.debugDialog = null;
    // Paid here and not in the view that offers the video, because the view may be closed when the video ends.
    slot.on(mgrDouDiZhu, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId, userData }: VideoSeen<{ level?: number }>) => {
        if (adEventId === AD_EVENT_DB_ID.kvideo_douzizhu_warorder) mgrDouDiZhu.getAdReward(Number(userData?.level));
      },
    });
  }
  static loadRecord(): void {
    mgrDouDiZhu.record = mgrDouDiZhu.read(fresh());
  }
  static saveRecord(): void {
    mgrDouDiZhu.save(mgrDouDiZhu.record);
  }

  // ——— puzzles of the day

  static canPlay(): boolean {
    mgrDouDiZhu.tryRefresh();
    return mgrDouDiZhu.record.todayWinCount < HARD_LEVELS.length;
  }
  /** Whether the next ending is ready. If it isn't, a tip tells the player when to come back. */
  static checkTime(): boolean {
    const wait = mgrDouDiZhu.waitTip();
    if (wait) game.mgrTip.showMsgTip(wait);
    return wait === null;
  }
  private static waitTip(): string | null {
    const diff = game.mgrGameTimer.getCurTime() - mgrDouDiZhu.record.lastWinTime;
    console.log('斗地主检查时间 diff', diff);
    if (diff < 0 || diff > REST_GAME_SECONDS) return null;
    return `过${Math.max(1, Math.ceil((REST_GAME_SECONDS - diff) / 60))}分钟再来，我得思考一个更难破解的残局！`;
  }
  static tryRefresh(): void {
    const { record } = mgrDouDiZhu;
    const today = game.mgrGameTimer.getCurDayIndex();
    const bDealt = HARD_LEVELS.every((_, i) => cfg.get_doudizhu_hopeless_db(record.hopelessIds[i] ?? 0));
    if (record.curDayIndex !== today || !bDealt) mgrDouDiZhu.deal();
  }
  /** Draws four new endings if all of today's are won. */
  static tryRefreshForce(): void {
    if (!mgrDouDiZhu.canPlay()) mgrDouDiZhu.deal();
  }
  private static deal(): void {
    const { record } = mgrDouDiZhu;
    const all = Object.values(cfg.get_doudizhu_hopeless_db_map());
    record.curDayIndex = game.mgrGameTimer.getCurDayIndex();
    record.todayWinCount = 0;
    const dealt = HARD_LEVELS.flatMap((level) => randomOne(all.filter(({ hardLevel }) => hardLevel === level))?.id ?? []);
    if (dealt.length < HARD_LEVELS.length) {
      console.warn('something is error');
      return;
    }
    record.hopelessIds = dealt;
    mgrDouDiZhu.saveRecord();
  }
  static getCurHopelessId(): number {
    if (mgrDouDiZhu.debugId > 0) return mgrDouDiZhu.debugId;
    mgrDouDiZhu.tryRefresh();
    const { hopelessIds, todayWinCount } = mgrDouDiZhu.record;
    return hopelessIds[todayWinCount] ?? hopelessIds[0]!;
  }
  static getTodayWinCount(): number {
    const { curDayIndex, todayWinCount } = mgrDouDiZhu.record;
    return curDayIndex === game.mgrGameTimer.getCurDayIndex() ? todayWinCount : 0;
  }
  static getTotalWinCount(): number {
    return mgrDouDiZhu.record.totalWinCount;
  }
  static addWinCount(): void {
    const { record } = mgrDouDiZhu;
    record.todayWinCount++;
    record.totalWinCount++;
    record.lastWinTime = game.mgrGameTimer.getCurTime();
    mgrDouDiZhu.saveRecord();
    game.mgrTask.commitData('MSG_WIN_DOUDIZHU', 1);
    MsgHandler.sendMsg('MSG_DOUDIZHU_WARORDER_REFRESH');
  }
  // ——— levels and their rewards

  private static lineRows(): DoudizhuWarOrderLevelRow[] {
    return Object.values(cfg.get_doudizhu_war_order_level_db_map());
  }
  /** Returns the current level of the washing line, the wins on it and the wins that it needs. On a full line this is the last level. */
  private static stretch(): { level: number; exp: number; needExp: number } {
    let left = mgrDouDiZhu.record.totalWinCount;
    let at = { level: 0, exp: 0, needExp: 0 };
    for (const { level, needExp } of mgrDouDiZhu.lineRows()) {
      at = { level, exp: left, needExp };
      if (left < needExp) break;
      left -= needExp;
    }
    return at;
  }
  static getWarOrderLevel(): number {
    return mgrDouDiZhu.stretch().level;
  }
  static getWarOrderExp(): [exp: number, needExp: number] {
    const { exp, needExp } = mgrDouDiZhu.stretch();
    return [exp, needExp];
  }
  static isLevelUnlocked(level: number): boolean {
    return level <= mgrDouDiZhu.getWarOrderLevel();
  }
  static isNormalRewardGeted(level: number): boolean {
    return mgrDouDiZhu.record.getedNormalWarOrderLevels.includes(level);
  }
  static isAdRewardGeted(level: number): boolean {
    return mgrDouDiZhu.record.getedAdWarOrderLevels.includes(level);
  }
  static canGetRewardNormal(level: number): boolean {
    return mgrDouDiZhu.canGet(level, 'normal');
  }
  static canGetRewardAd(level: number): boolean {
    return mgrDouDiZhu.canGet(level, 'ad');
  }
  static getNormalReward(level: number): boolean {
    return mgrDouDiZhu.pay(level, 'normal');
  }
  static getAdReward(level: number): boolean {
    return mgrDouDiZhu.pay(level, 'ad');
  }
  private static canGet(level: number, side: Side): boolean {
    const { geted, locked } = SIDES[side];
    const why = !mgrDouDiZhu.isLevelUnlocked(level) ? locked : mgrDouDiZhu.record[geted].includes(level) ? '已领取!' : null;
    if (why) game.mgrTip.showMsgTip(why);
    return why === null;
  }
  private static pay(level: number, side: Side): boolean {
    if (!mgrDouDiZhu.canGet(level, side)) return false;
    const { geted, rewards, reason } = SIDES[side];
    mgrDouDiZhu.record[geted].push(level);
    mgrDouDiZhu.saveRecord();
    const items = cfg.get_doudizhu_war_order_level_db(level)![rewards].map(([itemId, amount]) => ({ itemId, amount }));
    for (const { itemId, amount } of items) game.mgrBag.addItemAmount(itemId, amount, reason);
    game.mgrTip.addGotItemsTip(items);
    game.mgrTask.commitData('MSG_GET_DOUDIZHU_WARORDER_REWARD', 1);
    MsgHandler.sendMsg('MSG_DOUDIZHU_WARORDER_REFRESH');
    return true;
  }

  // ——— for testers

  /** Opens an ending; 0 opens the next one. From then on, every game that is opened plays this ending. */
  static _debugTest(id = 0): void {
    mgrDouDiZhu.debugId = id || mgrDouDiZhu.debugId + 1;
    if (!cfg.get_doudizhu_hopeless_db(mgrDouDiZhu.debugId)) {
      console.log('不存在的id');
      return;
    }
    mgrDouDiZhu.debugDialog?.closeDialog();
    console.log('debugI:', mgrDouDiZhu.debugId);
    mgrDouDiZhu.debugDialog = game.mgrDirector.openDialog('vDouDiZhuHopelessDialog');
  }
  /** Measures how long the solver thinks about the first play of each ending. */
  static async _debugMeasure(): Promise<void> {
    const { DouDiZhuBroke } = await import('./DouDiZhuBroke');
    const valuesOf = (cards: readonly number[]) => cards.map((card) => cfg.get_poke_db(card)!.brokeValue);
    const start = time();
    const times = Object.values(cfg.get_doudizhu_hopeless_db_map()).map(({ id, farmerCards, landlordCards }) => {
      const from = time();
      new DouDiZhuBroke().tryPutIn(valuesOf(farmerCards), valuesOf(landlordCards));
      return { id, diffTime: time() - from };
    });
    console.log('playByAI', times);
    game.mgrTip.showMsgTip(`所有残局用时 ${(time() - start).toFixed(2)}秒`);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrDouDiZhu: typeof mgrDouDiZhu;
  }
}
declare module '@/game/options/rows' {
  interface Verbs {
    /** Tests whether an ending can be played now. */
    'cards.sit': object;
  }
}
