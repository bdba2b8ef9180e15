/*
 * Keeps a cleaned flag for each piece of litter in `park_garbage_db`. Loading merges the saved
 * flags with the table, `doClean` sets a flag and saves, and when no uncleaned piece is left the
 * task manager is told. Readers get read-only views, so changes go through `doClean`.
 */
import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { mapOf } from '@/zvframework/tools/shape';

interface ParkGarbage {
  id: number;
  bCleaned: boolean;
}

/** Litter of the anniversary in 永兴公园, and the pieces already removed. */
export class mgrParkGarbage extends GameManager {
  static override readonly RECORD_KEY = 'mgrParkGarbage';
  private static record: { garbages: Record<number, ParkGarbage> } = { garbages: {} };

  static override onLoad(): void {
    const { garbages } = mgrParkGarbage.read({ garbages: mapOf({ id: 0, bCleaned: false }) });
    // A piece missing from the save is added as not cleaned, while a known one keeps its flag.
    cfg.forDb_park_garbage_db((_id, { id }) => {
      garbages[id] = { id, bCleaned: garbages[id]?.bCleaned ?? false };
    });
    mgrParkGarbage.record = { garbages };
  }
  static saveRecord(): void {
    mgrParkGarbage.save(mgrParkGarbage.record);
  }

  static get garbages(): Readonly<Record<number, Readonly<ParkGarbage>>> {
    return mgrParkGarbage.record.garbages;
  }
  static getGarbageInfo(id: number): Readonly<ParkGarbage> | undefined {
    return mgrParkGarbage.record.garbages[id];
  }
  static isAllCleaned(): boolean {
    // `every` is true for an empty record, so no litter counts as all cleaned.
    return Object.values(mgrParkGarbage.record.garbages).every(({ bCleaned }) => bCleaned);
  }
  static doClean(id: number): void {
    const garbage = mgrParkGarbage.record.garbages[id];
    if (garbage) {
      garbage.bCleaned = true;
      // The flag must be set first, or the last piece would still count as open here.
      if (mgrParkGarbage.isAllCleaned()) game.mgrTask.commitData('MSG_CLEAN_OVER_PARK', 1);
    }
    mgrParkGarbage.saveRecord();
  }

  /** Whether the cleaning task runs and the anniversary isn't over. */
  static isCleaningTime(): boolean {
    const { mgrAnniversary2023, mgrPlot } = game;
    return mgrPlot.isTaskExecuting(mgrAnniversary2023.config.parkGarbageReplyTaksId) && !mgrAnniversary2023.isStageOver();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrParkGarbage: typeof mgrParkGarbage;
  }
}
