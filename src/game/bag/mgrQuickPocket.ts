import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { ItemStack } from '@/world/items/ItemStack';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { slot } from '@/zvframework/slot';
import { listOf } from '@/zvframework/tools/shape';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { ItemOption, ItemUse } from './ItemUse';

/** Places in the pocket: at first, and at most. */
const GRIDS = { first: 5, most: 10 } as const;

interface PocketRecord {
  quickItems: ItemStack[];
  gridNum: number;
}

/** Whether the player works on a screen of its own, from which a shop can open the bag. Uses that lead to the street are refused there. */
const isAtWork = (): boolean => DialogBase.opened.some(({ keptBy }) => keptBy !== undefined);

/** The pocket with items that can be used while walking, and everything that can be done with an item. */
export class mgrQuickPocket extends GameManager {
  static override readonly RECORD_KEY = 'mgrQuickPocket';
  /** The uses of all features, filled when the game starts. */
  static itemUses: readonly ItemUse[] = [];
  private static record: PocketRecord;

  static override onLoad(): void {
    mgrQuickPocket.record = mgrQuickPocket.read<PocketRecord>({ quickItems: listOf({ itemId: 0, amount: 0 }), gridNum: GRIDS.first });
    slot.on(mgrQuickPocket, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        if (adEventId === AD_EVENT_DB_ID.kvideo_add_budget) mgrQuickPocket.addGrid();
      },
    });
  }

  private static changed(): void {
    mgrQuickPocket.save(mgrQuickPocket.record);
    MsgHandler.sendMsg('MSG_QUICK_POCKET_CHANGE');
  }
  private static addGrid(): void {
    if (mgrQuickPocket.isMaxGridNum()) return;
    mgrQuickPocket.record.gridNum++;
    mgrQuickPocket.changed();
  }

  /** Whether both are the same item. Items with properties of their own have different `uuid`s. */
  static isSame(a: ItemStack, b: ItemStack): boolean {
    return a.itemId === b.itemId && (!a.param?.uuid || !b.param?.uuid || a.param.uuid === b.param.uuid);
  }

  static putInQuickPocket(entry: ItemStack): boolean {
    if (mgrQuickPocket.isInQuickPocket(entry)) return false;
    if (mgrQuickPocket.record.quickItems.length >= mgrQuickPocket.record.gridNum) return game.mgrTip.refuse('便携口袋已经装满咯！');
    mgrQuickPocket.record.quickItems.push(structuredClone(entry));
    mgrQuickPocket.changed();
    return true;
  }
  static removeItemIdFromQuickPocket(entry: ItemStack): boolean {
    const at = mgrQuickPocket.record.quickItems.findLastIndex((one) => mgrQuickPocket.isSame(one, entry));
    if (at < 0) return false;
    mgrQuickPocket.record.quickItems.splice(at, 1);
    mgrQuickPocket.changed();
    return true;
  }
  static isInQuickPocket(entry: ItemStack): boolean {
    return mgrQuickPocket.record.quickItems.some((one) => mgrQuickPocket.isSame(one, entry));
  }
  /** Returns the items in the pocket. Their amounts are those of the moment when they were put in: ask the bag for the current ones. */
  static getAllQuickItems(): ItemStack[] {
    return structuredClone(mgrQuickPocket.record.quickItems);
  }
  static getHaveGridNum(): number {
    return mgrQuickPocket.record.gridNum;
  }
  static getLimitMaxGridNum(): number {
    return GRIDS.most;
  }
  static isMaxGridNum(): boolean {
    return mgrQuickPocket.record.gridNum >= GRIDS.most;
  }

  /** Returns what can be done with an item. The last option is its main use. */
  static getOptionsNormal(entry: ItemStack, fAfterUse?: () => void): ItemOption[] {
    const item = cfg.get_item_template_db(entry.itemId);
    if (!item) return [];
    return mgrQuickPocket.itemUses
      .filter((use) => use.isFor(item))
      .map((use) => ({
        name: use.name(item),
        bCloseDialog: use.bCloseDialog ?? false,
        callback: () => {
          if (use.bCloseDialog && isAtWork()) return game.mgrTip.showMsgTip('先把手上的活干完!');
          use.use(entry);
          fAfterUse?.();
        },
      }));
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrQuickPocket: typeof mgrQuickPocket;
  }
}
