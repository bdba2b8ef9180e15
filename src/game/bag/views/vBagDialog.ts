import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Touch } from '@/engine/touch';
import { bite, pop } from '@/kit/bite';
import { purseText } from '@/kit/purse';
import { entriesOfType, groupOf, neaten, typeIds } from '@/world/items/entries';
import { ItemLook } from '@/world/items/ItemLook';
import type { ItemStack } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { formatHeld } from '@/zvframework/tools/texts';
import { catchLateTap } from '@/zvframework/view/lateTap';
import { dialog } from '@/zvframework/view/view';
import { tellFood, verbOf } from '../eat';
import type { ItemOption, ItemPick } from '../ItemUse';
import { itemText } from '../itemText';
import { subTypeName, type vBagAllltemAttriItem } from './vBagAllltemAttriItem';
import type prefab from './vBagDialog.prefab';
import type { vBagItem } from './vBagItem';
import type { PocketCell, vBagQuickItem } from './vBagQuickItem';
import type { vBagTipListItem } from './vBagTipListItem';

/** Cells that are always shown, so that an empty bag looks like a bag. */
const LEAST_CELLS = 36;
const ALL = 0;
const LABEL = '#7a6070';
const VIDEO = AD_EVENT_DB_ID.kvideo_add_budget;

interface Context {
  /** The shelf or the item at which the bag opens. Without them it opens at the item that the player needs most, or else at the newest unseen one. */
  typeId?: number;
  itemId?: number;
  /** `loverNpcId`: the player chooses a present for this woman. `bGiveTony`: a book of hairstyles for the barber. */
  loverNpcId?: number;
  bGiveTony?: boolean;
  /** The player chooses a present to go with a red packet; `fOnClick` gets its id. */
  bYear2024Give?: boolean;
  fOnClick?(itemId: number): void;
  /** The player chooses another hoe, for treasures or for ore. */
  bChangeDigTool?: boolean;
  bChangeDigOreTool?: boolean;
  /** The player chooses food for this animal: only what it eats can be selected. `bFeedStrayCat`: the animal is a stray. */
  feedPetId?: number;
  bFeedStrayCat?: boolean;
}

/** Whether two stacks are the same item, whatever their amounts. */
const isSame = (one: ItemStack | null, other: ItemStack | null): boolean => one?.itemId === other?.itemId && one?.param?.uuid === other?.param?.uuid;

/** The shelf with toys, flowers and presents. */
const PRESENTS_SHELF = 2;

/** Returns what an item is to be chosen for, undefined if the player only looks into the bag. */
function pickOf({ loverNpcId, feedPetId: petId, ...context }: Context): ItemPick | undefined {
  const { mgrHaircut, mgrLove } = game;
  if (loverNpcId) {
    const test = (itemId: number) => mgrLove.isGiftCanSend(loverNpcId, itemId);
    return { label: '赠送给她', test, run: (itemId) => mgrLove.present(loverNpcId, itemId), lacks: mgrLove.tellGift(loverNpcId) };
  }
  if (context.bGiveTony) return { label: '递交', test: mgrHaircut.isCanSend, run: mgrHaircut.handOverBook };
  if (context.bYear2024Give)
    return {
      label: '赠送',
      test: (itemId) => cfg.get_item_template_db(itemId)?.itemType === PRESENTS_SHELF,
      run: (itemId) => context.fOnClick?.(itemId),
    };
  if (petId) {
    const eats = game.mgrNewPet.getPetFoodIds(petId);
    return {
      label: '喂食',
      test: (itemId) => eats.includes(itemId),
      run: (itemId) =>
        context.bFeedStrayCat ? MsgHandler.sendMsg('MSG_FEED_STRAY_CAT', itemId) : MsgHandler.sendMsg('MSG_FEED_PET', { petId, itemId }),
    };
  }
  if (!context.bChangeDigTool && !context.bChangeDigOreTool) return undefined;
  const { mgrDigTreasure, mgrMuseum, mgrPeachGarden } = game;
  const digging = context.bChangeDigTool ? mgrDigTreasure : mgrMuseum.bInCollapseArea ? mgrMuseum : mgrPeachGarden;
  return { label: '更换', test: (itemId) => digging.getAllHoe().includes(itemId), run: (itemId) => digging.changeDigToolId(itemId) };
}

/** The bag. Players look at their items, eat or use them, and put them into the pocket. */
export class vBagDialog extends dialog<typeof prefab, Context>() {
  private pick?: ItemPick;
  private curTypeId = 0;
  private curSubtypeId = ALL;
  private entries: ItemStack[] = [];
  /** The item in each cell. */
  private cells: (ItemStack | null)[] = [];
  private selected: ItemStack | null = null;
  private bPocket = false;
  /** Items that were shown. They are no longer new when the bag is opened again. */
  private readonly shown = new Set<number>();
  private bStale = false;
  private options: ItemOption[] = [];
  private look!: ItemLook;
  private items!: ReuseList<ItemStack | null, vBagItem>;
  private pocket!: ReuseList<PocketCell, vBagQuickItem>;
  private types!: ReuseList<number, vBagTipListItem>;
  private subTypes!: ReuseList<number, vBagAllltemAttriItem>;

  override onResourceLoaded(): void {
    const pick = pickOf(this.context);
    this.pick = pick;
    this.items = this.nodeItems.setCells('vBagItem', (cell: vBagItem, entry: ItemStack | null) => {
      cell.fOnClick = (clicked) => this.onClickItem(clicked);
      cell.fillData(entry, this.selected, !entry || !pick || pick.test(entry.itemId));
      if (entry) this.shown.add(entry.itemId);
    });
    this.pocket = this.nodeQuickItems.setCells('vBagQuickItem', (cell: vBagQuickItem, place: PocketCell) => {
      cell.fOnClick = (clicked) => this.onClickQuickItem(clicked);
      cell.fillData(place, this.selected);
    });
    this.types = this.nodeBagTagList.setCells('vBagTipListItem', (cell: vBagTipListItem, typeId: number) => {
      cell.fOnClick = (clicked) => this.selectItemType(clicked);
      cell.fillData(typeId, this.bPocket || typeId !== this.curTypeId);
    });
    this.subTypes = this.nodeAllList.setCells('vBagAllltemAttriItem', (cell: vBagAllltemAttriItem, subType: number) => {
      cell.fOnClick = (clicked) => this.selectItemSubType(clicked);
      cell.fillData(subType, subType !== this.curSubtypeId);
    });
    this.look = new ItemLook(this.spriteItemIcon);
    this.buttonMenu2.node.active = !pick;
    this.labelNothing.string = pick ? `翻了一遍，没有合适的。\n${pick.lacks ?? ''}`.trim() : '这儿还空着，走路倒是轻快。';
    this.nodeStates.addChild(game.mgrDirector.createView('vBodyStates'));
    const refresh = () => {
      this.bStale = true;
    };
    MsgHandler.registerListeners(this, { MSG_ITEM_AMOUNT_CHANGED: refresh, MSG_QUICK_POCKET_CHANGE: refresh });
    // The purse is always visible, above the shelves and in the street, so money is never marked as new.
    game.mgrNewItem.clickNewItemInBag(ItemConst.ITEM_ID_GOLD);
    const ids = typeIds();
    this.types.setDatas(ids);
    const itemId = this.context.itemId ?? (pick ? 0 : game.mgrItems.findRemedy() || game.mgrNewItem.getNewest());
    const typeId = this.context.typeId ?? this.shelfOfWanted() ?? cfg.get_item_template_db(itemId)?.itemType;
    this.selectItemType(typeId && ids.includes(typeId) ? typeId : ids[0]!);
    this.types.jumpToData(this.curTypeId);
    const wanted = this.entries.find((entry) => entry.itemId === itemId);
    if (wanted) this.showItemDesc(wanted);
    // The second half of a double tap on the button that has opened the bag must not change the shelf.
    if (this.context.itemId || pick) catchLateTap();
    this.items.refreshActiveCells();
  }

  /** Refreshes the bag at most once a frame, because a meal changes several things at once. */
  override update(): void {
    if (!this.bStale || this.bClosing) return;
    this.bStale = false;
    this.gather();
  }

  override closeDialog(flag = false): void {
    for (const itemId of this.shown) game.mgrNewItem.clickNewItemInBag(itemId);
    super.closeDialog(flag);
  }

  // ——— shelves and groups

  selectItemType(typeId: number): void {
    this.curTypeId = typeId;
    this.showPage(false);
    this.selectItemSubType(ALL);
  }

  selectItemSubType(subType: number): void {
    this.curSubtypeId = subType;
    this.nodeAllItemAttri.active = false;
    this.labelSubTypeName.string = subTypeName(subType);
    this.selected = null;
    this.cells = [];
    this.gather();
    this.items.jumpToHead();
  }

  private gather(): void {
    this.labelMoney.string = purseText();
    const groups = new Set(this.getItemByType().map(groupOf));
    this.subTypes.setDatas([ALL, ...[...groups].sort((a, b) => a - b)]);
    this.entries = this.neaten(this.getItemBySubType());
    this.cells = this.keepPlaces();
    const here = this.bPocket ? this.pocketEntries() : this.entries;
    const chosen = here.find((entry) => isSame(entry, this.selected));
    // A used-up item stays selected, without buttons, until the player selects another one: tapping on must not eat the next.
    if (chosen || this.selected) this.showItemDesc(chosen ?? this.selected, !chosen);
    else this.showItemDesc(this.bPocket ? null : this.firstWanted());
    this.items.setDatas([...this.cells, ...Array<null>(Math.max(0, LEAST_CELLS - this.cells.length)).fill(null)]);
    this.fillQuickItemData();
  }
  getItemByType(): ItemStack[] {
    return entriesOfType(game.mgrBag, this.curTypeId);
  }
  getItemBySubType(): ItemStack[] {
    return this.getItemByType().filter((entry) => this.curSubtypeId === ALL || groupOf(entry) === this.curSubtypeId);
  }
  neaten(entries: readonly ItemStack[]): ItemStack[] {
    return neaten(entries, game.mgrNewItem.isNewItme);
  }
  /** Keeps each item in its cell, also when an item before it is used up. New items come last. */
  private keepPlaces(): (ItemStack | null)[] {
    const come = [...this.entries];
    const kept = this.cells.map((cell) => {
      const at = cell ? come.findIndex((entry) => isSame(entry, cell)) : -1;
      return at < 0 ? null : come.splice(at, 1)[0]!;
    });
    return [...kept.slice(0, kept.findLastIndex(Boolean) + 1), ...come];
  }
  /** Returns the shelf on which something suitable lies, so that the player needn't search for it. */
  private shelfOfWanted(): number | undefined {
    const wanted = this.pick && game.mgrBag.getAllItems().find(({ itemId }) => this.pick!.test(itemId));
    return wanted && cfg.get_item_template_db(wanted.itemId)?.itemType;
  }
  private firstWanted(): ItemStack | null {
    const { pick } = this;
    return this.entries.find(({ itemId }) => !pick || pick.test(itemId)) ?? null;
  }

  // ——— details and options of an item

  private onClickItem(entry: ItemStack): void {
    game.mgrNewItem.clickNewItemInBag(entry.itemId);
    this.showItemDesc(entry);
    this.items.refreshActiveCells();
  }

  showItemDesc(entry: ItemStack | null, bUsedUp = false): void {
    this.selected = entry;
    const item = entry ? cfg.get_item_template_db(entry.itemId) : undefined;
    this.nodeNewDesc.active = item !== undefined;
    this.nodeNothing.active = item === undefined;
    const inPocket = entry !== null && game.mgrQuickPocket.isInQuickPocket(entry);
    // Money needs no place in the pocket.
    const mayBePocketed = item !== undefined && !bUsedUp && item.id !== ItemConst.ITEM_ID_GOLD;
    this.buttonEnterQuickPocket.node.active = mayBePocketed && !this.pick && !inPocket;
    this.buttonOutQuickPocket.node.active = item !== undefined && !bUsedUp && !this.pick && inPocket;
    this.showOptions(entry && !bUsedUp ? this.getOptions0(entry) : []);
    const food = item ? cfg.get_food_db(item.id) : undefined;
    this.nodeStates.active = food !== undefined;
    this.look.show(entry);
    if (!item || !entry) return;
    const { name, desc } = itemText(item, entry.param);
    const held = item.flag === ItemConst.ITEM_FLAG_JADEITE ? entry.amount : game.mgrBag.getItemAmount(item.id);
    this.labelName.string = name;
    this.labelAmount.string = bUsedUp ? `${food ? verbOf(item).charAt(0) : '用'}完了` : `已拥有：${formatHeld(held)}`;
    this.nodeBad.active = game.mgrCataclysm2.isVehicleBad(item.id);
    this.richTextDesc.string = `<color=${LABEL}>物品说明:  </c>${desc}`;
    this.richTextAccess.string = item.access ? `<color=${LABEL}>获取途径:  </c>${item.access}` : '';
    this.nodeEffect.active = food !== undefined;
    if (food) this.labelEffect.string = tellFood(food);
    this.labelShare.node.active = !this.pick && game.mgrBrother.eatsAlong(item.id);
    if (this.labelShare.node.active) this.labelShare.string = game.mgrBrother.tellShare(item.id);
  }

  private getOptions0(entry: ItemStack): ItemOption[] {
    const { pick } = this;
    if (!pick) return game.mgrQuickPocket.getOptionsNormal(entry);
    return pick.test(entry.itemId) ? [{ name: pick.label, callback: () => pick.run(entry.itemId), bCloseDialog: true }] : [];
  }

  /** Shows the buttons. The last option is the item's main use and gets the large button. */
  private showOptions(options: readonly ItemOption[]): void {
    this.options = options.toReversed().slice(0, 3);
    this.nodeOptions.active = options.length > 1;
    for (const n of [1, 2, 3] as const) {
      const option = this.options[n - 1];
      this[`buttonOption${n}`].node.active = option !== undefined;
      this[`labelOption${n}`].string = option?.name ?? '';
    }
  }

  private run(touch: Touch, n: number): void {
    const option = this.options[n];
    if (!touch.isClick() || this.bClosing || !option) return;
    const bEaten = this.selected !== null && cfg.get_food_db(this.selected.itemId) !== undefined;
    option.callback();
    (bEaten ? bite : pop)(this.spriteItemIcon.node);
    // The buttons change: clothes that were put on can now be taken off.
    this.bStale = true;
    if (option.bCloseDialog) this.closeDialog();
  }
  onTouchButtonOption1(touch: Touch): void {
    this.run(touch, 0);
  }
  onTouchButtonOption2(touch: Touch): void {
    this.run(touch, 1);
  }
  onTouchButtonOption3(touch: Touch): void {
    this.run(touch, 2);
  }

  // ——— the quick pocket

  private pocketEntries(): ItemStack[] {
    return game.mgrQuickPocket.getAllQuickItems();
  }
  private fillQuickItemData(): void {
    const { mgrQuickPocket: pocket, mgrAd } = game;
    const cells: PocketCell[] = this.pocketEntries().map((item) => ({ item, bAd: false, bLock: false }));
    while (cells.length < pocket.getHaveGridNum()) cells.push({ item: null, bAd: false, bLock: false });
    if (!pocket.isMaxGridNum() && mgrAd.preCheckCanTriggerAdEvent(VIDEO)) {
      cells.push({ item: null, bAd: true, bLock: false });
      game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
    }
    while (cells.length < pocket.getLimitMaxGridNum()) cells.push({ item: null, bAd: false, bLock: true });
    this.pocket.setDatas(cells);
  }

  onClickQuickItem({ item, bAd }: PocketCell): void {
    if (bAd) game.mgrAd.triggerAdEvent(VIDEO);
    else this.showItemDesc(item);
    this.pocket.refreshActiveCells();
  }

  onTouchButtonEnterQuickPocket(): void {
    if (this.selected) game.mgrQuickPocket.putInQuickPocket(this.selected);
  }
  onTouchButtonOutQuickPocket(): void {
    if (this.selected) game.mgrQuickPocket.removeItemIdFromQuickPocket(this.selected);
  }

  // ——— pages

  private showPage(bPocket: boolean): void {
    this.bPocket = bPocket;
    this.nodePage1.active = !bPocket;
    this.nodePage2.active = bPocket;
    this.nodeActive1.active = !bPocket;
    this.nodeActive2.active = bPocket;
    this.nodeIdle1.active = bPocket;
    this.nodeIdle2.active = !bPocket;
    this.buttonAll.node.active = !bPocket;
    this.nodeAllItemAttri.active = false;
    this.types.refreshActiveCells();
  }
  onTouchButtonMenu1(): void {
    this.turnTo(false);
  }
  onTouchButtonMenu2(): void {
    this.turnTo(true);
  }
  private turnTo(bPocket: boolean): void {
    if (this.bPocket === bPocket) return;
    this.showPage(bPocket);
    this.selected = bPocket ? (this.pocketEntries()[0] ?? null) : null;
    this.gather();
  }

  onTouchButtonAll(): void {
    this.nodeAllItemAttri.active = !this.nodeAllItemAttri.active;
  }
}
