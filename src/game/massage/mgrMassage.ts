import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { mapOf } from '@/zvframework/tools/shape';
import type { MassagePhaseConversationEventRow } from './rows';

export enum MASSAGE_SERVICE {
  MASSAGE = 1,
  CUPPTING = 2,
}

/** Who has lain on whose bed, and how often. */
export class mgrMassage extends GameManager {
  static override readonly RECORD_KEY = 'mgrMassage';
  private static record: { therapistUseCount: Record<number, { useCount: number }> };

  static override onLoad(): void {
    mgrMassage.loadRecord();
  }
  static loadRecord(): void {
    mgrMassage.record = mgrMassage.read({ therapistUseCount: mapOf({ useCount: 0 }) });
  }
  static saveRecord(): void {
    mgrMassage.save(mgrMassage.record);
  }

  static addTheRapistUsedCount(therapistId: number): void {
    const { therapistUseCount } = mgrMassage.record;
    (therapistUseCount[therapistId] ??= { useCount: 0 }).useCount++;
    mgrMassage.saveRecord();
  }
  /** The number of the coming visit. */
  static getTheRapistUsedCount(therapistId: number): number {
    return (mgrMassage.record.therapistUseCount[therapistId]?.useCount ?? 0) + 1;
  }
  /** What fits how well they know each other; the last row that does. */
  static getNpcConversationId(therapistId: number): MassagePhaseConversationEventRow | null {
    const { npcId } = cfg.get_massage_therapist_db(therapistId)!;
    const favour = game.mgrPlot.getFavorite(npcId);
    const fits = Object.values(cfg.get_massage_phase_conversation_event_db_map()).filter(
      (row) => row.npcId === npcId && favour >= row.favorability[0] && favour <= row.favorability[1],
    );
    return fits.at(-1) ?? null;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrMassage: typeof mgrMassage;
  }
}
