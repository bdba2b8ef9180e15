import { cfg } from '@/cfg';
import { SHELF_KINDS } from '@/world/items/entries';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { listOf, mapOf } from '@/zvframework/tools/shape';

export enum ITEM_BAG_CATEGORY {
  NORMAL = 1,
}

interface NewItemRecord {
  bShow: boolean;
  /** `haveItem`: ids of items that the player has looked at, by category. `newItem`: ids of the others. No id is in both. */
  haveItem: Record<string, number[]>;
  newItem: Record<string, number[]>;
}

/** Knows which items the player hasn't looked at yet. */
export class mgrNewItem extends GameManager {
  static override readonly RECORD_KEY = 'mgrNewItem';
  static readonly ITEM_BAG_CATEGORY = ITEM_BAG_CATEGORY;
  private static record: NewItemRecord;

  static override onLoad(): void {
    mgrNewItem.record = mgrNewItem.read<NewItemRecord>({ bShow: false, haveItem: mapOf(listOf(0)), newItem: mapOf(listOf(0)) });
  }
  static override onStart(): void {
    if (!mgrNewItem.record.bShow) {
      // Items that the player had before the game began to mark new ones aren't marked.
      mgrNewItem.record.haveItem[ITEM_BAG_CATEGORY.NORMAL] = game.mgrBag.getAllItems(SHELF_KINDS).map(({ itemId }) => itemId);
      mgrNewItem.record.bShow = true;
      mgrNewItem.save(mgrNewItem.record);
    }
    slot.on(mgrNewItem, {
      MSG_ITEM_AMOUNT_CHANGED: ({ itemId, amount }) => {
        mgrNewItem.newItemChanged(itemId, amount, ITEM_BAG_CATEGORY.NORMAL);
        if (cfg.get_item_constantly_commit_db(itemId)) mgrNewItem.tellTasks(itemId);
      },
    });
  }

  private static known(category: ITEM_BAG_CATEGORY): number[] {
    return (mgrNewItem.record.haveItem[category] ??= []);
  }
  private static unseen(category: ITEM_BAG_CATEGORY): number[] {
    return (mgrNewItem.record.newItem[category] ??= []);
  }

  /** Called when items come into the bag. Code that adds items silently has to call it. */
  static newItemChanged(itemId: number, amount: number, category: ITEM_BAG_CATEGORY): void {
    if (amount <= 0 || mgrNewItem.known(category).includes(itemId) || mgrNewItem.unseen(category).includes(itemId)) return;
    mgrNewItem.unseen(category).push(itemId);
    mgrNewItem.save(mgrNewItem.record);
  }
  static clickNewItemInBag(itemId: number): void {
    const unseen = mgrNewItem.unseen(ITEM_BAG_CATEGORY.NORMAL);
    if (!unseen.includes(itemId)) return;
    unseen.splice(unseen.indexOf(itemId), 1);
    mgrNewItem.known(ITEM_BAG_CATEGORY.NORMAL).push(itemId);
    mgrNewItem.save(mgrNewItem.record);
  }
  /** Returns the newest unseen item that the player still has, 0 for none. */
  static getNewest(): number {
    return mgrNewItem.unseen(ITEM_BAG_CATEGORY.NORMAL).findLast((itemId) => game.mgrBag.getItemAmount(itemId) > 0) ?? 0;
  }
  static isNewItme(itemId: number): boolean {
    return mgrNewItem.unseen(ITEM_BAG_CATEGORY.NORMAL).includes(itemId);
  }

  /** Tells tasks how many of some items the player has. Also called regularly, for tasks that have begun since the last change. */
  static sendTaskMsg(): void {
    cfg.forDb_item_constantly_commit_db((id) => mgrNewItem.tellTasks(Number(id)));
  }
  private static tellTasks(itemId: number): void {
    game.mgrTask.commitData('MSG_HAVE_ITEM', game.mgrBag.getItemAmount(itemId), String(itemId));
    game.mgrTask.commitData('MSG_HAVE_ITEM_INCLUE_WAREHOUSE', game.mgrBag.getItemAmountIncludeWarehouse(itemId), String(itemId));
  }

  /** For testers: adds one of each item. */
  static _debugGetAllShowInBagItem(): void {
    const { mgrBag, mgrSalvage, mgrSecondHand } = game;
    cfg.forDb_item_template_db((id) => void mgrBag.addItemAmount(Number(id), 1, ''));
    mgrSecondHand.unlockSceondHandSystem();
    cfg.forDb_second_hand_npc_db((npcId, { itemIdPool }) => {
      for (const itemId of itemIdPool) mgrSecondHand.buySecondItem(Number(npcId), itemId, 200);
    });
    cfg.forDb_treasure_identification_item_db((id) => mgrSalvage.addItem(Number(id)));
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrNewItem: typeof mgrNewItem;
  }
}
