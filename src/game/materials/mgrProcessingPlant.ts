/*
 * Keeps the recipes that the player has learned, and turns materials from the bag into products. A
 * recipe is learned for pages or free after a video; both ways end in unlockMergeItem, which saves
 * the list of ids. Making a thing runs from mergeMaterials, which compares the pieces put in with
 * the learned recipes, to repeatedlyMerge, which tests the bag and then changes it. Both read a
 * recipe through piecesOf, so they agree on what it needs. onLoad has to run first, because it
 * fills the record that the other methods read.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import type { VideoSeen } from '@/zvframework/messages';
import { slot } from '@/zvframework/slot';
import { listOf } from '@/zvframework/tools/shape';

/** The item for learning recipes. */
export const PAGE = 120_006_001;
/**
 * piecesOf cuts a longer recipe after this many pieces, for matching as well as for paying.
 */
const MOST_MATERIALS = 4;

/** The machine of the processing plant, with its recipes. */
export class mgrProcessingPlant extends GameManager {
  static override readonly RECORD_KEY = 'mgrProcessingPlant';
  private static record: { unlockedIds: number[] };

  static override onLoad(): void {
    mgrProcessingPlant.record = mgrProcessingPlant.read({ unlockedIds: listOf(0) });
    // The video's reward counts even when the dialog has been closed.
    slot.on(mgrProcessingPlant, {
      [MESSAGE.MSG_AD_EVENT_SUCCESSD]: ({ adEventId, userData }: VideoSeen<{ itemId?: unknown }>) => {
        if (adEventId === AD_EVENT_DB_ID.kvideo_free_unlock_merger_Item) mgrProcessingPlant.unlockMergeItem(Number(userData?.itemId), true);
      },
    });
  }

  // ——— recipes

  static isMergeItemUnlock(itemId: number): boolean {
    return mgrProcessingPlant.record.unlockedIds.includes(itemId);
  }
  static isCanUnlockMergeItem(itemId: number): boolean {
    const row = cfg.get_processing_plant_merge_db(itemId);
    return !!row && !mgrProcessingPlant.isMergeItemUnlock(itemId) && game.mgrBag.getItemAmount(PAGE) >= row.needFragmenteNum;
  }
  static unlockMergeItem(itemId: number, bFree: boolean): boolean {
    const row = cfg.get_processing_plant_merge_db(itemId);
    if (!row || mgrProcessingPlant.isMergeItemUnlock(itemId)) return false;
    // An unknown or already learned recipe has returned above, so a refusal here can only mean too
    // few pages.
    if (!bFree && !mgrProcessingPlant.isCanUnlockMergeItem(itemId)) return game.mgrTip.refuse('配方残页不够，车间里再找找!');
    if (!bFree) game.mgrBag.addItemAmount(PAGE, -row.needFragmenteNum, '');
    mgrProcessingPlant.record.unlockedIds.push(itemId);
    mgrProcessingPlant.save(mgrProcessingPlant.record);
    return true;
  }

  // ——— the machine

  /** The materials of a recipe, one entry for each piece. */
  static piecesOf(itemId: number): number[] {
    const recipe = cfg.get_processing_plant_merge_db(itemId)?.recipe ?? [];
    // A recipe of [[7, 2], [9, 1]] becomes [7, 7, 9].
    return recipe.flatMap(([material, amount]) => Array<number>(amount).fill(material)).slice(0, MOST_MATERIALS);
  }
  private static holds(pieces: readonly number[], times = 1): boolean {
    // Counts repeated pieces together: [7, 7, 9] made 3 times needs 6 of item 7 and 3 of item 9.
    // An empty list passes, so repeatedlyMerge tests the length itself.
    return pieces.every((material) => game.mgrBag.getItemAmount(material) >= times * pieces.filter((one) => one === material).length);
  }
  static isCanPutIn(itemId: number): boolean {
    const bCan = mgrProcessingPlant.isMergeItemUnlock(itemId) && mgrProcessingPlant.holds(mgrProcessingPlant.piecesOf(itemId));
    if (!bCan) game.mgrTip.showMsgTip('材料还差一点!');
    return bCan;
  }
  /** Makes the thing for these materials, in any order. */
  static mergeMaterials(slots: readonly number[]): boolean {
    const put = slots.filter((id) => id > 0);
    // Sorts a copy by number, so that 9, 7, 7 and 7, 9, 7 both give "7,7,9" and the caller's array
    // keeps its order.
    const key = (pieces: readonly number[]): string => [...pieces].sort((a, b) => a - b).join();
    const known = mgrProcessingPlant.record.unlockedIds.find((itemId) => key(mgrProcessingPlant.piecesOf(itemId)) === key(put));
    if (put.length < 2) game.mgrTip.showMsgTip('至少需要放入两种材料');
    else if (!known) game.mgrTip.showMsgTip('这样配不出东西哦!');
    else return mgrProcessingPlant.repeatedlyMerge(known, 1);
    return false;
  }
  /** Makes several pieces, all or none. */
  static repeatedlyMerge(itemId: number, count: number): boolean {
    const pieces = mgrProcessingPlant.piecesOf(itemId);
    if (pieces.length === 0 || !mgrProcessingPlant.isMergeItemUnlock(itemId) || !mgrProcessingPlant.holds(pieces, count))
      return game.mgrTip.refuse(count > 1 ? `材料不够做${count}个!` : '材料还差一点!');
    // A material that is needed twice stands in the list twice, so taking count for each entry
    // adds up: [7, 7, 9] with count 3 takes 7 in two steps of 3. holds has tested the sum before,
    // so nothing is taken for a batch that can't be finished.
    for (const material of pieces) game.mgrBag.addItemAmount(material, -count, '');
    game.mgrBag.addItemAmount(itemId, count, '');
    game.mgrTip.addGotItemTip(itemId, count);
    return true;
  }

  /** Gives the player a page of a recipe after a good shift, unless they have 30. */
  static findPage(earned: number): void {
    const { mgrBag, mgrTip } = game;
    if (earned < 60 || mgrBag.getItemAmount(PAGE) >= 30) return;
    mgrBag.addItemAmount(PAGE, 1, '');
    mgrTip.showMsgTip('机器底下露出一张配方残页!');
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrProcessingPlant: typeof mgrProcessingPlant;
  }
}
