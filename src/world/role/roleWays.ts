import type { Role } from './Role';

/**
 * What the role may be busy with, the strongest first: it decides how he moves and stands, and how quickly. A feature brings its own line
 * from a file of its `world/` folder: `roleWays.add({ name: 'delivery', isOn: () => mgrDelivery.isWorking(), move: 'ty_run' })`.
 */
const order = [
  'performance',
  'beach',
  'streetCleaning',
  'slingshot',
  'swing',
  'treasureDig',
  'ranchTool',
  'farmTool',
  'salvage',
  'chasingDog',
  'treating',
  'delivery',
  'secondHand',
  'securityGuard',
  'leaflets',
  'museumDig',
  'peachGarden',
  'vehicle',
  'umbrella',
  'body',
] as const;
export type RoleWayName = (typeof order)[number];

export interface RoleWay {
  name: RoleWayName;
  isOn(role: Role): boolean;
  /** Animations; what a way leaves open, the next one that is on says. */
  move?: string | ((role: Role) => string | undefined);
  idle?: string | ((role: Role) => string | undefined);
  /** Map units a second; then nothing else counts when it is `fixed`. */
  speed?: number | ((role: Role) => number | undefined);
  fixed?: boolean;
}

/** Buffs, cards and modules that make somebody quicker or slower. */
type SpeedEffect = (speed: number, role: Role) => number;

class RoleWays {
  private readonly ways = new Map<RoleWayName, RoleWay>();
  private readonly effects = new Map<string, SpeedEffect>();

  add(way: RoleWay): void {
    this.ways.set(way.name, way);
  }
  addSpeedEffect(name: string, effect: SpeedEffect): void {
    this.effects.set(name, effect);
  }

  animation(role: Role, which: 'move' | 'idle'): string {
    for (const way of this.on(role)) {
      const wish = way[which];
      const name = typeof wish === 'function' ? wish(role) : wish;
      if (name) return name;
    }
    return which === 'move' ? 'walk' : 'idle';
  }

  speed(role: Role): number {
    for (const way of this.on(role)) {
      const speed = typeof way.speed === 'function' ? way.speed(role) : way.speed;
      if (!speed) continue;
      return way.fixed ? speed : [...this.effects.values()].reduce((sum, effect) => effect(sum, role), speed);
    }
    return 0;
  }

  private *on(role: Role): Generator<RoleWay> {
    for (const name of order) {
      const way = this.ways.get(name);
      if (way?.isOn(role)) yield way;
    }
  }
}

export const roleWays = new RoleWays();
