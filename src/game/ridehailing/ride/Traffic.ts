import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { CAR } from '@/world/driving/carNode';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { carAt, LAYER } from '@/world/driving/ground';
import { aheadAt, type Pose, seenFrom } from '@/world/driving/pose';
import { random, randomFloat, randomOne } from '@/zvframework/tools/random';
import { alongStreet, LANE, type Lane, LEFT, lanesAt, laneTo, turnTo } from '../streets/lanes';
import { ALONG, UP } from '../streets/plan';
import type { trafficLight } from '../streets/trafficLight';
import { roomBefore } from './OwnFoot';

const LOOKS = ['bodyRed', 'bodyYellow', 'bodyGreen', 'bodyPink', 'bodySand'] as const;
/** Units a second: on the straight, and round a corner. */
const [SPEED, TURNS] = [[300, 400], 200] as const;
/** What a second adds to them, and takes off. */
const [STARTS, BRAKES] = [240, 900] as const;
/** Where they come into the streets round the taxi, just out of sight, and where they are forgotten: units to the side, and up. */
const SIGHT = { width: 1500, height: 1000 } as const;
const FORGOTTEN = { width: 2700, height: 2200 } as const;
/** Before a crossing one knows where to go on; radius of a turn to the right, and of one to the left, where a street ends. */
const KNOWS = 420;
const [RIGHT_TURN, LEFT_TURN] = [90, 170] as const;
const TURNS_OFF = 0.3;
/** Between two bumpers, and from the middle of one lane to another car in it at most. */
const [KEEPS, ASIDE] = [46, 54] as const;
/** Seconds after which they meet a taxi that comes from somewhere else. */
const MEETS = [0.4, 0.8] as const;
/** Units before a slower car at which the taxi's driver sees that he has to go past, and leaves his lane for it; and behind its middle, where he comes back. */
const [SEES, OUT, BACK] = [800, 420, 150] as const;
/** And how far to the left of it he drives then: between that one and whoever comes towards him. */
const PASSES = 68;
/** Share of another one's speed from which on the taxi comes nearer, or would. */
const SLOWER = 0.9;
/** So many of those who would drive before the taxi stay away: he has to go past somebody now and then, not all the time. */
const AWAY = 0.6;
/** Two cars lie over one another, and how soon the other one is gone then. */
const TOUCHES = { along: 96, aside: 34 } as const;
const FADES = 900;

const isSameWay = (one: { angle: number }, other: { angle: number }): boolean => Math.abs(turnTo(one.angle, other.angle)) < LEFT / 2;

/** Somebody else on his way through the town. */
class Other implements Pose {
  x = 0;
  y = 0;
  angle = 0;
  speed = 0;
  usual = 0;
  bAtRed = false;
  /** Where he goes on at the next crossing. */
  next: Lane | undefined;

  constructor(readonly node: Node) {}

  enter({ x, y }: Point, angle: number): void {
    this.usual = this.speed = randomFloat(...SPEED);
    this.next = undefined;
    Object.assign(this, { x, y, angle });
    this.node.opacity = 255;
  }
  /** `room`: units that are free before him. */
  drive(dt: number, room: number): void {
    const wanted = Math.min(this.next && this.next.angle !== this.angle ? TURNS : this.usual, Math.sqrt(2 * BRAKES * Math.max(0, room)));
    this.speed = Math.max(Math.min(wanted, this.speed + STARTS * dt), this.speed - 2 * BRAKES * dt);
    const way = this.speed * dt;
    this.turn(way);
    const ahead = aheadAt(this.angle);
    this.x += ahead.x * way;
    this.y += ahead.y * way;
  }
  /** Whoever is out of sight is not drawn. */
  show(bSeen: boolean): void {
    this.node.active = bSeen;
    if (!bSeen) return;
    this.node.setPosition(this.x, this.y);
    for (const part of this.node.children) part.angle = this.angle;
  }
  private turn(way: number): void {
    const { next } = this;
    if (!next) this.choose();
    else if (next.angle === this.angle) {
      // Behind the crossing there is another one.
      if (lanesAt(this, 0, KNOWS).length === 2) this.next = undefined;
    } else {
      const bAlong = Math.abs(next.angle) === LEFT;
      const off = turnTo(this.angle, next.angle);
      const radius = off < 0 ? RIGHT_TURN : LEFT_TURN;
      const ahead = aheadAt(this.angle);
      const far = bAlong ? (next.at - this.y) * ahead.y : (next.at - this.x) * ahead.x;
      if (Math.abs(off) === LEFT && far > radius) return;
      const by = (way / radius / Math.PI) * 180;
      if (Math.abs(off) > by) this.angle += Math.sign(off) * by;
      else Object.assign(this, { angle: next.angle, [bAlong ? 'y' : 'x']: next.at });
    }
  }
  /** Straight on or to the right, so that he never crosses the way of somebody who comes towards him. */
  private choose(): void {
    const lanes = lanesAt(this, KNOWS + LANE, KNOWS);
    const [ahead, right, left] = [0, -LEFT, LEFT].map((by) => laneTo(lanes, this.angle + by));
    if (right || left) this.next = right && (!ahead || random() < TURNS_OFF) ? right : (ahead ?? left);
  }
}

/** Other cars in the streets round the taxi. They keep to their lanes, wait at red and for the taxi, and whoever is touched all the same makes room. */
export class Traffic {
  readonly others: Other[];
  private readonly fastest: number;
  /** The driver goes past whoever is slower than he. */
  private bPasses = false;
  /** A slower car holds him, or one that waits at red. */
  bHeld = false;
  bQueues = false;

  constructor(
    private readonly car: DrivingTest2Car,
    ground: Node,
    private readonly lights: readonly trafficLight[],
    /** Who comes across the street to the taxi. */
    private readonly walker: () => Point | null,
  ) {
    this.fastest = car.speedMax;
    this.others = LOOKS.map((look) => new Other(carAt(ground, look, FORGOTTEN.width * 9, 0, 0)));
    for (const other of this.others) {
      other.x = FORGOTTEN.width * 9;
      // Over the arrows that lead the way.
      other.node.zIndex = LAYER.flat + 2;
    }
  }

  /** He steps on the gas. */
  pass(): void {
    this.bPasses ||= this.bHeld;
  }
  /** Units by which the taxi leaves its lane to the left; not where red holds it. */
  update(dt: number, bRed = false): number {
    const { body } = this.car;
    for (const other of this.others) {
      const [dx, dy] = [Math.abs(other.x - body.x), Math.abs(other.y - body.y)];
      if (dx > FORGOTTEN.width || dy > FORGOTTEN.height || other.node.opacity === 0) this.place(other);
      else other.drive(dt, this.roomOf(other));
      other.show(dx < SIGHT.width && dy < SIGHT.height);
      const { along, aside } = seenFrom(other, body);
      const bTouched = Math.abs(along) < TOUCHES.along && aside < TOUCHES.aside;
      if (bTouched || other.node.opacity < 255) other.node.opacity = Math.max(0, other.node.opacity - FADES * dt);
    }
    return this.follow(bRed);
  }

  /** Somewhere on the taxi's way, if there is room just now. */
  private place(other: Other): void {
    const { body } = this.car;
    const bAlong = random() < 0.6;
    const street = randomOne(bAlong ? ALONG : UP)!;
    const angle = randomOne(bAlong ? [LEFT, -LEFT] : [0, 2 * LEFT])!;
    const side = LANE * (angle === 0 || angle === LEFT ? 1 : -1);
    const from = (at: number, sight: number, to: number) => at + randomOne([-1, 1])! * randomFloat(sight, to);
    const point = bAlong
      ? { x: from(body.x, SIGHT.width, FORGOTTEN.width - 300), y: street + side }
      : { x: street + side, y: from(body.y, SIGHT.height, FORGOTTEN.height - 300) };
    const [dx, dy] = [point.x - body.x, point.y - body.y];
    const bNear = Math.abs(dx) < FORGOTTEN.width && Math.abs(dy) < FORGOTTEN.height && seenFrom(body, point).along > 0;
    const bBefore = angle === alongStreet(body) && Math.abs(bAlong ? dy : dx) < 2 * LANE;
    if (bBefore && random() < AWAY) return;
    const bFree =
      lanesAt({ ...point, angle }, KNOWS, 0).length === 2 && this.others.every((one) => Math.hypot(one.x - point.x, one.y - point.y) > 700);
    if (bNear && bFree) other.enter(point, angle);
  }

  private roomOf(other: Other): number {
    const ahead = aheadAt(other.angle);
    const { body, curSpeed } = this.car;
    const goes = aheadAt(body.angle);
    const soon = isSameWay(other, body) ? [] : MEETS.map((time) => ({ x: body.x + goes.x * curSpeed * time, y: body.y + goes.y * curSpeed * time }));
    const cars: Point[] = [...this.others.filter((one) => one !== other), body, ...soon];
    const walker = this.walker();
    // He comes from above: the lane beside the taxi is his.
    if (walker) cars.push({ x: walker.x, y: body.y + 2 * LANE });
    const rooms = cars.map((one) => {
      const { along, aside } = seenFrom(other, one);
      return along > 0 && aside < ASIDE ? along - CAR.length - KEEPS : Number.POSITIVE_INFINITY;
    });
    const red = this.lights.filter((light) => light.isRedFor(ahead)).map((light) => roomBefore(light, other));
    const line = Math.min(...red.filter((room) => room > -KEEPS));
    other.bAtRed = line < KEEPS;
    return Math.min(line, ...rooms);
  }

  /** Behind a slower car the taxi is as slow, until its driver wants to go past. */
  private follow(bRed: boolean): number {
    const { car } = this;
    const mates = this.others
      .filter((other) => isSameWay(other, car.body))
      // The taxi may look aside.
      .map((other) => ({ other, ...seenFrom(other, car.body) }))
      .map(({ other, along, aside }) => ({ other, along: -along, aside }))
      .filter(({ along, aside }) => aside < LANE + ASIDE / 2 && along > -BACK && along < SEES);
    const bBeside = mates.some(({ along }) => Math.abs(along) < CAR.length + KEEPS);
    this.bPasses &&= mates.length > 0 && (bBeside || !bRed);
    const next = this.bPasses ? undefined : mates.filter(({ along }) => along > 0).sort((a, b) => a.along - b.along)[0];
    this.bHeld = this.bQueues = false;
    car.speedMax = this.fastest;
    if (next) {
      // Whoever drives slowly himself has nobody to go past.
      this.bHeld = car.curSpeed >= SLOWER * next.other.speed;
      this.bQueues = next.other.bAtRed && next.along < 2 * CAR.length;
      const room = Math.max(0, next.along - CAR.length - KEEPS);
      const most = Math.sqrt(next.other.speed ** 2 + 2 * car.brakesBy * room);
      car.speedMax = Math.min(this.fastest, 3600 * car.convertPixelsToKilometers(most));
    }
    return this.bPasses && mates.some(({ along }) => along < OUT) ? PASSES : 0;
  }
}
