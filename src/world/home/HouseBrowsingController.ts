/*
 * Creates the player's node in a house and passes each frame on to it, then to the furniture
 * button and the thresholds. The scene, camera, walls and thresholds must be assigned before
 * `tryStart`, which creates the role that `tryUpdate` and `transmitToPos` need. One static field
 * gives access to the current controller.
 */
import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import { RigidBody } from '@/engine/physics/rigidBody';
import type { HouseMovingCameraFollow } from '@/world/stage/HouseMovingCameraFollow';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { calcNodeDistance } from '@/zvframework/tools/nodes';
import type { ComHouseBrowsingChangeFloor, ComHouseBrowsingOutDoor } from './doors';
import type { HomeScene } from './HomeScene';
import { HouseBrowsingRoleController } from './HouseBrowsingRoleController';

/**
 * The limit itself is excluded: nodes 9.9 apart are near, nodes 10 apart are not.
 */
const NEAR = 10;

/** Controls the player in a house. It sits on the node in which everybody walks. */
export class HouseBrowsingController extends Component {
  /** The controller of the house that was entered last. */
  static instance: HouseBrowsingController | null = null;
  panel!: HomeScene;
  cameraFollow!: HouseMovingCameraFollow;
  comHouseBrowsingOutDoor: ComHouseBrowsingOutDoor | null = null;
  comHouseBrowsingChangeFloor: ComHouseBrowsingChangeFloor | null = null;
  walls!: Node;
  roleNode!: Node;
  houseBrowsingRoleController!: HouseBrowsingRoleController;
  private bodies: RigidBody[] | null = null;

  override onLoad(): void {
    HouseBrowsingController.instance = this;
  }
  override onDestroy(): void {
    // If the next house has already loaded, `instance` belongs to its controller and must stay.
    if (HouseBrowsingController.instance === this) HouseBrowsingController.instance = null;
  }

  /** Puts the player at the door, or at the stairs if there is none. */
  tryStart(): void {
    MsgHandler.registerListeners(this, {});
    this.roleNode = this.node.addChild(new Node('role'));
    this.houseBrowsingRoleController = this.roleNode.addComponent(HouseBrowsingRoleController);
    this.houseBrowsingRoleController.houseBrowsingController = this;
    // With neither threshold, the role stays where its new node was created.
    const entrance = (this.comHouseBrowsingOutDoor ?? this.comHouseBrowsingChangeFloor)?.node;
    if (entrance) this.transmitToPos(entrance.x, entrance.y);
    this.houseBrowsingRoleController.tryStart();
    this.cameraFollow.target = this.roleNode;
  }
  tryUpdate(dt: number): void {
    this.houseBrowsingRoleController.tryUpdate(dt);
    // Read after the role's update, so that the button and both thresholds use the position of
    // this frame.
    const { x, y } = this.roleNode;
    this.panel.refreshFurnitureBtn(x, y);
    this.comHouseBrowsingOutDoor?.checkInLight(x, y);
    this.comHouseBrowsingChangeFloor?.checkInLight(x, y);
  }

  transmitToPos(x: number, y: number): void {
    this.roleNode.setPosition(x, y);
  }
  isNear(nodeA: Node, nodeB: Node): boolean {
    return calcNodeDistance(nodeA, nodeB) < NEAR;
  }
  setWallsActive(bActive: boolean): void {
    // The list is built at the first call and kept, so walls added later are not switched.
    this.bodies ??= this.walls.children.flatMap((wall) => wall.getComponents(RigidBody));
    for (const body of this.bodies) if (body.enabled !== bActive) body.enabled = bActive;
  }
}
