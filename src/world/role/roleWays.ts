import type { Point } from '@/engine/geometry';
import type { Role } from './Role';

/**
 * What the player may be busy with, the strongest first: it decides how they move and stand, and how quickly. A feature adds its way from a file of
 * its `world/` folder: `roleWays.add({ name: 'delivery', isOn: () => mgrDelivery.isWorking(), move: 'ty_run' })`.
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

/** A figure that goes with the player: what they ride, pull or carry. */
export interface Companion {
  figure: string;
  /** Animation of this figure; '' puts the figure away. */
  animation: string;
  /** Below 0 the figure is behind the player, above 0 in front. */
  zIndex: number;
  /** Place, counted from the player's feet. */
  at?: Point;
  /** Speed of the figure's animation for each 100 map units a second; the same as the player's if missing. */
  pace?: number;
}
type Way<T> = T | ((role: Role) => T | undefined);

export interface RoleWay {
  name: RoleWayName;
  isOn(role: Role): boolean;
  /** Animations. If a way has none, the next way that is on decides. */
  move?: Way<string>;
  idle?: Way<string>;
  /** Map units a second. With `fixed`, nothing else changes them. */
  speed?: Way<number>;
  fixed?: boolean;
  /** With `fixed`: whether the player still goes faster on long ways. */
  bHurries?: boolean;
  /** Whether the player does this while riding. For all other ways that come before `vehicle`, they get off. */
  bRides?: boolean;
  /** Map units that the vehicle needs on each side: walls and barriers stop it there. */
  beside?: number;
  /** Figures that go with the player. If two ways bring the same one, the stronger way decides. */
  companions?(which: 'move' | 'idle', role: Role): Companion[];
}

/** The effect of a buff, card or module on the speed. */
type SpeedEffect = (speed: number, role: Role) => number;

class RoleWays {
  /** The strongest first, and only one of each name. */
  private ways: readonly RoleWay[] = [];
  /** Ways by what they decide, because this is needed in every frame: a way without a speed needn't be checked for the speed. */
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
  /** Whether the player rides during this, if they have a vehicle. */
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

  /** The speed that the player keeps on all ways through the town, because of a companion; undefined if the player goes as quickly as they can. */
  keptPace(role: Role): number | undefined {
    const way = this.about.speed.find((one) => one.isOn(role));
    return way?.bHurries ? this.speed(role) : undefined;
  }
  /** Whether nothing else changes the player's speed, as in a scene. */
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
 * How the player moves and stands, and how quickly, while a feature is on. One line is enough: `roleWays.add(toolWay('museumDig', () =>
 * game.mgrMuseum.digToolId))`.
 * @piece street
 */
export const roleWays = new RoleWays();
