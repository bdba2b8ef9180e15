import type { Point } from '@/engine/geometry';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { aheadAt, type Pose, seenFrom } from '@/world/driving/pose';
import { clamp } from '@/zvframework/tools/data';
import { lengthOf } from '@/zvframework/tools/geometry';
import { isAt, leadsBack, wayTo } from '../streets/lanes';
import { HALF, STOP_LINE } from '../streets/plan';
import type { trafficLight } from '../streets/trafficLight';

/** Map units. `GAP`: between the front bumper and a stop line. `NOSE`: from the middle of the car to that bumper. */
const GAP = 26;
const NOSE = 60;
/** Map units before the middle of a parking place from which on even a slow car brakes. */
const SOON = 160;
/** Map units before a red light within which a standing car has reached the line. */
const WAITS = 60;
/** Share of the braking distance that must be left before a red light: the car then brakes harder. With less it drives on. */
const TOO_LATE = 0.45;
/** With no foot on the gas the car begins to brake this many times earlier, and as much more gently. */
const GENTLE = 2;
export const patienceOf = ({ bActiveAccelerate }: DrivingTest2Car): number => (bActiveAccelerate ? 1 : GENTLE);
/**
 * `MINDS`: map units before a red light within which a press of the gas in a creeping car is meant for the light, also in a queue. `CREEPS`: its
 * highest speed in map units a second.
 */
const [MINDS, CREEPS] = [450, 100] as const;
/** Map units from which on the driver sees that a light is red, or more in a fast car. */
const SIGHT = 1000;
/** Seconds between two presses of the gas that mean: drive on at red. */
const TWICE = 0.7;

/** Returns the map units until the car would stop before a light; NaN if the light isn't on its street. */
export function roomBefore({ node }: trafficLight, car: Pose): number {
  const { along, aside } = seenFrom(car, node);
  return aside > HALF ? Number.NaN : along - STOP_LINE - NOSE - GAP;
}

/** Brakes for the driver: at a red light, and where somebody gets in or out. Only a player who presses the gas twice drives on at red. */
export class OwnFoot {
  /** The car's braking values for an ordinary stop. */
  private readonly hundredBrake: number;
  private readonly brakesBy: number;
  /**
   * `red`: the red light ahead. `bNear`: whether a press of the gas is meant for it. `pressedAt`: second of the last press. `insistsAt`: the light at
   * which the player drives on.
   */
  private red: trafficLight | undefined;
  private bNear = false;
  private pressedAt = Number.NEGATIVE_INFINITY;
  private insistsAt: trafficLight | undefined;
  private get bInsists(): boolean {
    return this.red !== undefined && this.red === this.insistsAt;
  }
  /** Whether a red light is in sight at which the car will stop: then it doesn't overtake others who will stop there too. */
  get bMinds(): boolean {
    return this.red !== undefined && !this.bInsists;
  }
  /** Whether the car stands at the red light, at the line or behind others. */
  get bStands(): boolean {
    return this.bMinds && this.bNear && this.car.curSpeed === 0;
  }
  /** Whether the red light holds the car. */
  bWaits = false;
  /** Seconds of the last frame: a key may be noticed that much later. */
  private hearsAfter = 0;

  constructor(
    private readonly car: DrivingTest2Car,
    private readonly lights: readonly trafficLight[],
    private readonly stops: () => readonly Point[],
  ) {
    this.hundredBrake = car.hundredBrake;
    this.brakesBy = car.brakesBy;
  }

  /** Called when the player presses the gas, at second `at`. Returns whether they have to be told about the light. */
  press(at: number): boolean {
    if (!this.bNear) return false;
    if (at - this.pressedAt < TWICE + this.hearsAfter) this.insist(this.red);
    this.pressedAt = at;
    return !this.bInsists;
  }

  private insist(light: trafficLight | undefined): void {
    if (this.insistsAt) this.insistsAt.bDefied = false;
    this.insistsAt = light;
    if (light) light.bDefied = true;
  }

  brakes(dt: number): boolean {
    this.hearsAfter = dt;
    const { car } = this;
    car.hundredBrake = this.hundredBrake;
    const { way } = this;
    const reach = way * patienceOf(car);
    const ahead = aheadAt(car.body.angle);
    // A car that turns right may go at red.
    const red = car.curSpeed < 0 || car.turnSingleState === 'right' ? undefined : this.lights.find((light) => this.isRed(light, ahead, way));
    this.red = red;
    if (this.insistsAt && (!this.insistsAt.isRedFor(ahead) || roomBefore(this.insistsAt, car.body) < -STOP_LINE)) this.insist(undefined);
    const room = red ? roomBefore(red, car.body) : Number.NaN;
    this.bNear = room <= Math.max(way, car.curSpeed < CREEPS ? MINDS : WAITS);
    this.bWaits = !this.bInsists && room <= Math.max(reach, WAITS);
    // A car that rolls backwards stops as soon as the player leaves the gas.
    if (car.curSpeed < 0) return !car.bActiveAccelerate;
    if (this.bWaits) this.brakeFor(room, way, TOO_LATE);
    return this.bWaits || this.isAtStop(way, reach);
  }
  private isAtStop(way: number, reach: number): boolean {
    const { body, curSpeed } = this.car;
    if (curSpeed <= 0) return false;
    for (const place of this.stops()) {
      const to = wayTo(body, place);
      if (leadsBack(to, body)) {
        if (isAt(place, body)) return true;
        continue;
      }
      // Looks past corners too, or a fast car couldn't stop in time behind one.
      const room = lengthOf(to);
      if (room >= Math.max(reach, SOON)) continue;
      this.brakeFor(room, way);
      return true;
    }
    return false;
  }
  /** Braking distance at the present speed, in map units. */
  get way(): number {
    return this.car.curSpeed ** 2 / (2 * this.brakesBy);
  }
  private isRed(light: trafficLight, ahead: Point, way: number): boolean {
    const room = roomBefore(light, this.car.body);
    return light.isRedFor(ahead) && room >= Math.max(-GAP, TOO_LATE * way - GAP) && room <= Math.max(GENTLE * way, SIGHT);
  }
  /** Brakes as hard as it has to, and as gently as the room allows. */
  private brakeFor(room: number, way: number, hardest = 1): void {
    if (way > 0) this.car.hundredBrake *= clamp(room / way, hardest, patienceOf(this.car));
  }
}
