import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import type { Collider } from '@/engine/physics/collider';
import { stopTweens, tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { HouseMovingController } from './HouseMovingController';

export const ROLE = 'role';
/** Calls `tell` when the player enters or leaves a collider. */
export function watchRole(collider: Collider, tell: (bThere: boolean) => void): void {
  collider.onCollisionEnter = ({ node }) => {
    if (node.name === ROLE) tell(true);
  };
  collider.onCollisionExit = ({ node }) => {
    if (node.name === ROLE) tell(false);
  };
}

/** A light on the floor that leads to another place. It works once, and again only after the player has stepped off. */
export abstract class FloorLight extends Component {
  colliderLight!: Collider;
  nodeLight!: Node;
  /** Whether the light has just worked, or the player has arrived on it. */
  bFirstInLight = false;

  /** Leads the player to the other place. Returns false if that isn't possible now. */
  protected abstract enter(): boolean;

  /** Called when the player arrives on the light, so that it doesn't lead back at once. */
  hold(): void {
    this.bFirstInLight = true;
  }
  startAnim(): void {
    stopTweens(this.nodeLight);
    tween(this.nodeLight).to(0.5, { scale: 1.05 }, ease.sineInOut).to(0.5, { scale: 0.95 }, ease.sineInOut).repeat().start();
    watchRole(this.colliderLight, (bThere) => {
      this.bFirstInLight = bThere && (this.bFirstInLight || this.enter());
    });
  }
}

/** The light from the landing to the stairs. */
export class ComToCorridorLight extends FloorLight {
  override start(): void {
    this.startAnim();
  }
  protected enter(): boolean {
    if (HouseMovingController.instance?.houseMovingRoleController?.bUseHandCart) return game.mgrTip.refuse('持有手推车，还是去坐电梯把');
    MsgHandler.sendMsg('MSG_HOUSE_MOVING_IN_CORRIDOR');
    return true;
  }
}

/** The light in front of a door of the stairwell. The lowest one leads into the street. */
export class ComToHouseLight extends FloorLight {
  floor = 1;

  protected enter(): boolean {
    MsgHandler.sendMsg('MSG_HOUSE_MOVING_IN_HOUSE_FROM_CORRIDOR', { floor: this.floor });
    return true;
  }
}

/** The light from a flat on the first floor into the street. */
export class ComToOutLight extends FloorLight {
  override bFirstInLight = true;

  override start(): void {
    this.startAnim();
  }
  protected enter(): boolean {
    MsgHandler.sendMsg('MSG_HOUSE_MOVING_IN_OUT_FROM_LIFT');
    return true;
  }
}
