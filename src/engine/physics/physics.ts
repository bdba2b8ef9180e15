import { type Body, Circle, type Contact as Crossing, type Fixture, Polygon, Settings, Vec2, World } from 'planck';
import { engine } from '../engine';
import { apply, type Matrix, type Point, unapply } from '../geometry';
import type { Node } from '../node';
import type { Collider } from './collider';
import { type Contact, pairKey, tell } from './collisions';
import { groundOf, Place } from './place';
import type { RigidBody } from './rigidBody';
import { moved } from './shape';

/**
 * Units that the simulation counts as a metre. It works best for things between the size of a hand and that of a lorry, and allows speeds of up to
 * 3,800 units per second.
 */
Settings.lengthUnitsPerMeter = 32;
const GRAVITY = 320;
const STEP = 1 / 60;
const DEGREE = Math.PI / 180;

/** A body in the simulation, and the node that it moves. */
export class Piece {
  /** Whether the body's colliders have changed. */
  stale = true;
  readonly body: Body;
  private readonly place: Place;
  private angle = 0;
  /** The node's scale and mirroring, which change the shape of the colliders. */
  private form: Matrix = { a: 1, b: 0, c: 0, d: 1, e: 0, f: 0 };

  constructor(
    readonly owner: RigidBody,
    readonly space: Space,
  ) {
    this.place = new Place(owner.node);
    this.body = space.world.createBody({ type: owner.type, awake: owner.awakeOnLoad });
    this.take();
  }

  get velocity(): Point {
    const { x, y } = this.body.getLinearVelocity();
    return { x, y };
  }
  set velocity({ x, y }: Point) {
    this.takeType();
    this.body.setLinearVelocity(new Vec2(x, y));
  }
  get turning(): number {
    return this.body.getAngularVelocity() / DEGREE;
  }
  set turning(degrees: number) {
    this.takeType();
    this.body.setAngularVelocity(degrees * DEGREE);
  }

  /** Sets the body's type before its speed, because a static body takes none. */
  private takeType(): void {
    if (this.body.getType() !== this.owner.type) this.body.setType(this.owner.type);
  }

  /** Passes the node's settings to the body, and its place if the game has moved the node. */
  take(): void {
    const { owner, body, place } = this;
    this.takeType();
    body.setGravityScale(owner.gravityScale);
    body.setLinearDamping(owner.linearDamping);
    body.setAngularDamping(owner.angularDamping);
    if (body.isFixedRotation() !== owner.fixedRotation) body.setFixedRotation(owner.fixedRotation);
    body.setBullet(owner.bullet);
    if (body.isSleepingAllowed() !== owner.allowSleep) body.setSleepingAllowed(owner.allowSleep);
    if (place.look()) {
      const { a, b, c, d, e, f } = place.matrix;
      // A mirrored node isn't turned: its colliders are mirrored instead.
      const turn = a * d - b * c < 0 ? Math.atan2(-c, d) : Math.atan2(b, a);
      body.setTransform(new Vec2(e, f), turn);
      this.angle = turn;
      if (owner.type !== 'static') body.setAwake(true);
      const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
      const form = { a: cos * a + sin * b, b: cos * b - sin * a, c: cos * c + sin * d, d: cos * d - sin * c, e: 0, f: 0 };
      if ((['a', 'b', 'c', 'd'] as const).some((part) => Math.abs(form[part] - this.form[part]) > 1e-3)) {
        this.form = form;
        this.stale = true;
      }
    }
    if (this.stale) this.build();
  }

  /** Passes the place of the body to the node. */
  give(): void {
    const { owner, body, place } = this;
    const { x, y } = body.getPosition();
    const angle = body.getAngle();
    const { e, f } = place.matrix;
    if (owner.type === 'static' || (x === e && y === f && angle === this.angle)) return;
    const { node } = owner;
    const { a, b, c, d } = place.parent;
    const at = unapply(place.parent, { x, y });
    node.setPosition(at.x, at.y);
    if (angle !== this.angle) node.angle += ((a * d - b * c < 0 ? -1 : 1) * (angle - this.angle)) / DEGREE;
    this.angle = angle;
    place.look();
  }

  private build(): void {
    const { owner, body, form } = this;
    this.stale = false;
    for (let fixture = body.getFixtureList(), next: Fixture | null; fixture; fixture = next) {
      next = fixture.getNext();
      body.destroyFixture(fixture);
    }
    for (const collider of owner.colliders) {
      for (const shape of collider.shapes.map((one) => moved(one, form))) {
        const solid = 'radius' in shape ? new Circle(new Vec2(shape.centre.x, shape.centre.y), shape.radius) : outline(shape.points);
        if (!solid) continue;
        body.createFixture({
          shape: solid,
          density: collider.density,
          friction: collider.friction,
          restitution: collider.restitution,
          isSensor: collider.sensor,
          userData: collider,
        });
      }
    }
  }
}

/** Returns an outline for the simulation; null for slivers without area, because the simulation would make large boxes of them. */
function outline(points: readonly Point[]): Polygon | null {
  const area = points.reduce((sum, { x, y }, i) => {
    const next = points[(i + 1) % points.length]!;
    return sum + x * next.y - next.x * y;
  }, 0);
  return Math.abs(area) < 1 ? null : new Polygon(points.map(({ x, y }) => new Vec2(x, y)));
}

interface Meeting {
  pair: [Collider, Collider];
  /** Number of contacts between convex pieces, because a collider can consist of several pieces. */
  count: number;
  /** Point of contact, in the space of the ground. */
  at: Point;
  told: boolean;
}

/** The simulation of all bodies on one ground (`groundOf`). */
class Space {
  readonly world = new World({ gravity: new Vec2(0, -GRAVITY), allowSleep: true });
  readonly pieces = new Set<Piece>();
  private readonly meetings = new Map<number, Meeting>();
  private news: { meeting: Meeting; begins: boolean }[] = [];

  constructor(readonly ground: Node) {
    this.world.on('begin-contact', (crossing) => this.begin(crossing));
    this.world.on('end-contact', (crossing) => this.end(crossing));
  }

  get isIdle(): boolean {
    return this.pieces.size === 0 && this.news.length === 0;
  }

  step(steps: number): void {
    for (const piece of this.pieces) piece.take();
    for (let i = 0; i < steps; i++) this.world.step(STEP);
    if (steps > 0) for (const piece of this.pieces) piece.give();
    this.report();
  }

  private begin(crossing: Crossing): void {
    const pair = collidersOf(crossing);
    const key = pairKey(...pair);
    const known = this.meetings.get(key);
    if (known) {
      known.count++;
      return;
    }
    const points = crossing.getWorldManifold(null)?.points;
    const { x, y } = points?.[0] ?? crossing.getFixtureA().getBody().getPosition();
    const meeting: Meeting = { pair, count: 1, at: { x, y }, told: false };
    this.meetings.set(key, meeting);
    this.news.push({ meeting, begins: true });
  }
  private end(crossing: Crossing): void {
    const key = pairKey(...collidersOf(crossing));
    const meeting = this.meetings.get(key);
    if (!meeting || --meeting.count > 0) return;
    this.meetings.delete(key);
    this.news.push({ meeting, begins: false });
  }

  /** Reports contacts after the steps, so that listeners may change the bodies. */
  private report(): void {
    if (this.news.length === 0 && this.meetings.size === 0) return;
    const news = this.news;
    this.news = [];
    const lasting = [...this.meetings.values()].filter(({ told }) => told);
    for (const { meeting, begins } of news) {
      // A listener of an earlier contact may have removed one of the two colliders. Then this contact is never reported.
      if (begins) meeting.told = meeting.pair.every(({ isValid }) => isValid);
      if (meeting.told) this.say(meeting, begins ? 'onBeginContact' : 'onEndContact');
    }
    for (const meeting of lasting) if (meeting.count > 0) this.say(meeting, 'onStayContact');
  }
  private say({ pair: [a, b], at }: Meeting, what: 'onBeginContact' | 'onStayContact' | 'onEndContact'): void {
    const contact: Contact = { point: apply(this.ground.worldMatrix, at) };
    tell(a, (listener) => listener[what]?.(contact, a, b));
    tell(b, (listener) => listener[what]?.(contact, b, a));
  }
}

const collidersOf = (crossing: Crossing): [Collider, Collider] => [
  crossing.getFixtureA().getUserData() as Collider,
  crossing.getFixtureB().getUserData() as Collider,
];

export interface RayHit {
  collider: Collider;
  /** In world space. */
  point: Point;
  /** Direction away from the surface, one unit long. */
  normal: Point;
}

/** Moves all rigid bodies, and stops them at walls. Costs nothing while there are none. */
class Physics {
  enabled = true;
  private readonly spaces = new Map<Node, Space>();
  private owed = 0;

  add(owner: RigidBody): Piece {
    const ground = groundOf(owner.node);
    let space = this.spaces.get(ground);
    if (!space) this.spaces.set(ground, (space = new Space(ground)));
    const piece = new Piece(owner, space);
    space.pieces.add(piece);
    return piece;
  }
  remove(piece: Piece): void {
    piece.space.pieces.delete(piece);
    piece.space.world.destroyBody(piece.body);
  }

  /**
   * Moves the simulation on in steps of equal length, so that the same game runs alike on every machine. A frame of about that length is always one
   * step.
   */
  step(dt: number): void {
    if (!this.enabled || this.spaces.size === 0) {
      this.owed = 0;
      return;
    }
    this.owed += dt;
    const steps = Math.max(0, Math.round(this.owed / STEP));
    this.owed -= steps * STEP;
    for (const [ground, space] of this.spaces) {
      space.step(steps);
      if (space.isIdle) this.spaces.delete(ground);
    }
  }

  /** Returns all walls on this node's ground: solid colliders that never move. */
  standing(on: Node): Collider[] {
    const pieces = [...(this.spaces.get(groundOf(on))?.pieces ?? [])];
    return pieces.flatMap(({ owner }) => (owner.type === 'static' ? [...owner.colliders] : [])).filter(({ sensor }) => !sensor);
  }

  /** Returns the nearest solid collider between two world points, on this node's ground. Sensors let the ray pass. */
  rayCast(from: Point, to: Point, on: Node, accept: (collider: Collider) => boolean = () => true): RayHit | null {
    const space = this.spaces.get(groundOf(on));
    if (!space || (from.x === to.x && from.y === to.y)) return null;
    for (const piece of space.pieces) piece.take();
    const matrix = space.ground.worldMatrix;
    const [start, end] = [unapply(matrix, from), unapply(matrix, to)];
    let hit: RayHit | null = null;
    space.world.rayCast(new Vec2(start.x, start.y), new Vec2(end.x, end.y), (fixture, point, normal, fraction) => {
      const collider = fixture.getUserData() as Collider;
      if (fixture.isSensor() || !accept(collider)) return -1;
      hit = { collider, point: apply(matrix, point), normal: { x: normal.x, y: normal.y } };
      return fraction;
    });
    return hit;
  }
}

export const physics = new Physics();

engine.addMover('physics', (dt) => physics.step(dt));
