import type { Point } from '@/engine/geometry';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { USUAL_VIEW, type View } from '@/world/control/WorldView';
import { pointOn } from '@/world/nav/alongWay';
import { game } from '@/zvframework/game';

/** Height at which a rider stands on the screen, between the orders, the offers and the stick. */
const STANDS_UP = 42;
/**
 * Map units by which the view moves towards the way ahead; the player still isn't covered then. `besideClock`: the shift to the side on the way up or
 * down, past the clock and the hints in the middle.
 */
const AHEAD = { x: 125, up: 160, down: 100, besideClock: -100 } as const;
/** Map units ahead that decide the direction, so that the view turns before a corner. */
const LOOKS = 350;
/** Speed of the turning view. From one side to the other it is a distance of 2, so that takes nearly two seconds. */
const TURNS = 1.1;

/** Returns the direction of the way from this point on. Its length is 1, and less round a corner and before the end. */
export function leadsTo(way: readonly Point[], far: number): Point {
  const [from, to] = [pointOn(way, far).at, pointOn(way, far + LOOKS).at];
  return { x: (to.x - from.x) / LOOKS, y: (to.y - from.y) / LOOKS };
}
/** Returns the view of a rider who goes in this direction. */
export const viewTowards = ({ x, y }: Readonly<Point>): View => ({
  ...USUAL_VIEW,
  up: STANDS_UP + (y > 0 ? AHEAD.up : AHEAD.down) * y,
  aside: AHEAD.x * x + AHEAD.besideClock * y * y,
});

/** Shows a rider more of what lies ahead than of what lies behind. */
class RidersView {
  private view: View | null = null;
  private ahead: Point = { x: 0, y: 0 };
  private before: Point = { x: 0, y: 0 };

  constructor(private readonly world: GameController) {
    world.addStep('late', 'what a rider sees', (dt) => this.update(dt));
  }

  private update(dt: number): void {
    const { world, view } = this;
    const { role, wantedView } = world;
    if (!role || !game.mgrDelivery.isWorking()) {
      if (view && wantedView === view) world.lookAsUsual();
      this.view = null;
      return;
    }
    const [x, y] = [role.x - this.before.x, role.y - this.before.y];
    this.before = { x: role.x, y: role.y };
    // Some places set a view of their own, which stays.
    if (wantedView !== view && wantedView !== USUAL_VIEW) return;
    const far = Math.hypot(x, y);
    const steers = far > 0 ? { x: x / far, y: y / far } : { x: 0, y: 0 };
    const to = !role.isWalking ? { x: 0, y: 0 } : role.target ? leadsTo(role.wayAhead, 0) : steers;
    const [lacksX, lacksY] = [to.x - this.ahead.x, to.y - this.ahead.y];
    const lacks = Math.hypot(lacksX, lacksY);
    if (view && wantedView === view && lacks < 0.005) return;
    const share = Math.min(1, (TURNS * dt) / (lacks || 1));
    this.ahead = { x: this.ahead.x + share * lacksX, y: this.ahead.y + share * lacksY };
    this.view = viewTowards(this.ahead);
    world.wantedView = this.view;
  }
}
populate('game', (world) => void new RidersView(world));
