import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { mapOf } from '@/zvframework/tools/shape';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { MassagePhaseConversationEventRow } from './rows';

export enum MASSAGE_SERVICE {
  MASSAGE = 1,
  CUPPTING = 2,
}

/** The massage parlour: visits to each masseur, and refunds. */
export class mgrMassage extends GameManager {
  static override readonly RECORD_KEY = 'mgrMassage';
  private static record: { therapistUseCount: Record<number, { useCount: number }> };

  static readonly verbs: VerbsOf<'massage.choose'> = {
    'massage.choose': { least: () => Math.min(...Object.values(cfg.get_massage_therapist_db_map()).map(({ price }) => price)), run: () => {} },
  };

  static override onLoad(): void {
    mgrMassage.loadRecord();
  }
  static loadRecord(): void {
    mgrMassage.record = mgrMassage.read({ therapistUseCount: mapOf({ useCount: 0 }) });
  }
  static saveRecord(): void {
    mgrMassage.save(mgrMassage.record);
  }

  /** What the player has paid for the treatment, the buff of its oil, and the favour that their answers have brought. */
  static readonly freshShift = { paid: 0, oilBuffId: 0, pleased: mapOf(0) };
  /** Refunds a treatment that was cut off by closing the game, and undoes its effects. */
  static settleShift({ paid, oilBuffId, pleased }: typeof mgrMassage.freshShift): void {
    game.mgrShift.close('mgrMassage');
    if (paid <= 0) return;
    game.mgrBuff.removeBuff(oilBuffId);
    for (const [npcTag, favour] of Object.entries(pleased)) game.mgrSocialize.addFavorite(npcTag, -favour);
    mgrMassage.giveBack(paid);
    game.mgrTip.showMsgTip(`上回没按完，${formatNumToStr(paid)}元退给你了`);
  }
  /** Gives money back. The day's account counts it neither as spent nor as earned. */
  static giveBack(amount: number): void {
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, amount, ITEM_REASON_DB_ID.massageRefund);
    game.mgrHouseBuy.bringBack(amount, ITEM_REASON_DB_ID.massageRefund, 0);
  }

  static addTheRapistUsedCount(therapistId: number): void {
    const { therapistUseCount } = mgrMassage.record;
    (therapistUseCount[therapistId] ??= { useCount: 0 }).useCount++;
    mgrMassage.saveRecord();
  }
  /** The number of the next visit to a masseur, from 1. */
  static getTheRapistUsedCount(therapistId: number): number {
    return (mgrMassage.record.therapistUseCount[therapistId]?.useCount ?? 0) + 1;
  }
  /** The topics for the masseur's favour: the last row that fits. */
  static getNpcConversationId(therapistId: number): MassagePhaseConversationEventRow | null {
    const { npcId } = cfg.get_massage_therapist_db(therapistId)!;
    const favour = game.mgrPlot.getFavorite(npcId);
    const fits = Object.values(cfg.get_massage_phase_conversation_event_db_map()).filter(
      (row) => row.npcId === npcId && favour >= row.favorability[0] && favour <= row.favorability[1],
    );
    return fits.at(-1) ?? null;
  }
}
declare module '@/game/options/rows' {
  interface Verbs {
    /** Checks an option that opens the parlour, and tells the lowest price there. */
    'massage.choose': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrMassage: typeof mgrMassage;
  }
}
