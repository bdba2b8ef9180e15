import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { entriesOfType, SHELF_KINDS, typeIds } from '@/world/items/entries';
import type { ItemStack } from '@/world/items/ItemStack';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vWarehouseCheckDialog.prefab';
import type { vWarehouseItem } from './vWarehouseItem';
import { shelfName, type vWarehouseTagItem } from './vWarehouseTagItem';

const CELL_SCALE = 1.1;
const INFO_SECONDS = 3;
/** Distance by which the list of shelves slides down when it opens. */
const FALL = 300;
/** Left of this x the description opens to the right of the finger. */
const LEFT_SIDE = -188;
const told = (says: string, what: string | number): string => `${says}:<color=#2f74c0>${what}</c>`;

/** Shows one shelf of the warehouse at a time, in pages. Nothing can be moved here. */
export class vWarehouseCheckDialog extends dialog<typeof prefab, { typeId?: number }>() {
  private curTypeId = 1;
  private curTypeItems: ItemStack[] = [];
  private curPage = 1;
  private readonly pageItemNum = 27;
  private showItemTimer: Timer | null = null;
  private bPicking = false;
  private typeNodeOrginY = 0;
  private items!: ReuseList<ItemStack, vWarehouseItem>;
  private shelves!: ReuseList<number, vWarehouseTagItem>;

  override onResourceLoaded(): void {
    this.items = this.nodeWarehouseItems.setCells('vWarehouseItem', (cell: vWarehouseItem, itemData: ItemStack) => {
      Object.assign(cell.context, { bHideBox: true, fOnClick: (item: ItemStack, touch: Touch) => this.onClickItem(item, touch) });
      cell.scale = CELL_SCALE;
      cell.fillData(itemData);
    });
    this.items.setTouchScrollEnabled(false);
    this.shelves = this.nodeBagTagList.setCells('vWarehouseTagItem', (cell: vWarehouseTagItem, typeId: number) => {
      cell.context.fOnClick = (clicked) => this.onClickTypeItem(clicked);
      cell.fillData(typeId, typeId === this.curTypeId);
    });
    this.shelves.setDatas(typeIds());
    this.typeNodeOrginY = this.nodeAllItemAttri.y;
    this.nodeAllItemAttri.active = false;
    CustomTween.rotateForever(this.nodeLight.node, 5);
    this.onClickTypeItem(this.context.typeId || 1);
  }

  onClickTypeItem(typeId: number): void {
    this.curTypeId = typeId;
    this.shelves.refreshActiveCells();
    this.showAllSubType(false);
    this.curTypeItems = this.getWarehouseItems();
    this.items.setDatas(this.curTypeItems);
    this.labelEmpty.node.active = this.curTypeItems.length === 0;
    this.setTypeName();
    this.turnTo(1);
  }
  getWarehouseItems(): ItemStack[] {
    return entriesOfType(game.mgrWarehouse2, this.curTypeId, SHELF_KINDS);
  }
  private setTypeName(): void {
    this.labelSubTypeName.string = shelfName(this.curTypeId);
    const row = cfg.get_item_type_db(this.curTypeId);
    this.labelType.string = row?.name ?? '';
    if (row) this.spriteBox.loadSpriteFrameAdaptDouble(row.boxIcon);
  }

  private showAllSubType(bOpen: boolean): void {
    if (this.bPicking === bOpen) return;
    this.bPicking = bOpen;
    this.nodeButtonAllShow.scaleY = bOpen ? -1 : 1;
    const { nodeAllItemAttri: picker, typeNodeOrginY: rest } = this;
    stopTweens(picker);
    if (bOpen) Object.assign(picker, { active: true, opacity: 0, y: rest + FALL });
    tween(picker)
      .to(0.3, bOpen ? { y: rest, opacity: 255 } : { y: rest + FALL, opacity: 0 })
      .call(() => {
        picker.active = bOpen;
      })
      .start();
  }

  // ——— pages

  private turnTo(page: number): void {
    this.curPage = page;
    this.items.jumpToIndex((page - 1) * this.pageItemNum, 0);
    this.refreshlistArrow();
    this.nodeItemInfo.active = false;
  }
  private refreshlistArrow(): void {
    this.buttonPrePage.node.active = this.curPage > 1;
    this.buttonNextPage.node.active = this.pageItemNum * this.curPage < this.curTypeItems.length;
  }
  doPrePage(): void {
    if (this.curPage > 1) this.turnTo(this.curPage - 1);
  }
  doNextPage(): void {
    if (this.pageItemNum * this.curPage < this.curTypeItems.length) this.turnTo(this.curPage + 1);
  }
  onTouchButtonPrePage(): void {
    this.doPrePage();
  }
  onTouchButtonNextPage(): void {
    this.doNextPage();
  }

  // ——— a single item

  private onClickItem(item: ItemStack, touch: Touch): void {
    this.showNodeTimeInfo(item, this.toLocal(touch.getLocation()));
  }
  private refreshItemInfo({ itemId, amount }: ItemStack): void {
    const row = cfg.get_item_template_db(itemId)!;
    this.desc.string = [told('名字', row.name), told('已拥有', amount), told('物品说明', row.desc), told('获取途径', row.access ?? '')].join('<br/>');
  }
  /** Shows the description of an item beside the finger for some seconds. */
  showNodeTimeInfo(item: ItemStack, { x, y }: Point): void {
    this.refreshItemInfo(item);
    const half = this.nodeItemInfo.width / 2;
    this.nodeItemInfo.setPosition(x < LEFT_SIDE ? x + half : x - half, y);
    this.nodeItemInfo.active = true;
    this.showItemTimer?.stop();
    this.showItemTimer = Timer.callLater(
      INFO_SECONDS,
      () => {
        this.nodeItemInfo.active = false;
      },
      this,
    );
  }

  onTouchButtonAll(): void {
    this.showAllSubType(!this.bPicking);
  }
  onTouchButtonChange(): void {
    if (this.bClosing) return;
    this.closeDialog();
    game.mgrDirector.openDialog('vWarehouseDialog', { typeId: this.curTypeId });
  }
}
