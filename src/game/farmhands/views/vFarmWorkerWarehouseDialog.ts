import { cfg } from '@/cfg';
import { contains } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { FarmOperation } from '@/game/farm/rows';
import { picture } from '@/kit/build';
import { DragFromList } from '@/kit/dragFromList';
import { countOf } from '@/world/items/stacks';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type { vFarmWorkerWarehouseBagItem } from './vFarmWorkerWarehouseBagItem';
import type prefab from './vFarmWorkerWarehouseDialog.prefab';
import type { vFarmWorkerWarehouseItem } from './vFarmWorkerWarehouseItem';

const SUPPLIES = 0;
const operations: readonly FarmOperation[] = ['seeding', 'plow', 'water', 'feeding', 'disinsection'];
/** An empty place. */
const EMPTY = -1;
const LEAST = { store: 8, bag: 5 };
const HELD = 80;

const filled = (ids: readonly number[], least: number): number[] => [...ids, ...Array<number>(Math.max(0, least - ids.length)).fill(EMPTY)];
const known = (rows: Record<number, { id: number }>): number[] => Object.values(rows).map(({ id }) => id);

/** The store of a field above the player's bag. Items are dragged from one to the other. */
export class vFarmWorkerWarehouseDialog extends dialog<typeof prefab, { fieldId: number }>() {
  private readonly fieldId = this.context.fieldId;
  private stelectCategory = SUPPLIES;
  private readonly drags = new DragFromList(this);
  private warehouseList!: ReuseList<number, vFarmWorkerWarehouseItem>;
  private bagList!: ReuseList<number, vFarmWorkerWarehouseBagItem>;

  override onResourceLoaded(): void {
    this.labelField.string = `田地${this.fieldId}`;
    this.warehouseList = this.nodeWarehouseList.setCells('vFarmWorkerWarehouseItem', (item: vFarmWorkerWarehouseItem, itemId: number) =>
      item.fillData(this.fieldId, itemId),
    );
    this.bagList = this.nodeBagList.setCells('vFarmWorkerWarehouseBagItem', (item: vFarmWorkerWarehouseBagItem, itemId: number) =>
      item.fillData(itemId),
    );
    this.letDrag(this.bagList, this.warehouseList);
    this.letDrag(this.warehouseList, this.bagList);
    this.tabsPage.fOnChosen = (page) => this.stelectRefresh(page);
    this.stelectRefresh(SUPPLIES);
    MsgHandler.registerListeners(this, { MSG_ITEM_AMOUNT_CHANGED: () => this.fill() });
  }

  // ——— contents of the store

  private stelectRefresh(category: number): void {
    this.stelectCategory = category;
    this.fill();
  }
  private fill(): void {
    const inBag = (ids: readonly number[]) => ids.filter((itemId) => game.mgrBag.getItemAmount(itemId) > 0);
    const bSupplies = this.stelectCategory === SUPPLIES;
    const bag = bSupplies ? [...known(cfg.get_farm_seed_db_map()), ...known(cfg.get_farm_tool_db_map())] : known(cfg.get_farm_ripe_item_db_map());
    show(this.bagList, filled(inBag(bag), LEAST.bag));
    show(this.warehouseList, filled(bSupplies ? this.supplies() : this.harvest(), LEAST.store));
  }
  private supplies(): number[] {
    return operations.flatMap((operation) =>
      Object.entries(game.mgrFarmWorker.getWareHouseByOperateType(this.fieldId, operation) ?? {}).flatMap(([itemId, stacks]) =>
        countOf(stacks) > 0 ? [Number(itemId)] : [],
      ),
    );
  }
  /** Returns the crops that the field has brought so far, also those that have all been taken out. */
  private harvest(): number[] {
    return Object.keys(game.mgrFarmWorker.getHarvestWareHouse(this.fieldId) ?? {}).map(Number);
  }

  // ——— moving items

  private letDrag<V extends Node, W extends Node>(from: ReuseList<number, V>, to: ReuseList<number, W>): void {
    const bFromBag = (from as unknown) === this.bagList;
    this.drags.from(from, {
      take: (itemId) => {
        const icon = cfg.get_item_template_db(itemId)?.icon;
        const bThere = bFromBag || game.mgrFarmWorker.getToolAmountFromWareHouse(this.fieldId, itemId) > 0;
        return icon && bThere ? picture(icon, { width: HELD, height: HELD }) : null;
      },
      over: (at) => this.openDoor(bFromBag && contains(to.worldBounds, at)),
      drop: (at, itemId) => {
        this.openDoor(false);
        if (contains(to.worldBounds, at)) this.move(itemId, bFromBag);
      },
    });
  }
  /** Opens the door of the store while an item is dragged over it. */
  private openDoor(bOpen: boolean): void {
    this.nodeOpen.active = bOpen;
    this.nodeShut.active = !bOpen;
  }
  private move(itemId: number, bFromBag: boolean): void {
    if (bFromBag && this.stelectCategory !== SUPPLIES) {
      game.mgrTip.showMsgTip('当前只能从仓库中拿取物品哦');
      return;
    }
    const { fieldId } = this;
    const onConfim = (amount: number): void => {
      game.mgrFarmWorker.transferTools2WareHouse(fieldId, itemId, bFromBag ? amount : -amount);
      this.fill();
    };
    game.mgrDirector.openDialog('vFarmWorkerWarehouseConfirmDialog', { itemId, fieldId, bFromBag, onConfim });
  }
}

/** Fills a list. If its items are the same as before, they are only refreshed and stay where they are. */
function show<V extends Node>(list: ReuseList<number, V>, ids: readonly number[]): void {
  if (list.getDatas().join() === ids.join()) list.refreshActiveCells();
  else list.setDatas(ids);
}
