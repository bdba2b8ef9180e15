import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { RoundTableProbability } from '@/zvframework/tools/random';
import { listOf } from '@/zvframework/tools/shape';

/** `last`: the fates drawn on earlier days, newest first. */
const fresh = () => ({ gameDayIdx: 0, fateId: 0, last: listOf(0) });
/** Fates that aren't drawn again yet. */
const FATES_KEPT = 3;

/** Game seconds at the start of a day in which the phone doesn't announce the fate, because neighbours say good morning then. */
const GREETING_SECONDS = 540;

/** The fate of each day, drawn when the player opens it on the phone. */
export class mgrFate extends GameManager {
  static override readonly RECORD_KEY = 'mgrFate';
  private static record = fresh();

  static override onLoad(): void {
    mgrFate.record = mgrFate.read(fresh());
  }

  /** Begins a new day without a fate, and remembers the last one. */
  static tryResetFate(): void {
    const gameDayIdx = game.mgrGameTimer.getCurDayIndex();
    if (mgrFate.record.gameDayIdx === gameDayIdx) return;
    const { fateId, last } = mgrFate.record;
    mgrFate.record = { gameDayIdx, fateId: 0, last: fateId ? [fateId, ...last].slice(0, FATES_KEPT) : last };
    mgrFate.save(mgrFate.record);
  }
  static isFateOpened(): boolean {
    return mgrFate.record.fateId > 0;
  }
  /**
   * Whether the phone announces a fate that the player hasn't opened today. Not on the first day, while neighbours say good morning, after the first
   * job of a day, or in the evening.
   */
  static isFateToCome(): boolean {
    const { gameDayIdx, fateId } = mgrFate.record;
    const { mgrDay, mgrGameTimer, mgrJob } = game;
    const today = mgrGameTimer.getCurDayIndex();
    const bGreeted = mgrGameTimer.getTodayTime() >= mgrGameTimer.dayStartTime + GREETING_SECONDS;
    const bEvening = mgrGameTimer.getHour() >= mgrDay.BEDTIME;
    return today > 1 && bGreeted && !bEvening && (gameDayIdx !== today || fateId === 0) && !mgrJob.hasWorkedToday();
  }
  /** Returns 0 until today's fate is drawn. */
  static getFateId(): number {
    return mgrFate.record.fateId;
  }
  static openFate(): void {
    if (mgrFate.isFateOpened()) return;
    const possible = Object.values(cfg.get_fate_db_map()).filter(({ id, condition }) => Condition.holds(condition, `fate_db ${id}`));
    // Leaves out the latest fates as long as others remain, newest first. So the oldest is the first to come again.
    const { last } = mgrFate.record;
    let others = possible;
    for (const known of last) {
      const rest = others.filter(({ id }) => id !== known);
      if (rest.length > 0) others = rest;
    }
    const drawn = RoundTableProbability(others, 'weight');
    if (drawn) mgrFate.debugCurFateId(drawn.id);
  }
  /** Sets today's fate. Developers call it too. */
  static debugCurFateId(fateId: number): void {
    const fate = cfg.get_fate_db(fateId);
    if (!fate) return;
    mgrFate.record.fateId = fateId;
    mgrFate.save(mgrFate.record);
    game.mgrBuff.addBuff(fate.buffId);
    console.log('今日运势id', fateId);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrFate: typeof mgrFate;
  }
}
