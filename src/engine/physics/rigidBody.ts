import { Component } from '../component';
import type { Point } from '../geometry';
import type { Node } from '../node';
import type { Collider } from './collider';
import { type Piece, physics } from './physics';

const isCollider = (part: Component): part is Collider => 'shapes' in part;

export type BodyType = 'static' | 'kinematic' | 'dynamic';

/**
 * Lets a node move by its speed and be stopped by solid colliders. Moving the node by hand or with a tween moves the body too. Lengths are units
 * of the ground on which the node lies, times are seconds, angles degrees.
 */
export class RigidBody extends Component {
  /** `static`: stands still. `kinematic`: moves, and is never stopped. `dynamic`: is stopped and pushed. */
  type: BodyType = 'dynamic';
  /** 1: the body falls. 0 for most bodies, because they are seen from above. */
  gravityScale = 0;
  /** How quickly a body gets slower by itself; 0: never. */
  linearDamping = 0;
  angularDamping = 0;
  /** Whether the body never turns. Walkers stay upright when they touch a wall, but balls and crates turn. */
  fixedRotation = true;
  /** For small fast things, so that they never pass through others between two steps. */
  bullet = false;
  allowSleep = true;
  awakeOnLoad = true;
  /** Solid colliders of this body that are switched on. */
  readonly colliders = new Set<Collider>();
  private piece: Piece | null = null;
  private velocity: Point = { x: 0, y: 0 };
  private turning = 0;

  get linearVelocity(): Point {
    return this.piece ? this.piece.velocity : { ...this.velocity };
  }
  set linearVelocity({ x, y }: Point) {
    this.velocity = { x, y };
    if (this.piece) this.piece.velocity = this.velocity;
  }
  get angularVelocity(): number {
    return this.piece ? this.piece.turning : this.turning;
  }
  set angularVelocity(degrees: number) {
    this.turning = degrees;
    if (this.piece) this.piece.turning = degrees;
  }

  hold(collider: Collider): void {
    this.colliders.add(collider);
    this.reshape();
  }
  drop(collider: Collider): void {
    this.colliders.delete(collider);
    this.reshape();
  }
  /** Has the body's colliders built anew before the next step. */
  reshape(): void {
    if (this.piece) this.piece.stale = true;
  }

  override onEnable(): void {
    this.piece = physics.add(this);
    this.piece.velocity = this.velocity;
    this.piece.turning = this.turning;
  }
  override onDisable(): void {
    if (!this.piece) return;
    this.velocity = this.linearVelocity;
    this.turning = this.angularVelocity;
    physics.remove(this.piece);
    this.piece = null;
  }

  /** Passes the body and its colliders on to the actor, because a body moves the node that it belongs to. */
  override onTakenIn(by: Node): void {
    const { node } = this;
    if (by.getComponent(RigidBody)) return;
    by.angle = node.angle;
    node.angle = 0;
    this.copyTo(by);
    for (const collider of node.getComponents(Component).filter(isCollider)) {
      collider.copyTo(by);
      node.removeComponent(collider);
    }
    node.removeComponent(this);
  }

  /** Copies the body to another node, without its colliders. */
  copyTo(node: Node): RigidBody {
    const { type, gravityScale, linearDamping, angularDamping, fixedRotation, bullet, allowSleep, awakeOnLoad } = this;
    return Object.assign(node.addComponent(RigidBody), {
      type,
      gravityScale,
      linearDamping,
      angularDamping,
      fixedRotation,
      bullet,
      allowSleep,
      awakeOnLoad,
    });
  }
}
