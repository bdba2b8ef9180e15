import type { Point } from '@/engine/geometry';
import type { WaterGun } from '@/game/cataclysm/world/WaterGun';
import type { Play } from '@/headless';

/** Distance at which the water reaches mud. */
const REACH = 230;
/** Seconds for which the water is aimed before the next look. */
const JET = 0.6;
const UI = 'vGameCleanStreetUi';
const places = [1, 2, 3, 4, 5] as const;

/** A clumsy beginner. `SECONDS_BEFORE_TOUCH`: seconds before each touch. `AIM_ERROR`: largest error of aiming, in radians. */
const [SECONDS_BEFORE_TOUCH, AIM_ERROR] = [1.2, 0.6] as const;

/** Drives the water truck to the nearest lump of mud and washes it away, one after the other. */
export class StreetWasher {
  constructor(
    private readonly play: Play,
    private readonly bClumsy = false,
  ) {}

  /** Works until the time, the water or the mud is used up. */
  async wash(): Promise<void> {
    const { play } = this;
    for (let turn = 0; play.game.mgrCataclysm2.isInClean(); turn++) {
      if (this.bClumsy) await play.live({ seconds: SECONDS_BEFORE_TOUCH });
      if (!play.game.mgrCataclysm2.isInClean()) return;
      const lump = this.nearest();
      const ui = play.view(UI);
      if (!lump || ui.progressBarWater.progress <= 0) {
        await play.tap(`${UI}/buttonOver`);
        await play.tap('vPromptDialog/收工');
        return;
      }
      const found = places.find((n) => ui[`spriteProp${n}`].node.active);
      if (found && ui.progressBarWater.progress < 0.7) await play.tap(`${UI}/buttonProp${found}`);
      const { from } = (play.world.waterGun as WaterGun).getWaterEffArea();
      const way = { x: lump.x - from.x, y: lump.y - from.y };
      const far = Math.hypot(way.x, way.y);
      const aim = Math.atan2(way.y, way.x) + (this.bClumsy ? AIM_ERROR * Math.sin(turn) : 0);
      if (far < REACH) await play.drag(`${UI}/nodeAim`, { x: 60 * Math.cos(aim), y: 60 * Math.sin(aim) }, JET);
      else await this.driveTo(lump);
    }
  }
  private nearest(): Point | undefined {
    const { x, y } = this.play.game.mgrGame.getRolePos();
    const far = (lump: Point) => Math.hypot(lump.x - x, lump.y - y);
    return [...this.play.world.staticActors.values()]
      .filter(({ name, extraActive }) => name.startsWith('CleanItemType') && extraActive)
      .sort((a, b) => far(a) - far(b))[0];
  }
  private async driveTo(goal: Point): Promise<void> {
    const { mgrGame } = this.play.game;
    const at = mgrGame.getRolePos();
    const next = mgrGame.findPath(at, goal).find(({ x, y }) => Math.hypot(x - at.x, y - at.y) > 8) ?? goal;
    const far = Math.hypot(next.x - at.x, next.y - at.y);
    await this.play.drag('noderockeClickRange', { x: (60 * (next.x - at.x)) / far, y: (60 * (next.y - at.y)) / far }, Math.min(2, far / 170));
  }
}
