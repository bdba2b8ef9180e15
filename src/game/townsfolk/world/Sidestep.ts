import type { Point } from '@/engine/geometry';
import type { Actor } from '@/world/actors/Actor';
import { NPCBase } from '@/world/actors/NPCBase';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';

/** `SEES`: map units at which a walker notices others in the way. `ROOM`: space that each person needs. */
const SEES = 110;
const ROOM = { width: 44, depth: 20 } as const;

const isUpon = (a: Readonly<Point>, b: Readonly<Point>): boolean => Math.abs(a.x - b.x) < ROOM.width && Math.abs(a.y - b.y) < ROOM.depth;

/** Lets walkers pass in front of standing people, or behind them, and keeps them from stopping on the player. */
export class Sidestep {
  private met: Actor | null = null;

  constructor(private readonly walker: NPCBase) {}

  private get isWalking(): boolean {
    return this.walker.active && !!this.walker.database?.getData('target');
  }

  /** Looks for people in the way. Called a few times a second. */
  lookAhead(): void {
    const { walker } = this;
    const world = GameController.ins;
    if (!world || !this.isWalking) {
      this.met = null;
      return;
    }
    const ahead = { x: walker.x - SEES, y: walker.y - ROOM.depth, width: 2 * SEES, height: 2 * ROOM.depth };
    const stands = (actor: Actor) => actor instanceof NPCBase && actor !== walker && actor.opacity > 0 && !actor.database?.getData('target');
    this.goElsewhere();
    const near = ({ x }: Actor) => Math.abs(x - walker.x);
    this.met = [world.role, ...world.actorsIn(ahead, stands)].filter((actor) => actor !== null).sort((a, b) => near(a) - near(b))[0] ?? null;
  }

  /** Whether the walker is where the player stands. */
  get isOnPlayer(): boolean {
    const role = GameController.ins?.role;
    return role?.extraActive === true && isUpon(this.walker, role);
  }
  /** A walker whose goal is where the player stands stops beside the player. */
  private goElsewhere(): void {
    const { walker } = this;
    const role = GameController.ins?.role;
    const target = walker.database!.getData<Point>('target')!;
    if (!role || !isUpon(target, role)) return;
    const away = 2 * ROOM.width;
    const beside = [Math.sign(walker.x - role.x) || 1, -1, 1].map((side) => ({ x: role.x + side * away, y: target.y }));
    const free = beside.find((place) => game.mgrGame.isWalkable(place));
    if (free) walker.database!.setData('target', free);
  }

  update(dt: number): void {
    const { met, walker } = this;
    if (!met || !this.isWalking || Math.abs(walker.x - met.x) > ROOM.width || Math.abs(walker.y - met.y) > ROOM.depth) return;
    const y = walker.y + (walker.y < met.y ? -1 : 1) * walker.moveSpeed * dt;
    if (game.mgrGame.isWalkable({ x: walker.x, y })) walker.y = y;
  }
}
