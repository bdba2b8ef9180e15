/*
 * Slides the two leaves of a gate apart and together, on a message or when the guard's node
 * touches its collider. Others ask for a gate by number through `MsgHandler` and wait until
 * `bOpen` tells them that the leaves have arrived.
 */
import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import type { Collider } from '@/engine/physics/collider';
import { stopTweens, tween } from '@/engine/tween';
import { MsgHandler } from '@/zvframework/MsgHandler';

/** Name of the guard's node, for which the gates open by themselves. */
export const GUARD = 'CC_nodeRole';
const WIDE = 46;
const SECONDS = 0.5;

/** A gate with two sliding leaves. */
export class SecurityPostDoor extends Component {
  leftDoor!: Node;
  rightDoor!: Node;
  doorId = 1;
  bOpen = false;
  /**
   * Resting places of the leaves, taken once at the start. Targets are counted from here and not
   * from the present position, so a glide that is interrupted halfway can't shift the gate.
   */
  private closed = { left: 0, right: 0 };

  override start(): void {
    this.closed = { left: this.leftDoor.x, right: this.rightDoor.x };
    MsgHandler.registerListeners(this, {
      SECURITY_OPEN_DOOR: (doorId?: number) => this.openDoor(doorId),
      SECURITY_CLOSE_DOOR: (doorId?: number) => this.closeDoor(doorId),
    });
  }
  /** Opens the gate with this number, or all gates for 0. */
  openDoor(doorId = 0): void {
    if (doorId === 0 || doorId === this.doorId) this.glide(WIDE, true);
  }
  closeDoor(doorId = 0): void {
    if (doorId === 0 || doorId === this.doorId) this.glide(0, false);
  }
  private glide(apart: number, bOpen: boolean): void {
    // Also drops the pending callback of the former glide, which would otherwise set `bOpen` to an
    // outdated value.
    stopTweens(this.leftDoor);
    stopTweens(this.rightDoor);
    tween(this.leftDoor)
      .to(SECONDS, { x: this.closed.left - apart })
      .start();
    tween(this.rightDoor)
      .to(SECONDS, { x: this.closed.right + apart })
      .call(() => {
        this.bOpen = bOpen;
      })
      .start();
  }

  onCollisionEnter(other: Collider): void {
    if (other.node.name === GUARD) this.openDoor(this.doorId);
  }
  onCollisionExit(other: Collider): void {
    if (other.node.name === GUARD) this.closeDoor(this.doorId);
  }
}
