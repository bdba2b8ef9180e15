import type { Point } from '@/engine/geometry';
import { MapData } from '@/world/MapData';
import type { Actor } from './Actor';
import { PathWalk } from './PathWalk';
import { theWorld } from './theWorld';

/** Map units beside the player, and from where on one runs after him. */
const BESIDE = 50;
export const LEFT_BEHIND = 300;
/** Seconds between two looks at where he is now: each may be a new way through the town. */
const LOOK_EVERY = 0.2;

/** Behind the player's back, at his height. */
export function besideRole(distance = BESIDE): Point | null {
  const role = theWorld.current?.role;
  return role ? { x: role.x + (role.resNode?.spine && role.resNode.spine.scaleX < 0 ? -distance : distance), y: role.y } : null;
}
export const farFromRole = ({ x, y }: Readonly<Point>): number => {
  const role = theWorld.current?.role;
  return role ? Math.hypot(role.x - x, role.y - y) : Number.POSITIVE_INFINITY;
};

/** How much quicker than the player somebody runs who has fallen behind. */
const CATCHES_UP = 1.25;
/**
 * The map units a second of somebody who goes along and is usually that quick: a player who runs through the town leaves nobody behind.
 * @piece street
 */
export function keepsUp(who: Readonly<Point>, usual: number): number {
  const role = theWorld.current?.role;
  return role?.isWalking ? Math.max(usual, role.pace * (farFromRole(who) > 2 * BESIDE ? CATCHES_UP : 1)) : usual;
}

/**
 * Comes along with the player, round everything that stands in the way: `new Following(this).step(dt)` in each frame, for a herd with a place for
 * each. Where no way leads to him, it is simply there: nobody is left behind.
 * @piece street
 */
export class Following {
  private readonly way = new PathWalk();
  private goal: Point | null = null;
  private lookIn = 0;

  /** `place`: where beside him; a herd gives each of its animals another one. */
  constructor(
    private readonly walker: Actor,
    private readonly place: () => Point | null = besideRole,
  ) {}

  /** One frame. False once it is there. */
  step(dt: number): boolean {
    this.lookIn -= dt;
    if (!this.goal || this.lookIn <= 0) {
      this.lookIn = LOOK_EVERY;
      this.goal = this.reachable();
    }
    if (!this.goal) return false;
    const state = this.way.step(this.walker, this.goal, dt, true);
    if (state === 'lost') this.walker.setPosition(this.goal.x, this.goal.y);
    if (state !== 'walking') this.goal = null;
    return state === 'walking';
  }
  /** Beside him may be a wall; where he stands himself is room for a dog. */
  private reachable(): Point | null {
    const beside = this.place();
    const role = theWorld.current?.role;
    return beside && role && !MapData.isWalkable(beside) ? { ...role.position } : beside;
  }
}
