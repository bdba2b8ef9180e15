import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { platform } from '@/engine/platform/platform';
import { MapData } from '@/world/MapData';
import { E_PLAYER_STATE, E_TASK_STATE } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { nearest, wanderers } from '@/zvframework/leadTo';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { slot } from '@/zvframework/slot';
import { clamp } from '@/zvframework/tools/data';
import { RoundTableProbability, random, randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { mapOf } from '@/zvframework/tools/shape';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { TreeBaseConfigRow, TreeMakeItemRow } from './rows';

const MUSHROOMS = [5019, 5020, 5021];
/** The garland is made by hand, so no dialog offers it. */
const NEVER_OFFERED = 5010;
/** Name of the trees on the map. */
const TREE = 'InteractiveTree';

interface TreeInfo {
  /** How many more times the tree drops something today. */
  restDropCount: number;
  bMushroom: boolean;
  /** Chance from 0 to 1 that the next shake drops something. */
  curDropRatio: number;
}

/** What the trees of the town still hold today, and what falls when the player shakes one. */
export class mgrTrees extends GameManager {
  static override readonly RECORD_KEY = 'mgrTrees';
  /** Cats that have fallen out of a tree and aren't home yet. */
  private static inMapCatIds = new Set<number>();
  /** `dailyTreeInfos` holds only trees that have changed since this morning or have a mushroom. */
  private static record = { dailyTreeInfos: {} as Record<number, TreeInfo>, dailyDropInfo: {} as Record<number, number> };

  static override onLoad(): void {
    mgrTrees.loadRecord();
    mgrTrees.inMapCatIds = new Set();
    wanderers.tree = { where: () => mgrTrees.wayToNextTree(), gone: '今天的树都摇过了，明天再来', here: '就是这棵，摇一摇' };
    slot.on(mgrTrees, { [MESSAGE.MSG_ITEM_AMOUNT_CHANGED]: mgrTrees.checkIsMakeNewItem });
    if (Object.keys(mgrTrees.record.dailyTreeInfos).length === 0) mgrTrees.generateDailyTreeInfos();
  }
  static loadRecord(): void {
    mgrTrees.record = mgrTrees.read({
      dailyTreeInfos: mapOf<TreeInfo>({ restDropCount: 0, bMushroom: false, curDropRatio: 0 }),
      dailyDropInfo: mapOf(0),
    });
  }
  static saveRecord(): void {
    mgrTrees.save(mgrTrees.record);
  }
  private static get baseConfig(): TreeBaseConfigRow | undefined {
    return cfg.get_tree_base_config_db_db(1);
  }

  /** Called each morning. */
  static generateDailyTreeInfos(): void {
    const config = mgrTrees.baseConfig;
    if (!config) return;
    mgrTrees.record = { dailyTreeInfos: {}, dailyDropInfo: {} };
    for (const id of randomGotArrayDatas(mgrTrees.ids, random(...config.mushroomNum))) mgrTrees.infoOf(id).bMushroom = true;
    mgrTrees.saveRecord();
  }
  private static get ids(): number[] {
    return Object.keys(cfg.get_tree_db_map()).map(Number);
  }
  /** Returns the data of a tree for a change. From now on they are saved. */
  private static infoOf(treeId: number): TreeInfo {
    const { dailyDropCount = 0, baseRatio = 0 } = mgrTrees.baseConfig ?? {};
    return (mgrTrees.record.dailyTreeInfos[treeId] ??= { restDropCount: dailyDropCount, bMushroom: false, curDropRatio: baseRatio });
  }

  static isTreeCouldShake(treeId: number): boolean {
    return (mgrTrees.record.dailyTreeInfos[treeId]?.restDropCount ?? 1) > 0;
  }

  /** Whether the tree has already counted for a task that asks for different trees. */
  static hasHadItsTurn(treeId: number): boolean {
    return game.mgrTask.hasHadItsTurn('MSG_SHAKE_TREE', String(treeId));
  }
  /** Returns the way to the nearest tree that has something left. For a task that asks for different trees, to one that still counts. */
  private static wayToNextTree(): Point | undefined {
    const left = mgrTrees.ids.filter(mgrTrees.isTreeCouldShake);
    const others = left.filter((id) => !mgrTrees.hasHadItsTurn(id));
    const tree = nearest((others.length > 0 ? others : left).map((id) => game.mgrGame.getNpcPos(TREE, id)));
    return tree && MapData.before(tree);
  }

  /** Shakes a tree. Returns the item that falls, 0 for none, or undefined if the tree has nothing left today. */
  static tryShake(treeId: number): number | undefined {
    const config = mgrTrees.baseConfig;
    if (!config || !mgrTrees.isTreeCouldShake(treeId)) return undefined;
    const info = mgrTrees.infoOf(treeId);
    game.mgrPlayerState.addStateByType(E_PLAYER_STATE.full, config.fullNum);
    let itemId = 0;
    if (platform.random() < info.curDropRatio) itemId = mgrTrees.dropItem(treeId);
    else info.curDropRatio = clamp(info.curDropRatio + config.addRatio, 0, 1);
    game.mgrTask.commitData('MSG_SHAKE_TREE', 1, '', String(treeId));
    mgrTrees.saveRecord();
    return itemId;
  }

  /**
   * Returns the item that falls, or 0 if all items of this tree have fallen often enough today. An item for a task comes first and uses up no try.
   */
  static dropItem(treeId: number): number {
    const wanted = mgrTrees.wantedByTask(treeId);
    if (wanted) return mgrTrees.count(wanted);
    const info = mgrTrees.infoOf(treeId);
    info.restDropCount--;
    info.curDropRatio = mgrTrees.baseConfig?.baseRatio ?? 0;
    const things = (cfg.get_tree_db(treeId)?.dropItems ?? []).map(([itemId, weight]) => ({ itemId, weight }));
    const itemId =
      RoundTableProbability(
        things.filter((thing) => mgrTrees.isItemCanDrop(thing.itemId)),
        'weight',
      )?.itemId ?? 0;
    return itemId && mgrTrees.count(itemId);
  }
  /** Returns the item for a task, even if nothing else is left in the tree today; undefined for none. */
  static dropWanted(treeId: number): number | undefined {
    return mgrTrees.wantedByTask(treeId) ? mgrTrees.dropItem(treeId) : undefined;
  }
  private static count(itemId: number): number {
    mgrTrees.record.dailyDropInfo[itemId] = (mgrTrees.record.dailyDropInfo[itemId] ?? 0) + 1;
    return itemId;
  }
  /** Returns the item for a task that still hangs in this tree; 0 for none. */
  static wantedByTask(treeId: number): number {
    const row = cfg.get_tree_drop_task_db(treeId);
    if (!row || game.mgrPlot.getTaskState(row.taskId) !== E_TASK_STATE.Executing || !mgrTrees.isItemCanDrop(row.itemId)) return 0;
    return game.mgrBag.getItemAmount(row.itemId) + game.mgrGarbage.getItemAmountInMap(row.itemId) < 1 ? row.itemId : 0;
  }
  static isItemCanDrop(itemId: number): boolean {
    const row = cfg.get_tree_drop_db(itemId);
    if (!row) return true;
    if (row.dailyLimitCount && (mgrTrees.record.dailyDropInfo[itemId] ?? 0) >= row.dailyLimitCount) return false;
    if (row.catId && mgrTrees.inMapCatIds.has(row.catId)) return false;
    const counted = row.item[0] ?? itemId;
    return !row.maxAmount || game.mgrBag.getItemAmount(counted) + game.mgrGarbage.getItemAmountInMap(counted) < row.maxAmount;
  }

  // ——— cats on the map

  static addMapCatIds(catId: number): void {
    mgrTrees.inMapCatIds.add(catId);
  }
  static deleteMapCatIds(catId: number): void {
    mgrTrees.inMapCatIds.delete(catId);
  }

  // ——— items made from collected parts, and mushrooms

  /** Offers to make everything whose parts are complete. Does nothing while a question is open: the next item that comes into the bag asks again. */
  private static readonly checkIsMakeNewItem = ({ itemId }: { itemId: number }): void => {
    const recipes = Object.values(cfg.get_tree_make_item_db_map()).filter(({ id }) => id !== NEVER_OFFERED);
    if (!recipes.some(({ partItems }) => partItems.some(([part]) => part === itemId)) || 'vPromptDialog' in DialogBase.CUR_VIEWS) return;
    for (const recipe of recipes) {
      const { id, partItems, beMakeUnit, unit } = recipe;
      if (!game.mgrBag.hasAll(partItems)) continue;
      const name = (item: number) => cfg.get_item_template_db(item)?.name ?? '';
      const parts = partItems.map(([part, amount]) => `${amount}${beMakeUnit}${name(part)},`).join('');
      game.mgrTip.alertPrompt('提示', `您的背包中有${parts}已自动合成1${unit}${name(id)}`, '确定', () => mgrTrees.make(recipe));
    }
  };
  /** Makes an item. If two open offers need the same parts, the second one does nothing. */
  private static make(recipe: TreeMakeItemRow): void {
    if (!game.mgrBag.payAll(recipe.partItems, ITEM_REASON_DB_ID.putTogetherParts)) return;
    game.mgrBag.addItemAmount(recipe.id, 1, ITEM_REASON_DB_ID.putTogether);
    game.mgrTip.addGotItemTip(recipe.id, 1);
  }

  /** Lays the mushroom of the day beside a tree that has one. */
  static tryGenerateMushroom(treeId: number, { x, y }: Point): void {
    const info = mgrTrees.record.dailyTreeInfos[treeId];
    if (!info?.bMushroom) return;
    info.bMushroom = false;
    const itemId = randomOne(MUSHROOMS)!;
    const days = cfg.get_tree_item_db(itemId)?.qualityGuaranteeHour ?? -1;
    game.mgrGarbage.addGarbage(x, y, itemId, 1, days, game.mgrGameTimer.getCurDayIndex() + 1);
    mgrTrees.saveRecord();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrTrees: typeof mgrTrees;
  }
}
