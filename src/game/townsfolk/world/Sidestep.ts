import type { Actor } from '@/world/actors/Actor';
import { NPCBase } from '@/world/actors/NPCBase';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';

/** Distance at which a walker sees others in his way, and the room that each needs. */
const SEES = 110;
const ROOM = { width: 44, depth: 20 } as const;

/** Lets walkers pass in front of standing people, or behind them, and not through them. */
export class Sidestep {
  private met: Actor | null = null;

  constructor(private readonly walker: NPCBase) {}

  private get isWalking(): boolean {
    return this.walker.active && !!this.walker.database?.getData('target');
  }

  /** A few times a second. */
  lookAhead(): void {
    const { walker } = this;
    const world = GameController.ins;
    if (!world || !this.isWalking) {
      this.met = null;
      return;
    }
    const ahead = { x: walker.x - SEES, y: walker.y - ROOM.depth, width: 2 * SEES, height: 2 * ROOM.depth };
    const stands = (actor: Actor) => actor instanceof NPCBase && actor !== walker && actor.opacity > 0 && !actor.database?.getData('target');
    const near = ({ x }: Actor) => Math.abs(x - walker.x);
    this.met = [world.role, ...world.actorsIn(ahead, stands)].filter((actor) => actor !== null).sort((a, b) => near(a) - near(b))[0] ?? null;
  }

  update(dt: number): void {
    const { met, walker } = this;
    if (!met || !this.isWalking || Math.abs(walker.x - met.x) > ROOM.width || Math.abs(walker.y - met.y) > ROOM.depth) return;
    const y = walker.y + (walker.y < met.y ? -1 : 1) * walker.moveSpeed * dt;
    if (game.mgrGame.isWalkable({ x: walker.x, y })) walker.y = y;
  }
}
