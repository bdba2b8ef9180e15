import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import type { HouseMovingCameraFollow } from '@/world/stage/HouseMovingCameraFollow';
import { keepPlace } from '@/world/stage/keepPlace';
import { calcNodeDistance } from '@/zvframework/tools/nodes';
import { HOP, type HouseMovingItemEntry } from './cargo';
import type { HouseMovingDoorbell } from './HouseMovingDoorbell';
import { HouseMovingRoleController } from './HouseMovingRoleController';
import type { MovingPanel } from './MovingPanel';

const NEAR = 10;
/** Nodes on the layer of those who carry that still have to be carried. */
const MOVABLE = ['item', 'packageItem'];

/** Where all who carry find each other: what is still in the flat, what lies before the van, and who has brought how much. */
export class HouseMovingController extends Component {
  /** Of the open scene. */
  static instance: HouseMovingController | null = null;
  /** Everybody and everything walks and lies here; all places are in its space. */
  roleRoot!: Node;
  walls!: Node;
  panel!: MovingPanel;
  cameraFollow!: HouseMovingCameraFollow;
  houseMovingDoorbell!: HouseMovingDoorbell;
  /** The right word has been said. */
  bCodeSuccess = false;
  /** From the street to the flat, by the stairs. */
  pathPoints: Node[] = [];
  roleNode: Node | null = null;
  houseMovingRoleController: HouseMovingRoleController | null = null;
  private readonly landItems: HouseMovingItemEntry[] = [];
  private readonly moveItemWeightInfo = new Map<number, number>();

  override onLoad(): void {
    HouseMovingController.instance = this;
  }
  override onDestroy(): void {
    if (HouseMovingController.instance === this) HouseMovingController.instance = null;
  }

  tryStart(): void {
    this.roleNode = this.roleRoot.addChild(new Node('role'));
    const { x, y } = this.panel.outInitPos;
    this.transmitToPos(x, y);
    this.houseMovingRoleController = this.roleNode.addComponent(HouseMovingRoleController);
    this.houseMovingRoleController.enter(this);
    this.cameraFollow.target = this.roleNode;
  }
  tryUpdate(dt: number): void {
    const role = this.houseMovingRoleController;
    // The lift stands in the wall.
    this.setWallsActive(!role?.bInLift);
    role?.tryUpdate(dt);
  }
  transmitToPos(x: number, y: number): void {
    this.roleNode?.setPosition(x, y);
  }
  isNear(nodeA: Node, nodeB: Node): boolean {
    return calcNodeDistance(nodeA, nodeB) < NEAR;
  }
  setWallsActive(bActive: boolean): void {
    if (this.walls.active !== bActive) this.walls.active = bActive;
  }

  // ——— before the van

  /** A piece leaves somebody's hands. It counts for him at once, and can be loaded as soon as it lies there. */
  putDown(entry: HouseMovingItemEntry, moverId: number, { x, y }: Point, done?: () => void): void {
    const { itemNode: icon, itemStructure } = entry;
    this.addMoveItemWeight(moverId, itemStructure.weight);
    stopTweens(icon);
    keepPlace(icon, this.roleRoot);
    icon.zIndex = Math.round(-y) - 1;
    tween(icon)
      .parallel(tween(icon).to(HOP.seconds, { scale: 1 }), tween(icon).jump(HOP.seconds, { x, y: y + icon.height / 2 }, HOP.height))
      .call(() => {
        this.addLandItem(entry);
        done?.();
      })
      .start();
  }
  addLandItem(entry: HouseMovingItemEntry): void {
    this.landItems.push(entry);
  }
  getLandItems(): HouseMovingItemEntry[] {
    return this.landItems;
  }
  deleteLandItem(index: number): void {
    if (index >= 0) this.landItems.splice(index, 1);
  }

  // ——— in the flat

  getAllCouldMovingItems(): Node[] {
    return this.roleRoot.children.filter(({ name }) => MOVABLE.includes(name));
  }
  getRestItems(): Node[] {
    return this.getAllCouldMovingItems().filter(({ active }) => active);
  }
  isAllItemMoved(): boolean {
    return this.getRestItems().length === 0;
  }

  // ——— who has brought how much: the wage is shared by it

  addMoveItemWeight(moverId: number, weight: number): void {
    this.moveItemWeightInfo.set(moverId, this.getMoveItemWeight(moverId) + weight);
    this.panel.keepLoad();
  }
  getMoveItemWeight(moverId: number): number {
    return this.moveItemWeightInfo.get(moverId) ?? 0;
  }
}
