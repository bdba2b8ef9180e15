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
/** Map units a second of other cars: `SPEED` on the straight, least and most, and `TURNS` round a corner. */
const [SPEED, TURNS] = [[300, 400], 200] as const;
/** Map units a second by which other cars speed up and slow down in a second. */
const [STARTS, BRAKES] = [240, 900] as const;
/** Map units from the taxi, to the side and up. Other cars appear just outside `SIGHT` and are removed outside `FORGOTTEN`. */
const SIGHT = { width: 1500, height: 1000 } as const;
const FORGOTTEN = { width: 2700, height: 2200 } as const;
/**
 * `KNOWS`: map units before a crossing at which a car decides where to go on. `RIGHT_TURN`, `LEFT_TURN`: radius of a turn; left only where a street
 * ends. `TURNS_OFF`: chance to turn right.
 */
const KNOWS = 420;
const [RIGHT_TURN, LEFT_TURN] = [90, 170] as const;
const TURNS_OFF = 0.3;
/** Map units. `KEEPS`: between two bumpers. `ASIDE`: sideways, within which another car is in the same lane. */
const [KEEPS, ASIDE] = [46, 54] as const;
/** Seconds ahead for which other cars work out where the taxi will be, if it comes from another direction. */
const MEETS = [0.4, 0.8] as const;
/**
 * Map units. `SEES`: before a slower car, from which on the taxi follows it. `OUT`: from which on it leaves its lane to overtake. `BACK`: behind that
 * car, where it returns.
 */
const [SEES, OUT, BACK] = [800, 420, 150] as const;
/** Map units to the left of its lane at which the taxi overtakes, between the slower car and oncoming ones. */
const PASSES = 68;
/** Share of another car's speed from which on that car holds the taxi up. */
const SLOWER = 0.9;
/** Share of the cars in the taxi's lane ahead that don't appear, so that the player has to overtake only now and then. */
const AWAY = 0.6;
/** `TOUCHES`: map units within which two cars overlap. `FADES`: opacity that the other one then loses in a second. */
const TOUCHES = { along: 96, aside: 34 } as const;
const FADES = 900;

const isSameWay = (one: { angle: number }, other: { angle: number }): boolean => Math.abs(turnTo(one.angle, other.angle)) < LEFT / 2;

/** Another car in the streets. */
class Other implements Pose {
  x = 0;
  y = 0;
  angle = 0;
  speed = 0;
  usual = 0;
  bAtRed = false;
  /** The lane into which it drives at the next crossing; undefined until it has decided. */
  next: Lane | undefined;

  constructor(readonly node: Node) {}

  enter({ x, y }: Point, angle: number): void {
    this.usual = this.speed = randomFloat(...SPEED);
    this.next = undefined;
    Object.assign(this, { x, y, angle });
    this.node.opacity = 255;
  }
  /** `room`: free map units ahead. */
  drive(dt: number, room: number): void {
    const wanted = Math.min(this.next && this.next.angle !== this.angle ? TURNS : this.usual, Math.sqrt(2 * BRAKES * Math.max(0, room)));
    this.speed = Math.max(Math.min(wanted, this.speed + STARTS * dt), this.speed - 2 * BRAKES * dt);
    const way = this.speed * dt;
    this.turn(way);
    const ahead = aheadAt(this.angle);
    this.x += ahead.x * way;
    this.y += ahead.y * way;
  }
  /** Draws the car only while it is in sight. */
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
      // The crossing is behind the car, so it can decide for the next one.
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
  /** Chooses straight on or right, so that it never crosses the way of oncoming cars; left only where there is nothing else. */
  private choose(): void {
    const lanes = lanesAt(this, KNOWS + LANE, KNOWS);
    const [ahead, right, left] = [0, -LEFT, LEFT].map((by) => laneTo(lanes, this.angle + by));
    if (right || left) this.next = right && (!ahead || random() < TURNS_OFF) ? right : (ahead ?? left);
  }
}

/** Other cars in the streets around the taxi. They keep to their lanes, wait at red lights and for the taxi, and disappear if it touches them. */
export class Traffic {
  readonly others: Other[];
  private readonly fastest: number;
  /** Whether the player overtakes slower cars. */
  private bPasses = false;
  /** `bHeld`: whether a slower car holds the taxi up. `bQueues`: whether that car waits at a red light. */
  bHeld = false;
  bQueues = false;

  constructor(
    private readonly car: DrivingTest2Car,
    ground: Node,
    private readonly lights: readonly trafficLight[],
    /** Returns the customer who crosses the street to the taxi, or null. */
    private readonly walker: () => Point | null,
  ) {
    this.fastest = car.speedMax;
    this.others = LOOKS.map((look) => new Other(carAt(ground, look, FORGOTTEN.width * 9, 0, 0)));
    for (const other of this.others) {
      other.x = FORGOTTEN.width * 9;
      // Above the arrows that lead the way.
      other.node.zIndex = LAYER.flat + 2;
    }
  }

  /** Called when the player presses the gas: a taxi that is held up now overtakes. */
  pass(): void {
    this.bPasses ||= this.bHeld;
  }
  /** Returns the map units by which the taxi leaves its lane to the left. `bRed`: a red light ahead keeps it from overtaking. */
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

  /** Puts another car into a street near the taxi, if there is room. */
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
    // The customer comes from above, so the lane beside the taxi stays free.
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

  /** Slows the taxi down behind a slower car until the player wants to overtake. */
  private follow(bRed: boolean): number {
    const { car } = this;
    const mates = this.others
      .filter((other) => isSameWay(other, car.body))
      // Seen from the other car, because the taxi may point aside.
      .map((other) => ({ other, ...seenFrom(other, car.body) }))
      .map(({ other, along, aside }) => ({ other, along: -along, aside }))
      .filter(({ along, aside }) => aside < LANE + ASIDE / 2 && along > -BACK && along < SEES);
    const bBeside = mates.some(({ along }) => Math.abs(along) < CAR.length + KEEPS);
    this.bPasses &&= mates.length > 0 && (bBeside || !bRed);
    const next = this.bPasses ? undefined : mates.filter(({ along }) => along > 0).sort((a, b) => a.along - b.along)[0];
    this.bHeld = this.bQueues = false;
    car.speedMax = this.fastest;
    if (next) {
      // A taxi that drives slowly itself isn't held up.
      this.bHeld = car.curSpeed >= SLOWER * next.other.speed;
      this.bQueues = next.other.bAtRed && next.along < 2 * CAR.length;
      const room = Math.max(0, next.along - CAR.length - KEEPS);
      const most = Math.sqrt(next.other.speed ** 2 + 2 * car.brakesBy * room);
      car.speedMax = Math.min(this.fastest, 3600 * car.convertPixelsToKilometers(most));
    }
    return this.bPasses && mates.some(({ along }) => along < OUT) ? PASSES : 0;
  }
}
