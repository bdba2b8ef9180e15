/*
 * Picks the dream of a night and remembers which ones have been seen. `getNextPlayDream` takes the
 * first row of the table that is unseen and whose condition holds, and `playDream` adds its id to
 * the saved record once the dialog has shown it to the end.
 */
import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { GameManager } from '@/zvframework/GameManager';
import { listOf } from '@/zvframework/tools/shape';

const fresh = { playedDreamIds: listOf(0) };

/** The sister's dreams at night. Each is shown once. */
export class mgrDream extends GameManager {
  static override readonly RECORD_KEY = 'mgrDream';
  /**
   * A copy, so that ids pushed before `onLoad` don't end up in the defaults of `fresh`.
   */
  private static record = structuredClone(fresh);

  static override onLoad(): void {
    mgrDream.record = mgrDream.read(fresh);
  }
  /** Returns the id of the next dream, or 0 if none is due. */
  static getNextPlayDream(): number {
    const next = Object.values(cfg.get_dream_db_map()).find(
      ({ id, Condtion }) => !mgrDream.isPlayedDream(id) && Condition.holds(Condtion, `dream_db ${id}`),
    );
    return next?.id ?? 0;
  }
  static isPlayedDream(id: number): boolean {
    return mgrDream.record.playedDreamIds.includes(id);
  }
  static playDream(id: number): void {
    if (mgrDream.isPlayedDream(id)) return;
    mgrDream.record.playedDreamIds.push(id);
    mgrDream.save(mgrDream.record);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrDream: typeof mgrDream;
  }
}
