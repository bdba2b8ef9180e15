/*
 * Runs a room in which a figure walks between four solid walls while two racks take turns at
 * showing the items of one shelf. Choosing a shelf stores its type id, swaps the racks, fills the
 * one that waited outside and slides both to the left. A message about moved items refills the
 * current rack in place. Filling reads the type id and the rack index, so both must be set before
 * it.
 */
import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import type { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { entriesOfType, SHELF_KINDS } from '@/world/items/entries';
import type { ItemStack } from '@/world/items/ItemStack';
import { SecurityPostRoleController } from '@/world/stage/SecurityPostRoleController';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { ViewName } from '@/zvframework/view/view';
import { dialog } from '@/zvframework/view/view';
import type { vWarehouseItem } from './vWarehouseItem';
import type prefab from './vWarehouseMoveDialog.prefab';

const SPEED = 120;
/** Distance from the middle at which a rack is outside the screen. */
const AWAY = 1280;
/**
 * Both racks use the same time, because the end of the leaving rack's slide also ends the lock on
 * the buttons.
 */
const SLIDE_SECONDS = 1;
const CELL_SCALE = 0.95;
/** The floor on which the player can walk. */
const FLOOR = { left: -480, right: 480, top: -112, bottom: -262 } as const;
/**
 * These numbers are button numbers and item type ids at once.
 */
const shelves = [1, 2, 3, 4, 5, 6] as const;

interface Rack {
  nodeTypeRoot: Node;
  nodeBox: Sprite;
  nodeSign: Sprite;
  reuseList: ReuseList<ItemStack, vWarehouseItem>;
}

/** The warehouse as a room. The player walks in front of the racks and calls them one after the other. */
export class vWarehouseMoveDialog extends dialog<typeof prefab>() {
  override bFullScreen = true;
  private role!: SecurityPostRoleController;
  /**
   * Zero is no shelf, so the first selection is not mistaken for a repeated one.
   */
  private curTypeId = 0;
  private curTypeItems: ItemStack[] = [];
  private boxTypeInfos!: readonly [Rack, Rack];
  /**
   * Index of the rack that is in the middle, or on its way there.
   */
  private curBoxTypeInfoIdx: 0 | 1 = 0;
  private bMovingTypeBox = false;

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, { MSG_MOVE_ITEM_TO_WAREHOUSE: this.onMsgMoveItemToWarehouse });
    tween(this.nodeBtns).to(0.5, { scale: 1.05 }).to(0.5, { scale: 0.95 }).repeat().start();
    this.init();
    // The context is set before fillData, which reads it. No selection is passed, so the cells
    // show no tick box.
    const fill = (bHideAmount: boolean) => (cell: vWarehouseItem, item: ItemStack) => {
      Object.assign(cell.context, { bHideBox: true, bHideAmount });
      cell.scale = CELL_SCALE;
      cell.fillData(item);
    };
    // The two racks take turns. Only one of them shows amounts.
    this.boxTypeInfos = [
      {
        nodeTypeRoot: this.nodeTypeRoot,
        nodeBox: this.nodeBox,
        nodeSign: this.nodeSign,
        reuseList: this.nodeListBox.setCells('vWarehouseItem', fill(true)),
      },
      {
        nodeTypeRoot: this.nodeTypeRootPre,
        nodeBox: this.nodeBoxPre,
        nodeSign: this.nodeSignPre,
        reuseList: this.nodeListBoxPre.setCells('vWarehouseItem', fill(false)),
      },
    ];
    for (const { reuseList } of this.boxTypeInfos) reuseList.setTouchScrollEnabled(false);
    // Without a slide nothing fills the rack, so the next line does it. In later selections
    // moveTypeBox does both.
    this.selectItemType(1, false);
    this.fillCurTypeBoxInfo();
  }

  private init(): void {
    const { left, right, top, bottom } = FLOOR;
    // Each wall is 40 thick and its centre lies 20 outside the floor, so its inner face is the
    // edge of the floor. The upper wall has its centre at -112 + 20 = -92 and covers -112 to -72.
    // The lengths of 1100 and 700 make the walls overlap at the corners.
    for (const [x, y, width, height] of [
      [0, top + 20, 1100, 40],
      [0, bottom - 20, 1100, 40],
      [left - 20, 0, 40, 700],
      [right + 20, 0, 40, 700],
    ] as const) {
      const wall = new Node().setPosition(x, y);
      Object.assign(wall.addComponent(BoxCollider), { solid: true, size: { width, height } });
      this.nodeRoot.addChild(wall);
    }
    // The figure shares its parent with the walls, so both use the same coordinates. The start at
    // y -180 lies on the floor, between -262 and -112.
    this.role = this.nodeRoot.addChild(new Node('role')).setPosition(0, -180).addComponent(SecurityPostRoleController);
    this.role.tryStart();
    game.mgrGame.tryUpdateRoleAppearance(this.role.spine);
    this.role.setMoveSpeed(SPEED);
  }

  override update(dt: number): void {
    // The role exists only after onResourceLoaded.
    if (!this.isResourceLoaded()) return;
    // The figure stands still under a story or a prompt. Otherwise the time step is held between 0
    // and 0.1, so a stall of 2 seconds counts as 0.1.
    if (DialogBase.CUR_VIEWS.vStoryDialog || DialogBase.CUR_VIEWS.vPromptDialog) this.role.stopMove();
    else this.role.tryUpdate(Math.max(0, Math.min(0.1, dt)));
  }

  // ——— racks

  selectItemType(typeId: (typeof shelves)[number], bSlide = true): void {
    // Comes before the check for a slide, so touching the current shelf again stays silent.
    if (typeId === this.curTypeId) return;
    // A second slide would move the same two nodes before the first had put them back in place.
    if (this.bMovingTypeBox) {
      game.mgrTip.showMsgTip('货架正在移动中!');
      return;
    }
    this.curTypeId = typeId;
    for (const n of shelves) this[`nodeActive${n}`].active = n === typeId;
    if (bSlide) this.moveTypeBox();
  }

  private onMsgMoveItemToWarehouse(): void {
    this.fillCurTypeBoxInfo();
  }
  private fillCurTypeBoxInfo(): void {
    const { nodeBox, nodeSign, reuseList } = this.boxTypeInfos[this.curBoxTypeInfoIdx];
    const row = cfg.get_item_type_db(this.curTypeId);
    // For a type without a row the old pictures stay, while the list below is still replaced.
    if (row) {
      nodeBox.loadSpriteFrameAdaptDouble(row.boxIcon);
      nodeSign.loadSpriteFrameAdaptDouble(row.signIcon);
    }
    this.curTypeItems = this.getItemByType();
    reuseList.setDatas(this.curTypeItems);
  }
  getItemByType(): ItemStack[] {
    return entriesOfType(game.mgrWarehouse2, this.curTypeId, SHELF_KINDS);
  }

  private swapCurAndNextTypeInfo(): void {
    this.curBoxTypeInfoIdx = this.curBoxTypeInfoIdx === 0 ? 1 : 0;
  }
  private moveTypeBox(): void {
    const leaving = this.boxTypeInfos[this.curBoxTypeInfoIdx].nodeTypeRoot;
    // The swap comes before the fill, so the new items go to the rack outside the screen and the
    // leaving one keeps its old items while it is in view.
    this.swapCurAndNextTypeInfo();
    this.fillCurTypeBoxInfo();
    this.bMovingTypeBox = true;
    this.nodeBtns.active = false;
    tween(leaving)
      .to(SLIDE_SECONDS, { x: -AWAY })
      .call(() => {
        // Jumps from the left side to the right while out of sight, because the next slide brings
        // this rack in from there.
        leaving.x = AWAY;
        this.bMovingTypeBox = false;
        this.nodeBtns.active = true;
      })
      .start();
    // The index was swapped above, so this is the arriving rack, which goes from 1280 to 0.
    tween(this.boxTypeInfos[this.curBoxTypeInfoIdx].nodeTypeRoot).to(SLIDE_SECONDS, { x: 0 }).start();
  }

  private choose(typeId: (typeof shelves)[number]): void {
    this.selectItemType(typeId);
  }
  onTouchButtonType1 = (): void => this.choose(1);
  onTouchButtonType2 = (): void => this.choose(2);
  onTouchButtonType3 = (): void => this.choose(3);
  onTouchButtonType4 = (): void => this.choose(4);
  onTouchButtonType5 = (): void => this.choose(5);
  onTouchButtonType6 = (): void => this.choose(6);

  private open(view: ViewName): void {
    // Touches are ignored once this dialog is closing.
    if (!this.bClosing) game.mgrDirector.openDialog(view, { typeId: this.curTypeId });
  }
  onTouchButtonChange(): void {
    this.open('vWarehouseDialog');
  }
  onTouchButtonCheck(): void {
    this.open('vWarehouseCheckDialog');
  }
}
