import type { Point } from '@/engine/geometry';
import { MapData } from '@/world/MapData';
import type { Actor } from './Actor';
import { PathWalk } from './PathWalk';
import { theWorld } from './theWorld';

/** Map units between the player and a companion, and those from which on a companion runs. */
const BESIDE = 50;
export const LEFT_BEHIND = 300;
/** Seconds between two looks at the player's place: each may need a new way through the town. */
const LOOK_EVERY = 0.2;

/** Returns the place behind the player's back, at the same height. */
export function besideRole(distance = BESIDE): Point | null {
  const role = theWorld.current?.role;
  return role ? { x: role.x + (role.resNode?.spine && role.resNode.spine.scaleX < 0 ? -distance : distance), y: role.y } : null;
}
export const farFromRole = ({ x, y }: Readonly<Point>): number => {
  const role = theWorld.current?.role;
  return role ? Math.hypot(role.x - x, role.y - y) : Number.POSITIVE_INFINITY;
};

/** Factor on the player's speed for a companion who has fallen behind. */
const CATCH_UP_FACTOR = 1.25;
/**
 * Speed that a companion needs to keep up with the player, in map units a second. `usual`: the companion's own speed, which is the least.
 * @piece street
 */
export function keepsUp(who: Readonly<Point>, usual: number): number {
  const role = theWorld.current?.role;
  return role?.isWalking ? Math.max(usual, role.pace * (farFromRole(who) > 2 * BESIDE ? CATCH_UP_FACTOR : 1)) : usual;
}

/**
 * Lets a person or an animal follow the player, round everything that stands in the way. Call `new Following(this).step(dt)` in each frame. If no way
 * leads to the player, the companion is put there.
 * @piece street
 */
export class Following {
  private readonly way = new PathWalk();
  private goal: Point | null = null;
  private lookIn = 0;

  /** `place`: where the companion wants to be; each animal of a herd has another place. */
  constructor(
    private readonly walker: Actor,
    private readonly place: () => Point | null = besideRole,
  ) {}

  /** Moves the companion by one frame. Returns false once it has arrived. */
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
  /** Returns the place beside the player, or the player's own if that is inside a wall. */
  private reachable(): Point | null {
    const beside = this.place();
    const role = theWorld.current?.role;
    return beside && role && !MapData.isWalkable(beside) ? { ...role.position } : beside;
  }
}
