import type { Point } from '@/engine/geometry';

/** Why a trip is ended from outside. */
export type TripEnd = 'night' | 'hospital' | 'teleport' | 'leave';

/** The player's situations, strongest first. Each has its own buttons on the screen. */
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
 * Something that keeps the player busy in the street: a patrol, an outing, a ride, a field. It says which buttons the player needs meanwhile, and
 * what has to wait: other jobs, the clock, the night, or people who want to speak.
 * @piece street
 */
export interface Trip {
  name: string;
  isOn(): boolean;
  /** Only for jobs: the text if the player wants to begin something else, such as "你正在送外卖!" */
  tip?: string;
  /** Says what the player loses by ending the trip now; '' for nothing. */
  tellLoss?(): string;
  /** Says what the player misses by spending game minutes on something else meanwhile; '' for nothing. */
  tellMissed?(minutes: number): string;
  /** The situation whose buttons the trip needs. */
  hud?: HudState;
  /** Whether the player is looking for the person or thing at this point. The large button offers it first then. */
  seeks?(whom: Readonly<Point>): boolean;
  /** Returns the thing that the player hands over or takes there in place of a talk: on arrival, or by the large button. */
  deedWith?(whom: Readonly<Point>): TripDeed | undefined;
  /**
   * Stops the game's clock during the trip, as in front of a stage.
   * @piece street
   */
  bHoldsClock?: true;
  /** Questions and news wait until the trip is over. */
  bWantsQuiet?: true;
  /**
   * The player has to watch the street. Offers at the edge of the screen, new stamps and small talk are hidden, and signs of people whom the player
   * doesn't need are too, unless they stand still.
   */
  bLooksAhead?: true;
  /** Height of tips during the trip, in design units from the middle of the screen, if they would hide something in their usual place. */
  tipsAt?: number;
  /** The player is moving, so questions wait until they stand still, as on foot. */
  bUnderWay?: true;
  /** Whether the trip needs nothing of the player just now. They may then hurry as usual. */
  isIdle?(): boolean;
  /** The night waits for the end of the trip. */
  bHoldsNight?: true;
  /** Colour of the bubbles in which people speak to the player. */
  bubble?: 'pink';
  /** Ends the trip and pays for it so far. Does nothing for reasons that the trip survives. */
  end?(reason: TripEnd): void;
}

/**
 * All trips. Each feature adds its own in a file of its `world/` folder: `trips.add({ name: 'patrol', isOn: () => game.mgrSecurityGuard.isWorking(),
 * tip: '你正在当保安!', hud: 'bSecurityGuard', end: … })`.
 */
class Trips {
  private readonly all = new Map<string, Trip>();
  /** Trips by the fields that they have. Stored because the street asks in every frame, and few trips have each field. */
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

  /** The current trip that is a job, so that no other job can begin. */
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
  /** Whether a trip needs the player just now, so that they can't hurry. */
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
  /** Ends all current trips. If one fails to end, the others still do. */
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
