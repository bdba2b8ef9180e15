/*
 * Lets the player drag props from the shelf into the robot's bag, move them inside it, take them
 * out, and tap cells to unlock them. The bag's content is kept by game.mgrHappyFight; this dialog
 * asks it for changes and then draws the bag anew from it. A touch sets draggedOwn or draggedBag,
 * moves dragView with the finger and lights the cells below; its end clears the id and calls
 * letGo, which redraws. At most one of the two ids is set at a time.
 */
import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { Tools } from '@/zvframework/Tools';
import { dialog } from '@/zvframework/view/view';
import { boundsOf } from '../props';
import { HAPPY_FIGHT_BAG_GRID_STATE as STATE } from '../rows';
import { ownedProps, PropShelf } from './PropShelf';
import { pictures } from './preload';
import type { vHappyFightBag } from './vHappyFightBag';
import type prefab from './vHappyFightBagDialog.prefab';
import type { vHappyFightPropItem } from './vHappyFightPropItem';

const [CELL, GAP] = [50, 3];
const PITCH = CELL + GAP;
const LIT = 0x9be87a;
/** A place outside the screen. */
const AWAY = 2000;
/**
 * The place in the list is the robot's id: 3 gives speaker. An id without an entry of its own
 * gives fridge.
 */
const bodies = ['', 'fridge', 'cooker', 'speaker', 'set', 'till'];
const bodyOf = (): string => bodies[game.mgrHappyFight.getRobotId()] || 'fridge';

/** The player packs the robot's bag, which is its belly. */
export class vHappyFightBagDialog extends dialog<typeof prefab>() {
  private readonly cells: { x: number; y: number; node: Node }[] = [];
  /**
   * Views of the props that lie in the bag, by prop id. Views taken out of it wait hidden in idle,
   * still children of nodeBagRoot, and are used again.
   */
  private readonly placed = new Map<number, vHappyFightPropItem>();
  private readonly idle: vHappyFightPropItem[] = [];
  private readonly shelf = new PropShelf(this, false, (touch, item) => this.onTouchOwn(touch, item));
  private dragView!: vHappyFightPropItem;
  private face!: Node;
  /**
   * Id of the prop that is dragged from the shelf, 0 for none. While it is set, touches on the bag
   * are ignored, and while draggedBag is set, touches on the shelf are.
   */
  private draggedOwn = 0;
  private draggedBag = 0;

  override _getPreloadRess() {
    return pictures('game/robothall/kitchen', `game/robothall/belly-${bodyOf()}`, 'game/robothall/ground');
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.nodeBelly.addChild(picture(`game/robothall/belly-${bodyOf()}`)).setPosition(0, 0);
    this.face = this.nodeBelly.addChild(new Node('face'));
    this.face.setPosition(-4, 188);
    this.makeCells();
    this.dragView = this.newView();
    this.addChild(this.dragView, 2000);
    this.dragView.y = AWAY;
    Tools.registerTouchHandler(this.nodeBagRoot, (touch) => this.onTouchBag(touch));
    this.drawBag();
    this.nodePropEmpty.active = ownedProps().length === 0;
    this.shelf.show();
  }
  private newView(): vHappyFightPropItem {
    return game.mgrDirector.createView('vHappyFightPropItem', { gridW: CELL, gridSpacing: GAP, bgIdx: 1 }) as vHappyFightPropItem;
  }
  private makeCells(): void {
    const { bagGridLenX, bagGridLenY } = game.mgrHappyFight.baseConfig;
    for (let y = 1; y <= bagGridLenY; y++)
      for (let x = 1; x <= bagGridLenX; x++) {
        const node = this.nodeCells.addChild(cell());
        node.position = this.middleOf(x, y);
        this.cells.push({ x, y, node });
      }
  }
  /** Returns the middle of a cell, seen from the middle of the bag. Rows are counted from below. */
  private middleOf(x: number, y: number): Point {
    const { width, height } = this.nodeBagRoot;
    return { x: PITCH * (x - 1) + CELL / 2 - width / 2, y: PITCH * (y - 1) + CELL / 2 - height / 2 };
  }

  // ——— drawing

  private drawBag(): void {
    const { mgrHappyFight } = game;
    for (const { x, y, node } of this.cells) {
      const { state, propId } = mgrHappyFight.getBagGridInfo(x, y)!;
      // Cells under a prop are hidden, except those of the prop being dragged: they show again so
      // that light can colour them.
      node.active = propId === 0 || propId === this.draggedBag;
      const [, open, shut] = node.children;
      open!.active = state === STATE.canUnlock;
      shut!.active = state === STATE.lock;
    }
    const all = mgrHappyFight.getAllPropPutBagInfo();
    // Puts away the views of props that have left the bag or are being dragged. Deleting the
    // current entry of a Map while going through it is allowed and skips no other entry.
    for (const [propId, view] of this.placed) {
      if (all[propId] && propId !== this.draggedBag) continue;
      view.active = false;
      this.idle.push(view);
      this.placed.delete(propId);
    }
    for (const [id, { gridX, gridY }] of Object.entries(all)) {
      const propId = Number(id);
      if (propId === this.draggedBag) continue;
      const { gridMinX, gridMaxX, gridMinY, gridMaxY } = boundsOf(cfg.get_happy_fight_prop_db(propId)!);
      let view = this.placed.get(propId);
      if (!view) {
        view = this.idle.pop() ?? this.newView();
        if (!view.parent) this.nodeBagRoot.addChild(view, 1000);
        view.active = true;
        view.fillData(propId);
        this.placed.set(propId, view);
      }
      // A prop two columns wide at gridX 2 gets column 2.5. In a bag 315 wide that is 53 × 1.5 +
      // 25 − 157.5 = −53, halfway between the middles of cells 2 and 3.
      view.position = this.middleOf(gridX + (gridMaxX - gridMinX) / 2, gridY + (gridMaxY - gridMinY) / 2);
    }
    const left = mgrHappyFight.getBagCanUnlockCount();
    this.nodeCanUnlockRoot.active = !mgrHappyFight.isBagMaxUnlock();
    this.labelCanUnlock.string = left > 0 ? `剩余可扩容次数：${left}次` : '升级可增加背包扩容次数';
    this.showMood();
  }
  /** Shows the robot's face, which is happier the fuller the bag is. */
  private showMood(): void {
    const open = this.cells.filter(({ x, y }) => game.mgrHappyFight.getBagGridState(x, y) === STATE.unlock);
    // With 36 open cells, 15 filled ones make 0.417 and a happy face, 14 make 0.389 and a smile.
    // With no open cell the share is 0.
    const full = open.filter(({ x, y }) => game.mgrHappyFight.getBagGridInfo(x, y)!.propId !== 0).length / Math.max(1, open.length);
    const mood = full > 0.85 ? 'full' : full > 0.4 ? 'happy' : full > 0 ? 'smile' : 'unsure';
    this.face.removeAllChildren();
    this.face.addChild(picture(`game/robothall/face-${mood}`));
  }

  // ——— dragging

  private carry(propId: number, at: Point): void {
    this.dragView.fillData(propId);
    this.dragView.position = this.toLocal(at);
    this.light(propId, this.cellAt(at, true));
  }
  /** Lights up the cells on which the dragged prop would lie, if it fits there. */
  private light(propId: number, [x, y]: [x: number, y: number]): void {
    // Prop id 0, or a place where the prop doesn't fit, gives no cells, so every cell turns white
    // again. Grids are counted from 1: [1, 1] is the cell x, y itself.
    const grids = propId && game.mgrHappyFight.isCanPropPutBag(propId, x, y) ? cfg.get_happy_fight_prop_db(propId)!.grids : [];
    for (const cell of this.cells)
      cell.node.children[0]!.color = grids.some(([gx, gy]) => x + gx - 1 === cell.x && y + gy - 1 === cell.y) ? LIT : 0xffffff;
  }
  /** Returns the cell under a point. `bProp`: the first cell of the prop that is dragged there. */
  private cellAt(at: Point, bProp: boolean): [x: number, y: number] {
    const { x, y } = this.nodeBagRoot.toLocal(at);
    const { width, height } = this.nodeBagRoot;
    const [dx, dy] = bProp ? [this.dragView.offsetX, this.dragView.offsetY] : [0, 0];
    // Rounding up makes cells count from 1 and gives a gap to the cell before it: a point 52 from
    // the edge is still in cell 1. Points outside give numbers such as 0 or 7, so callers must
    // expect cells that don't exist.
    return [Math.ceil((x + width / 2 + dx) / PITCH), Math.ceil((y + height / 2 + dy) / PITCH)];
  }
  private onTouchOwn(touch: Touch, { propId }: vHappyFightBag): void {
    if (this.draggedBag || !propId) return;
    if (touch.bBegin && !this.draggedOwn) {
      this.draggedOwn = propId;
      this.carry(propId, touch.getLocation());
      return;
    }
    if (this.draggedOwn !== propId) return;
    if (touch.bMove) this.carry(propId, touch.getLocation());
    else if (touch.bEnded || touch.bCancled) {
      const bPut = game.mgrHappyFight.tryPropPutBag(propId, ...this.cellAt(touch.getLocation(), true));
      this.draggedOwn = 0;
      this.letGo(bPut);
    }
  }
  private onTouchBag(touch: Touch): void {
    if (this.draggedOwn) return;
    const at = touch.getLocation();
    const { mgrHappyFight } = game;
    if (touch.bBegin) {
      const propId = mgrHappyFight.getBagGridInfo(...this.cellAt(at, false))?.propId ?? 0;
      // On an empty cell draggedBag stays 0, so the end of this touch reaches the last branch and
      // tries to unlock the cell.
      if (!propId) return;
      this.draggedBag = propId;
      this.carry(propId, at);
      this.drawBag();
    } else if (touch.bMove) {
      if (this.draggedBag) this.carry(this.draggedBag, at);
    } else if (this.draggedBag) {
      const propId = this.draggedBag;
      const bOut = Tools.calcNodeBoundingBoxToWorld(this.nodeOwnArea).contains(at);
      if (bOut) mgrHappyFight.tryPropTakeOutBag(propId);
      // After a prop is taken out the second call must not run, or it could put the prop back at
      // once.
      const bChanged = bOut || mgrHappyFight.tryPropPutBag(propId, ...this.cellAt(at, true));
      // Cleared before letGo, since drawBag leaves out the prop with this id.
      this.draggedBag = 0;
      this.letGo(bChanged);
    } else if (mgrHappyFight.tryUnlockBagGrid(...this.cellAt(at, false))) this.drawBag();
  }
  /** Ends a drag. A prop that doesn't fit goes back without a message. */
  private letGo(bChanged: boolean): void {
    this.dragView.y = AWAY;
    this.light(0, [0, 0]);
    this.drawBag();
    if (!bChanged) return;
    game.mgrSound.play(SOUND.furnitureDown);
    this.shelf.show();
  }

  onTouchButtonLeft(): void {
    this.shelf.show(0, -1);
  }
  onTouchButtonRight(): void {
    this.shelf.show(0, 1);
  }
  onTouchButtonPropUpgrade(): void {
    game.mgrDirector.openDialog('vHappyFightPropUpgradeDialog', { fOnDialogClose: () => this.shelf.show() });
  }
}

/** A cell of the bag with its three looks: open, ready to be opened, and locked. */
function cell(): Node {
  const size = { width: CELL, height: CELL };
  const node = picture('game/robothall/ground', size);
  // Other methods reach these by index: 0 is the ground that light colours, 1 and 2 are the ice
  // for cells that can be unlocked and for locked ones. An unlocked cell shows neither ice.
  const layers = ['ground', 'iceOpen', 'iceShut'].map((name) => picture(`game/robothall/${name}`, size));
  for (const layer of layers) node.addChild(layer);
  return node;
}
