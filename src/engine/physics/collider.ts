import { Component, type ComponentClass } from '../component';
import { boundsOf, type Point, type Rect } from '../geometry';
import type { Node } from '../node';
import { type ContactListener, collisions } from './collisions';
import { RigidBody } from './rigidBody';
import { convexPieces, moved, type Shape, shapeContains, shapesMeet } from './shape';

let last = 0;

/**
 * An outline on a node. Usually it only reports where it overlaps other colliders. A `solid` collider belongs to the node's rigid body, or is a wall
 * if the node has none. Contacts are reported to all components of the node, and to the collider itself: `collider.onCollisionEnter = (other) => …`.
 */
export abstract class Collider extends Component implements ContactListener {
  readonly id = ++last;
  tag = 0;
  offset: Point = { x: 0, y: 0 };
  /** For solid colliders: reports contacts, but stops nothing. */
  sensor = false;
  density = 1;
  friction = 0.2;
  /** Part of the speed that is left after a bounce, 0–1. */
  restitution = 0;

  onCollisionEnter?: ContactListener['onCollisionEnter'];
  onCollisionStay?: ContactListener['onCollisionStay'];
  onCollisionExit?: ContactListener['onCollisionExit'];
  onBeginContact?: ContactListener['onBeginContact'];
  onStayContact?: ContactListener['onStayContact'];
  onEndContact?: ContactListener['onEndContact'];

  private made: { of: readonly unknown[]; shapes: Shape[] } | null = null;
  /** All values on which the outline depends. */
  protected abstract get measures(): readonly unknown[];
  protected abstract cut(): Shape[];
  /** Convex pieces in the node's space. The list stays the same until the outline changes. */
  get shapes(): Shape[] {
    const { measures } = this;
    if (!this.made?.of.every((measure, i) => measure === measures[i])) this.made = { of: measures, shapes: this.cut() };
    return this.made!.shapes;
  }

  /** Convex pieces in world space. */
  get worldShapes(): Shape[] {
    const matrix = this.node.worldMatrix;
    return this.shapes.map((shape) => moved(shape, matrix));
  }
  /** The upright rectangle around the outline, in world space. */
  get worldBounds(): Rect {
    const reach = ({ x, y }: Point, radius: number) => [-radius, radius].map((by) => ({ x: x + by, y: y + by }));
    return boundsOf(this.worldShapes.flatMap((shape) => ('points' in shape ? shape.points : reach(shape.centre, shape.radius))));
  }
  /** Whether a world point lies inside. The collider needn't be in the scene. */
  containsPoint(world: Point): boolean {
    return this.worldShapes.some((shape) => shapeContains(shape, world));
  }
  /** Whether two outlines overlap now. They needn't be in the scene. */
  overlaps(other: Collider): boolean {
    const others = other.worldShapes;
    return this.worldShapes.some((shape) => others.some((one) => shapesMeet(shape, one)));
  }

  private _solid = false;
  get solid(): boolean {
    return this._solid;
  }
  /** Can be changed while the collider is in the scene. */
  set solid(solid: boolean) {
    if (solid === this._solid) return;
    if (this._running) this.onDisable();
    this._solid = solid;
    if (this._running) this.onEnable();
  }

  private body: RigidBody | null = null;

  override onEnable(): void {
    if (!this.solid) {
      collisions.add(this);
      return;
    }
    this.body = this.node.getComponent(RigidBody);
    if (!this.body) {
      this.body = this.node.addComponent(RigidBody);
      this.body.type = 'static';
    }
    this.body.hold(this);
  }
  override onDisable(): void {
    if (this.solid) this.body?.drop(this);
    else collisions.remove(this);
  }
  /** Applies changed settings of a solid collider. Switching it off and on does the same. */
  apply(): void {
    this.body?.reshape();
  }

  /** Copies this collider to another node. */
  copyTo(node: Node): this {
    const copy = node.addComponent(this.constructor as ComponentClass) as this;
    copy.enabled = false;
    const { tag, offset, solid, sensor, density, friction, restitution } = this;
    Object.assign(copy, { tag, offset: { ...offset }, solid, sensor, density, friction, restitution });
    this.copyShape(copy);
    copy.enabled = this.enabled;
    return copy;
  }
  protected abstract copyShape(copy: this): void;
}

export class BoxCollider extends Collider {
  size = { width: 100, height: 100 };

  protected override get measures(): readonly unknown[] {
    return [this.offset.x, this.offset.y, this.size.width, this.size.height];
  }
  protected override cut(): Shape[] {
    const { x, y } = this.offset;
    const [w, h] = [this.size.width / 2, this.size.height / 2];
    return [
      {
        points: [
          { x: x - w, y: y - h },
          { x: x + w, y: y - h },
          { x: x + w, y: y + h },
          { x: x - w, y: y + h },
        ],
      },
    ];
  }
  protected override copyShape(copy: this): void {
    copy.size = { ...this.size };
  }
}

export class CircleCollider extends Collider {
  radius = 50;

  protected override get measures(): readonly unknown[] {
    return [this.offset.x, this.offset.y, this.radius];
  }
  protected override cut(): Shape[] {
    return [{ centre: { ...this.offset }, radius: this.radius }];
  }
  protected override copyShape(copy: this): void {
    copy.radius = this.radius;
  }
}

/** Any outline that doesn't cross itself. To change it, set a new list. */
export class PolygonCollider extends Collider {
  points: readonly Point[] = [];

  protected override get measures(): readonly unknown[] {
    return [this.offset.x, this.offset.y, this.points];
  }
  protected override cut(): Shape[] {
    const { x, y } = this.offset;
    return convexPieces(this.points).map((piece) => moved(piece, { a: 1, b: 0, c: 0, d: 1, e: x, f: y }));
  }
  protected override copyShape(copy: this): void {
    copy.points = this.points;
  }
}
