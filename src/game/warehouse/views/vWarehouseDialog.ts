import { cfg } from '@/cfg';
import { contains } from '@/engine/geometry';
import type { vBagAllltemAttriItem } from '@/game/bag/views/vBagAllltemAttriItem';
import type { vBagTipListItem } from '@/game/bag/views/vBagTipListItem';
import { DragFromList } from '@/kit/dragFromList';
import { entriesOfType, groupOf, neaten, typeIds } from '@/world/items/entries';
import type { ItemStack } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vWarehouseDialog.prefab';
import { vWarehouseItem } from './vWarehouseItem';

const LEAST_CELLS = 36;
const ALL = 0;

/** Whether an item can be stored. Money stays in the bag, from which everything is paid, and so do items that belong on no shelf. */
const canBeStored = ({ itemId }: ItemStack): boolean => itemId !== ItemConst.ITEM_ID_GOLD && Boolean(cfg.get_item_template_db(itemId)?.itemType);

type Grid = ReuseList<ItemStack | null, vWarehouseItem>;

/** Bag and warehouse side by side. Items are dragged or tapped over, or selected and moved together. */
export class vWarehouseDialog extends dialog<typeof prefab, { typeId?: number }>() {
  private curTypeId = 0;
  private curSubtypeId = ALL;
  private curChangeItemId = 0;
  private curTypeItems: ItemStack[] = [];
  /** Contents of the two grids; null for empty places. */
  private curSubTypeItems: (ItemStack | null)[] = [];
  private warehouseItems: (ItemStack | null)[] = [];
  private bInBagMultipleSelect = false;
  private selectBagItems: ItemStack[] = [];
  private readonly drags = new DragFromList(this);
  private bagGrid!: Grid;
  private warehouseGrid!: Grid;
  private types!: ReuseList<number, vBagTipListItem>;
  private subTypes!: ReuseList<number, vBagAllltemAttriItem>;

  override onResourceLoaded(): void {
    this.buildUi();
    this.labelWarehouseTitle.string = '仓库';
    this.nodeInBagSelect.active = false;
    MsgHandler.registerListeners(this, {
      MSG_MOVE_ITEM_TO_WAREHOUSE: (itemId) => {
        this.curChangeItemId = itemId;
        this.fillData();
        for (const grid of [this.bagGrid, this.warehouseGrid]) {
          const at = grid.getDatas().findIndex((entry) => entry?.itemId === itemId);
          if (at >= 0) grid.scrollToIndex(at);
        }
      },
    });
    const ids = typeIds();
    this.types.setDatas(ids);
    this.selectItemType(ids.includes(this.context.typeId ?? 0) ? this.context.typeId! : ids[0]!);
    this.types.jumpToData(this.curTypeId);
  }

  private buildUi(): void {
    const fill = (bFromBag: boolean) => (cell: vWarehouseItem, itemData: ItemStack | null) => {
      cell.context.fOnClick = (item) => (bFromBag ? this.onClickItemBag(item) : this.onClickItemWarehouse(item));
      cell.context.fOnClickBagMultiple = (item) => this.toggle(item);
      cell.fillData(itemData, this.curChangeItemId, bFromBag && this.bInBagMultipleSelect ? this.selectBagItems : null);
    };
    this.bagGrid = this.nodeItems.setCells('vWarehouseItem', fill(true));
    this.warehouseGrid = this.nodeWarehouseItems.setCells('vWarehouseItem', fill(false));
    this.letDrag(this.bagGrid, this.warehouseGrid);
    this.letDrag(this.warehouseGrid, this.bagGrid);
    this.types = this.nodeBagTagList.setCells('vBagTipListItem', (cell: vBagTipListItem, typeId: number) => {
      cell.fOnClick = (clicked) => this.selectItemType(clicked);
      cell.fillData(typeId, typeId !== this.curTypeId);
    });
    this.subTypes = this.nodeAllList.setCells('vBagAllltemAttriItem', (cell: vBagAllltemAttriItem, subType: number) => {
      cell.fOnClick = (clicked) => this.selectItemSubType(clicked);
      cell.fillData(subType, subType !== this.curSubtypeId);
    });
  }

  // ——— shelves

  selectItemType(typeId: number): void {
    this.curTypeId = typeId;
    this.types.refreshActiveCells();
    this.selectItemSubType(ALL);
  }
  selectItemSubType(subType: number): void {
    this.curSubtypeId = subType;
    this.showSubTypes(false);
    this.labelSubTypeName.string = cfg.get_item_subtype_db(subType)?.name ?? '全部';
    this.fillData();
    for (const grid of [this.bagGrid, this.warehouseGrid]) grid.jumpToHead();
  }

  private fillData(): void {
    const padded = (entries: ItemStack[]) => [...entries, ...Array<null>(Math.max(0, LEAST_CELLS - entries.length)).fill(null)];
    this.curTypeItems = this.getItemByType();
    this.curSubTypeItems = padded(neaten(this.getItemBySubType(), (itemId) => game.mgrNewItem.isNewItme(itemId)));
    this.warehouseItems = padded(this.getWarehouseItems());
    const groups = new Set(this.curTypeItems.map(groupOf));
    this.subTypes.setDatas([ALL, ...[...groups].sort((a, b) => a - b)]);
    this.selectBagItems = [];
    this.bagGrid.setDatas(this.curSubTypeItems);
    this.warehouseGrid.setDatas(this.warehouseItems);
  }
  getItemByType(): ItemStack[] {
    return entriesOfType(game.mgrBag, this.curTypeId).filter(canBeStored);
  }
  getItemBySubType(): ItemStack[] {
    return this.curTypeItems.filter((entry) => this.curSubtypeId === ALL || groupOf(entry) === this.curSubtypeId);
  }
  getWarehouseItems(): ItemStack[] {
    return entriesOfType(game.mgrWarehouse2, this.curTypeId);
  }

  // ——— a single item

  onClickItemBag(bagItem: ItemStack): void {
    if (this.bInBagMultipleSelect) this.toggle(bagItem);
    else game.mgrDirector.openDialog('vWarehouseMoveItemDialog', { bagItem, bFromBag: true });
  }
  onClickItemWarehouse(bagItem: ItemStack): void {
    game.mgrDirector.openDialog('vWarehouseMoveItemDialog', { bagItem, bFromBag: false });
  }
  private letDrag(from: Grid, to: Grid): void {
    this.drags.from(from, {
      take: (item) => {
        if (!item) return null;
        const floating = new vWarehouseItem({ bHideBox: true });
        floating.fillData(item);
        return floating;
      },
      drop: (at, item) => {
        if (item && contains(to.worldBounds, at))
          game.mgrDirector.openDialog('vWarehouseMoveItemDialog', { bagItem: item, bFromBag: from === this.bagGrid });
      },
    });
  }

  // ——— selecting several items

  private toggle(item: ItemStack): void {
    const { selectBagItems } = this;
    this.selectBagItems = selectBagItems.includes(item) ? selectBagItems.filter((one) => one !== item) : [...selectBagItems, item];
    this.bagGrid.refreshActiveCells();
  }
  onTouchButtonMutipleBagSelect(): void {
    this.bInBagMultipleSelect = !this.bInBagMultipleSelect;
    this.nodeInBagSelect.active = this.bInBagMultipleSelect;
    this.selectBagItems = [];
    this.bagGrid.refreshActiveCells();
  }
  onTouchButtonMoveToWarehouse(): void {
    this.moveToWarehouse();
  }
  moveToWarehouse(): void {
    if (this.selectBagItems.length === 0) {
      game.mgrTip.showMsgTip('请先选择要批量转移的物品!');
      return;
    }
    for (const entry of this.selectBagItems) game.mgrWarehouse2.moveItemFromBagTowarehouse(entry.itemId, entry.amount, true, entry);
    MsgHandler.sendMsg('MSG_MOVE_ITEM_TO_WAREHOUSE', 0);
  }

  onTouchButtonAll(): void {
    this.showSubTypes(!this.nodeAllItemAttri.active);
  }
  private showSubTypes(bOpen: boolean): void {
    this.nodeAllItemAttri.active = bOpen;
    this.nodeButtonAllShow.scaleY = bOpen ? -1 : 1;
  }
}
