import type { Point } from '@/engine/geometry';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { USUAL_VIEW, type View } from '@/world/control/WorldView';
import { game } from '@/zvframework/game';

/** A rider stands higher than others, between his orders and the stick: whatever lies in his way to the left or right lies free. */
const STANDS = { up: 50, aside: -60 } as const;
/** So much farther one sees to where he rides, and how quickly the view turns there, in map units a second. */
const AHEAD = { x: 165, y: 25, turns: 260 } as const;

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
    const to = far > 0 && role.isWalking ? { x: (AHEAD.x * x) / far, y: (AHEAD.y * y) / far } : { x: 0, y: 0 };
    const [lacksX, lacksY] = [to.x - this.ahead.x, to.y - this.ahead.y];
    const lacks = Math.hypot(lacksX, lacksY);
    if (view && wantedView === view && lacks < 1) return;
    const share = Math.min(1, (AHEAD.turns * dt) / (lacks || 1));
    this.ahead = { x: this.ahead.x + share * lacksX, y: this.ahead.y + share * lacksY };
    this.view = { ...USUAL_VIEW, up: STANDS.up + this.ahead.y, aside: STANDS.aside + this.ahead.x };
    world.wantedView = this.view;
  }
}
populate('game', (world) => void new RidersView(world));
