import type { Point } from '@/engine/geometry';

/** Why the player is taken out of what he does in the world. */
export type TripEnd = 'night' | 'hospital' | 'teleport' | 'leave';

/** What the player is at, as far as his screen is concerned: each situation has buttons of its own. The strongest first. */
const HUD_STATES = [
  'bPerforming',
  'bGuiding',
  'bDigOre',
  'bMuseumShow',
  'bAtGala',
  'bInCollapseArea',
  'bGoSea',
  'bDecoratePark',
  'bCleanStreet',
  'bFishing',
  'bShooting',
  'bSecurityGuard',
  'bDelivery',
  'isLeafleting',
  'bDriving',
  'bDigTreasure',
  'bNearRiver',
  'bStayInFarm',
  'bStayInRanch',
  'bRaisePig',
  'bDefault',
] as const;
export type HudState = (typeof HUD_STATES)[number];

interface TripDeed {
  icon: string;
  says: string;
  run(): void;
}
/**
 * Something that keeps the player busy in the streets without a screen of its own: a patrol, an outing, a ride, a field. It says which buttons he
 * needs for it and what waits for its end, such as other work, the clock, the night, or who wants to speak.
 * @piece street
 */
export interface Trip {
  name: string;
  isOn(): boolean;
  /** Only for work: why nothing else can be begun now, such as "你正在送外卖!" */
  tip?: string;
  /** What the player loses when he ends it now; '' for nothing. */
  tellLoss?(): string;
  /** What he loses when he spends so many minutes of the game on something else meanwhile; '' for nothing. */
  tellMissed?(minutes: number): string;
  /** Which buttons it needs. */
  hud?: HudState;
  /** The person or thing that the player is after meanwhile: his large button serves it before all others. */
  seeks?(whom: Readonly<Point>): boolean;
  /** What changes hands in place of a talk, as soon as he is led to whom he is after, or presses the large button there. */
  deedWith?(whom: Readonly<Point>): TripDeed | undefined;
  /**
   * The game's clock stands while this trip is on, as for who sits before a stage. With `bWantsQuiet` nobody asks or tells the player anything, as
   * while he aims.
   * @piece street
   */
  bHoldsClock?: true;
  /** Questions and news wait until it is over. */
  bWantsQuiet?: true;
  /** He has to see the street: what the town offers at the edge, new stamps, and small talk, come back afterwards, and signs of whom he is not after as he stands about. */
  bLooksAhead?: true;
  /** How high messages stand meanwhile, from the middle of the screen, where below the clock they would cover what he looks at. */
  tipsAt?: number;
  /** It takes him somewhere: whoever wants to ask him something waits until he stands about, as for a walker. */
  bUnderWay?: true;
  /** Whether it needs nothing of him on the way just now: then he gets on as quickly as without it. */
  isIdle?(): boolean;
  /** The night waits for it. */
  bHoldsNight?: true;
  /** How people speak to him meanwhile. */
  bubble?: 'pink';
  /** Ends it, with what it has earned so far. What goes on through a reason does nothing then. */
  end?(reason: TripEnd): void;
}

/**
 * All trips of the game, one line a feature, from a file of its `world/` folder:
 * `trips.add({ name: 'patrol', isOn: () => game.mgrSecurityGuard.isWorking(), tip: '你正在当保安!', hud: 'bSecurityGuard', end: … })`.
 */
class Trips {
  private readonly all = new Map<string, Trip>();
  /** Trips that have a say in something. The street asks in every frame, and about most things only a few trips care. */
  private readonly having = new Map<keyof Trip, readonly Trip[]>();

  add(trip: Trip): void {
    this.all.set(trip.name, trip);
    this.having.clear();
  }
  private with(say: keyof Trip): readonly Trip[] {
    let trips = this.having.get(say);
    if (!trips) {
      trips = [...this.all.values()].filter((trip) => trip[say]);
      if (say === 'hud') trips = [...trips].sort((a, b) => HUD_STATES.indexOf(a.hud!) - HUD_STATES.indexOf(b.hud!));
      this.having.set(say, trips);
    }
    return trips;
  }
  private first(say: keyof Trip): Trip | undefined {
    for (const trip of this.with(say)) if (trip.isOn()) return trip;
    return undefined;
  }

  /** The trip that keeps the player from other work. */
  get busy(): Trip | undefined {
    return this.first('tip');
  }
  get busyTip(): string | undefined {
    return this.busy?.tip;
  }
  seeks(whom: Readonly<Point>): boolean {
    for (const trip of this.with('seeks')) if (trip.isOn() && trip.seeks!(whom)) return true;
    return false;
  }
  deedWith(whom: Readonly<Point>): TripDeed | undefined {
    for (const trip of this.with('deedWith')) if (trip.isOn()) return trip.deedWith!(whom);
    return undefined;
  }
  get bHoldClock(): boolean {
    return this.first('bHoldsClock') !== undefined;
  }
  get bQuiet(): boolean {
    return this.first('bWantsQuiet') !== undefined;
  }
  /** Whether he goes at the pace of what he is at. */
  get bKeepsPace(): boolean {
    const wantsHim = (trip?: Trip) => trip !== undefined && !trip.isIdle?.();
    return wantsHim(this.first('hud')) || wantsHim(this.busy);
  }
  get bLooksAhead(): boolean {
    return this.first('bLooksAhead') !== undefined;
  }
  get bUnderWay(): boolean {
    return this.first('bUnderWay') !== undefined;
  }
  get bHoldNight(): boolean {
    return this.first('bHoldsNight') !== undefined;
  }
  get tipsAt(): number | undefined {
    return this.first('tipsAt')?.tipsAt;
  }
  get bubble(): 'pink' | undefined {
    return this.first('bubble')?.bubble;
  }
  get hudState(): HudState {
    return this.first('hud')?.hud ?? 'bDefault';
  }
  /** One that fails to end does not hold the others. */
  end(reason: TripEnd): void {
    for (const trip of this.all.values()) {
      try {
        if (trip.end && trip.isOn()) trip.end(reason);
      } catch (error) {
        console.error(`the trip ${trip.name} did not end`, error);
      }
    }
  }
}

export const trips = new Trips();
