import { BuildingBase } from '@/world/actors/BuildingBase';
import { game } from '@/zvframework/game';

/** The rack with six tubes. After a launch it is too hot for the next one for a while. */
class BuildingFireworksEmitter extends BuildingBase {
  override updateInSight(): void {
    // A button of its own, because the rack isn't a house that the player enters.
    const lights = { label: '点火', deed: 'firecracker', onClick: () => this.startInteractive() };
    if (game.mgrNewYear2024.isRackCool()) this.showSpecialInteractiveTitle(lights);
    else this.hideInteractiveTitle();
  }
}
BuildingBase.registerNpcLogicEntity('BuildingFireworksEmitter', BuildingFireworksEmitter);
