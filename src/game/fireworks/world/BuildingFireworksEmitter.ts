import { BuildingBase } from '@/world/actors/BuildingBase';
import { game } from '@/zvframework/game';

/** Six tubes in a rack. After a launch they are hot for a while. */
class BuildingFireworksEmitter extends BuildingBase {
  override updateInSight(): void {
    if (game.mgrNewYear2024.isRackCool()) this.showGenerallInteractiveTitle();
    else this.hideInteractiveTitle();
  }
}
BuildingBase.registerNpcLogicEntity('BuildingFireworksEmitter', BuildingFireworksEmitter);
