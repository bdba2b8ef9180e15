import { picture } from '@/kit/build';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { InteractiveDecorate } from '@/world/actors/InteractiveDecorate';
import { game } from '@/zvframework/game';

/** Hour of the first day at which the player's first bricks become a wall. */
const WALL_HOUR = 13;

/** The building site in town. After the player's first shift a piece of wall with a window stands there, of which the mother hears in the evening. */
class BuildingConstrabutionSite extends InteractiveDecorate {
  private readonly wall = picture('map/ownWall');

  override loadRes(): void {
    super.loadRes();
    this.wall.name = 'ownWall';
    // The wall stands between the bare pillars, above the fence.
    this.resNode?.registerInstallEndCallback(() => this.resNode!.addChild(this.wall, 1).setPosition(-119, 96), 1);
  }
  override updateInSight(): void {
    super.updateInSight();
    const { mgrGameTimer, mgrMoveBrick } = game;
    this.wall.active = mgrMoveBrick.getCurExp() > 0 && (mgrGameTimer.getCurDayIndex() > 1 || mgrGameTimer.getHour() >= WALL_HOUR);
  }
}
BuildingBase.registerNpcLogicEntity('BuildingConstrabutionSite', BuildingConstrabutionSite);
