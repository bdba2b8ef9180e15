import { BuildingBase } from '@/world/actors/BuildingBase';
import { game } from '@/zvframework/game';

/** Six tubes in a rack. After a launch they are hot for a while. */
class BuildingFireworksEmitter extends BuildingBase {
  override updateInSight(): void {
    // The launcher is no house that one enters.
    const lights = { label: '点火', deed: 'firecracker', onClick: () => this.startInteractive() };
    if (game.mgrNewYear2024.isRackCool()) this.showSpecialInteractiveTitle(lights);
    else this.hideInteractiveTitle();
  }
}
BuildingBase.registerNpcLogicEntity('BuildingFireworksEmitter', BuildingFireworksEmitter);
