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
/** Names of nodes that still have to be carried. */
const MOVABLE = ['item', 'packageItem'];

/** The shared state of a move: pieces left in the flat, pieces in front of the van, and the weight that each mover has carried. */
export class HouseMovingController extends Component {
  /** The controller of the open scene. */
  static instance: HouseMovingController | null = null;
  /** The layer of all people and pieces. All positions are in its coordinates. */
  roleRoot!: Node;
  walls!: Node;
  panel!: MovingPanel;
  cameraFollow!: HouseMovingCameraFollow;
  houseMovingDoorbell!: HouseMovingDoorbell;
  /** Whether the right password was given at the door. */
  bCodeSuccess = false;
  /** Points of the way from the street to the flat, by the stairs. */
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
    // The lift stands inside a wall, which would push the player out.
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

  // ——— pieces in front of the van

  /** Puts a piece down in front of the van. Its weight counts for the mover at once, and the piece can be loaded as soon as it has landed. */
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

  // ——— pieces in the flat

  getAllCouldMovingItems(): Node[] {
    return this.roleRoot.children.filter(({ name }) => MOVABLE.includes(name));
  }
  getRestItems(): Node[] {
    return this.getAllCouldMovingItems().filter(({ active }) => active);
  }
  isAllItemMoved(): boolean {
    return this.getRestItems().length === 0;
  }

  // ——— the weights carried by each mover, by which the wage is shared

  addMoveItemWeight(moverId: number, weight: number): void {
    this.moveItemWeightInfo.set(moverId, this.getMoveItemWeight(moverId) + weight);
    this.panel.keepLoad();
  }
  getMoveItemWeight(moverId: number): number {
    return this.moveItemWeightInfo.get(moverId) ?? 0;
  }
}
