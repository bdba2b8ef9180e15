/*
 * Offers a button on the player while they stand in this area with pieces in hand. The collider
 * only records whether they are near; each frame combines that with the load, and a tap lets the
 * role controller put everything down.
 */
import { Component } from '@/engine/component';
import type { Collider } from '@/engine/physics/collider';
import { TapMarker } from '@/world/stage/TapMarker';
import { HouseMovingController } from './HouseMovingController';
import { watchRole } from './lights';

/** The area in front of the van where pieces are put down. */
export class ComPutArea extends Component {
  collider!: Collider;
  private put: TapMarker | null = null;
  private bNear = false;

  override start(): void {
    const { controller } = this;
    if (!controller) return;
    this.put = new TapMarker(controller.panel.nodeClickRoot, '放下', () => controller.houseMovingRoleController?.putAllItems());
    watchRole(this.collider, (bThere) => {
      this.bNear = bThere;
    });
  }
  /**
   * Read afresh each time, as the instance changes with the open scene.
   */
  private get controller(): HouseMovingController | null {
    return HouseMovingController.instance;
  }
  override update(): void {
    const role = this.controller?.houseMovingRoleController;
    if (role) this.put?.follow(role.node, this.bNear && role.isHaveItem());
  }
}
