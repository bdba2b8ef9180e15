import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { marksOf } from '@/world/items/marks';
import { GameManager } from '@/zvframework/GameManager';
import { type Game, game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

export type Treasure = ReturnType<Game['mgrSalvage']['getAllTreasureItems']>[number];

const GOLD = ItemConst.ITEM_ID_GOLD;
/** Marks that one thing lets itself be mended; more of it would be new. */
const REPAIRS = 3;
/** Seconds of the game for a close look. */
const LOOKS = 600;

/** Old things with a past: looked at, asked about, mended. What is known about one lies in its marks, and goes where it goes. */
export class mgrAntique extends GameManager {
  static override readonly RECORD_KEY = 'mgrAntique';

  /** As long as it is in the bag. */
  static getTreasure(uuid: number): Treasure | undefined {
    return game.mgrSalvage.getAllTreasureItems().find(({ param }) => param.uuid === uuid);
  }

  /** Has it looked at, and pays for it; its worth is known at once, also when nobody waits for the words. Answers why not. */
  static identify({ param }: Treasure): string | null {
    const { mgrBag, mgrSalvage, mgrShift, mgrTask } = game;
    const cost = cfg.get_treasure_identification_item_db(param.treasureItemId)?.identificationCost ?? 0;
    if (mgrBag.getItemAmount(GOLD) < cost) return '余额不足!';
    mgrBag.addItemAmount(GOLD, -cost, ITEM_REASON_DB_ID.treasureIdentified);
    mgrSalvage.identifyTreasureItem(param.treasureItemId, param.uuid);
    mgrShift.owe(LOOKS);
    mgrTask.commitData('MSG_FINISH_TREASURE_IDENTIFY', 1);
    return null;
  }

  /** Each morning. */
  static enterNextDay(): void {}

  // ——— mending

  /** Only things with marks can be mended. */
  static canShowRepair(uuid: number): boolean {
    const thing = mgrAntique.getTreasure(uuid);
    return thing !== undefined && marksOf(thing).length > 0;
  }
  static getCanRepairCount(uuid: number): [done: number, allowed: number] {
    const thing = mgrAntique.getTreasure(uuid);
    return [thing ? marksOf(thing).filter(({ bDone }) => bDone).length : 0, REPAIRS];
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrAntique: typeof mgrAntique;
  }
}
