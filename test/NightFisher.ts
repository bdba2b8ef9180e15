import type { vCataclysm3FishingDialog } from '@/game/boat/views/vCataclysm3FishingDialog';

type Trip = vCataclysm3FishingDialog['trip'];
type Fish = Trip['cata3Fishes'][number];

const SWINGS = 3;
const FIGHTS = 6;
/** Seconds for which the player remembers a fish that the light has shown. */
const MEMORY = 8;
const REACTS = 0.2;
/** Taps a second, with both thumbs. */
const TAPS = 5;

/**
 * Fishes from the boat at night. `bThinks`: also aims at fish in the dark, at the place where they will be. Otherwise only at fish that can be seen.
 */
export class NightFisher {
  private readonly seen = new Map<Fish, number>();
  private time = 0;
  private untilTap = 0;
  private waits = 0;

  constructor(
    private readonly trip: Trip,
    private readonly bThinks: boolean,
  ) {}

  fish(dt: number): void {
    const { trip } = this;
    this.time += dt;
    for (const one of trip.cata3Fishes) if (trip.lights.isSeen(one)) this.seen.set(one, this.time);
    this.untilTap -= dt;
    if (trip.state === FIGHTS && this.untilTap <= 0) {
      this.untilTap = 1 / TAPS;
      trip.tug();
    }
    // The delay between seeing a fish and pressing the button.
    this.waits = trip.state === SWINGS && trip.cata3Fishes.some((one) => this.isWorthIt(one)) ? this.waits + dt : Math.max(0, this.waits - dt);
    if (this.waits >= REACTS) {
      this.waits = 0;
      trip.shoot();
    }
  }
  private isWorthIt(one: Fish): boolean {
    const since = this.time - (this.seen.get(one) ?? Number.NEGATIVE_INFINITY);
    if (one.bOver || since > (this.bThinks ? MEMORY : 0.2)) return false;
    const turn = (this.trip.curHookAngle * Math.PI) / 180;
    const depth = 122 - one.y;
    const length = depth / Math.cos(turn);
    const wait = (length - 84) / 100;
    const x = one.x + (this.bThinks ? this.speedOf(one) * wait : 0);
    return wait > 0 && Math.abs(this.trip.ship.x + length * Math.sin(turn) - x) < one.shadowConfig.reach * 0.6;
  }
  private speedOf(one: Fish): number {
    return one.shadowConfig.speed * (one as unknown as { side: number }).side;
  }
}
