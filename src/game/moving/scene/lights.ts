import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import type { Collider } from '@/engine/physics/collider';
import { stopTweens, tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { HouseMovingController } from './HouseMovingController';

/** The one who opens doors and rings bells. */
export const ROLE = 'role';
/** Tells when the player comes to a place, and when he leaves it. */
export function watchRole(collider: Collider, tell: (bThere: boolean) => void): void {
  collider.onCollisionEnter = ({ node }) => {
    if (node.name === ROLE) tell(true);
  };
  collider.onCollisionExit = ({ node }) => {
    if (node.name === ROLE) tell(false);
  };
}

/** A light on the floor that leads somewhere else: once, and again when the player has left it. */
export abstract class FloorLight extends Component {
  colliderLight!: Collider;
  nodeLight!: Node;
  /** It has fired, or the player has not stepped off it yet. */
  bFirstInLight = false;

  /** What comes of a step on it; `false`: nothing has. */
  protected abstract enter(): boolean;

  /** The player is put down on it: first he has to step off. */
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

/** From the landing to the stairs. */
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

/** A door in the stairwell; the lowest leads into the street. */
export class ComToHouseLight extends FloorLight {
  floor = 1;

  protected enter(): boolean {
    MsgHandler.sendMsg('MSG_HOUSE_MOVING_IN_HOUSE_FROM_CORRIDOR', { floor: this.floor });
    return true;
  }
}

/** From a flat on the ground floor into the street, by which one also comes in. */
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
