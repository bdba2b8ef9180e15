import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { RoundTableProbability } from '@/zvframework/tools/random';
import { listOf } from '@/zvframework/tools/shape';

/** `last`: those of the days on which he looked before, the newest first. */
const fresh = () => ({ gameDayIdx: 0, fateId: 0, last: listOf(0) });
/** So many of them don't come again yet. */
const REMEMBERED = 3;

/** Game seconds of a morning that belong to whoever says good morning. */
const GREETINGS = 540;

/** One fortune a day, drawn when the player opens it on his phone. */
export class mgrFate extends GameManager {
  static override readonly RECORD_KEY = 'mgrFate';
  private static record = fresh();

  static override onLoad(): void {
    mgrFate.record = mgrFate.read(fresh());
  }

  /** A new day has a new fate. */
  static tryResetFate(): void {
    const gameDayIdx = game.mgrGameTimer.getCurDayIndex();
    if (mgrFate.record.gameDayIdx === gameDayIdx) return;
    const { fateId, last } = mgrFate.record;
    mgrFate.record = { gameDayIdx, fateId: 0, last: fateId ? [fateId, ...last].slice(0, REMEMBERED) : last };
    mgrFate.save(mgrFate.record);
  }
  static isFateOpened(): boolean {
    return mgrFate.record.fateId > 0;
  }
  /**
   * The day has something in store, and begins with it once he looks at his phone. Nobody waits for that on the day of his arrival, before he has
   * been greeted in the morning, after his first work, or in the evening.
   */
  static isFateToCome(): boolean {
    const { gameDayIdx, fateId } = mgrFate.record;
    const { mgrDay, mgrGameTimer, mgrJob } = game;
    const today = mgrGameTimer.getCurDayIndex();
    const bGreeted = mgrGameTimer.getTodayTime() >= mgrGameTimer.dayStartTime + GREETINGS;
    const bEvening = mgrGameTimer.getHour() >= mgrDay.BEDTIME;
    return today > 1 && bGreeted && !bEvening && (gameDayIdx !== today || fateId === 0) && !mgrJob.hasWorkedToday();
  }
  /** 0 as long as none is drawn. */
  static getFateId(): number {
    return mgrFate.record.fateId;
  }
  static openFate(): void {
    if (mgrFate.isFateOpened()) return;
    const possible = Object.values(cfg.get_fate_db_map()).filter(({ id, condition }) => Condition.holds(condition, `fate_db ${id}`));
    // Days that follow each other never read the same, unless there is nothing else to say; then that comes again which is longest ago.
    const { last } = mgrFate.record;
    let others = possible;
    for (const known of last) {
      const rest = others.filter(({ id }) => id !== known);
      if (rest.length > 0) others = rest;
    }
    const drawn = RoundTableProbability(others, 'weight');
    if (drawn) mgrFate.debugCurFateId(drawn.id);
  }
  /** For developers: sets today's fortune. */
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
