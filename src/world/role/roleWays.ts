import type { Point } from '@/engine/geometry';
import type { Role } from './Role';

/**
 * What the role may be busy with, the strongest first: it decides how he moves and stands, and how quickly. A feature brings its own line
 * from a file of its `world/` folder: `roleWays.add({ name: 'delivery', isOn: () => mgrDelivery.isWorking(), move: 'ty_run' })`.
 */
const order = [
  'performance',
  'seat',
  'beach',
  'streetCleaning',
  'slingshot',
  'fishing',
  'swing',
  'sparkler',
  'treasureDig',
  'ranchTool',
  'farmTool',
  'salvage',
  'chasingDog',
  'delivery',
  'secondHand',
  'securityGuard',
  'leaflets',
  'treating',
  'museumDig',
  'peachGarden',
  'vehicle',
  'umbrella',
  'body',
] as const;
export type RoleWayName = (typeof order)[number];

/** A figure of its own that goes with the role: what it rides, pulls or carries. */
export interface Companion {
  figure: string;
  /** Put away when it is empty. */
  animation: string;
  /** Behind the role below 0, before it above. */
  zIndex: number;
  /** From the role's feet. */
  at?: Point;
  /** How fast it plays for each 100 map units a second; else as the role does. */
  pace?: number;
}
type Way<T> = T | ((role: Role) => T | undefined);

export interface RoleWay {
  name: RoleWayName;
  isOn(role: Role): boolean;
  /** Animations; what a way leaves open, the next one that is on says. */
  move?: Way<string>;
  idle?: Way<string>;
  /** Map units a second; then nothing else counts when it is `fixed`. */
  speed?: Way<number>;
  fixed?: boolean;
  /** On a long way he runs all the same. */
  bHurries?: boolean;
  /** He does it in the saddle. For everything else that is stronger than his vehicle he gets off. */
  bRides?: boolean;
  /** Map units that what he drives needs to each side: walls and barriers stop it there. */
  beside?: number;
  /** Of two that bring the same figure the stronger one decides. */
  companions?(which: 'move' | 'idle', role: Role): Companion[];
}

/** Buffs, cards and modules that make somebody quicker or slower. */
type SpeedEffect = (speed: number, role: Role) => number;

class RoleWays {
  /** The strongest first, one of each name. */
  private ways: readonly RoleWay[] = [];
  /** Ways by what they answer, for these are asked in every frame: one that has nothing to say about speed is not asked whether it is on. */
  private readonly about: Record<'move' | 'idle' | 'speed' | 'beside' | 'companions', readonly RoleWay[]> = {
    move: [],
    idle: [],
    speed: [],
    beside: [],
    companions: [],
  };
  private readonly effects = new Map<string, SpeedEffect>();

  add(way: RoleWay): void {
    const others = this.ways.filter(({ name }) => name !== way.name);
    this.ways = [...others, way].sort((a, b) => order.indexOf(a.name) - order.indexOf(b.name));
    for (const what of ['move', 'idle', 'speed', 'beside', 'companions'] as const) this.about[what] = this.ways.filter((one) => one[what]);
  }
  addSpeedEffect(name: string, effect: SpeedEffect): void {
    this.effects.set(name, effect);
  }

  animation(role: Role, which: 'move' | 'idle'): string {
    return this.motion(role, which)?.name ?? (which === 'move' ? 'walk' : 'idle');
  }
  /** Whether he is in the saddle for what he does, if he has one. */
  rides(role: Role, which: 'move' | 'idle'): boolean {
    const way = this.motion(role, which)?.way;
    return way?.name === 'vehicle' || way?.bRides === true;
  }
  private motion(role: Role, which: 'move' | 'idle'): { way: RoleWay; name: string } | undefined {
    for (const way of this.about[which]) {
      if (!way.isOn(role)) continue;
      const wish = way[which];
      const name = typeof wish === 'function' ? wish(role) : wish;
      if (name) return { way, name };
    }
    return undefined;
  }

  speed(role: Role): number {
    for (const way of this.about.speed) {
      if (!way.isOn(role)) continue;
      const speed = typeof way.speed === 'function' ? way.speed(role) : way.speed;
      if (!speed) continue;
      return way.fixed ? speed : [...this.effects.values()].reduce((sum, effect) => effect(sum, role), speed);
    }
    return 0;
  }

  beside(role: Role): number {
    return this.about.beside.find((way) => way.isOn(role))?.beside ?? 0;
  }

  /** The pace that he keeps for somebody else on all ways through the town, whatever he has to ride; nothing when he goes as quickly as he can. */
  keptPace(role: Role): number | undefined {
    const way = this.about.speed.find((one) => one.isOn(role));
    return way?.bHurries ? this.speed(role) : undefined;
  }
  /** Whether he goes at a pace that nothing else changes, as on a stage. */
  hasOwnPace(role: Role): boolean {
    const way = this.about.speed.find((one) => one.isOn(role));
    return way?.fixed === true && !way.bHurries;
  }

  companions(role: Role, which: 'move' | 'idle'): Map<string, Companion> {
    const found = new Map<string, Companion>();
    for (const way of this.about.companions) {
      if (!way.isOn(role)) continue;
      for (const one of way.companions?.(which, role) ?? []) if (!found.has(one.figure)) found.set(one.figure, one);
    }
    return found;
  }
}

/**
 * How the role moves, stands and how quickly while a feature is on: one line, `roleWays.add(toolWay('museumDig', () =>
 * game.mgrMuseum.digToolId))`.
 * @piece street
 */
export const roleWays = new RoleWays();
