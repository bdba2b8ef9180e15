import type { Point } from '@/engine/geometry';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { USUAL_VIEW, type View } from '@/world/control/WorldView';
import { pointOn } from '@/world/nav/alongWay';
import { game } from '@/zvframework/game';

/** A rider stands between his orders, those that he is offered, and the stick. */
const STANDS_UP = 42;
/** So much farther one sees to where he rides, and he still stands free himself. On his way up or down he keeps beside the clock, and what is said in the middle. */
const AHEAD = { x: 125, up: 160, down: 100, besideClock: -100 } as const;
/** His way leads to where it is so many map units on: before a corner the view turns already. */
const LOOKS = 350;
/** How quickly the view turns, calmly: two of these are from one side to the other, in a second. */
const TURNS = 1.1;

/** Where a way leads from so far on: a direction of length 1, less round a corner and before its end. */
export function leadsTo(way: readonly Point[], far: number): Point {
  const [from, to] = [pointOn(way, far).at, pointOn(way, far + LOOKS).at];
  return { x: (to.x - from.x) / LOOKS, y: (to.y - from.y) / LOOKS };
}
/** What one sees of a rider's street on his way there. */
export const viewTowards = ({ x, y }: Readonly<Point>): View => ({
  ...USUAL_VIEW,
  up: STANDS_UP + (y > 0 ? AHEAD.up : AHEAD.down) * y,
  aside: AHEAD.x * x + AHEAD.besideClock * y * y,
});

/** One sees more of what lies before a rider than of what lies behind him. */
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
    // Some places are looked at in their own way.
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
