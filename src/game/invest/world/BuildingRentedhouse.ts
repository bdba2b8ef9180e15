import { BuildingBase } from '@/world/actors/BuildingBase';
import { ChangingBuilding } from '@/world/actors/ChangingBuilding';
import { game } from '@/zvframework/game';

/** A house with rented rooms, and the place for the player's shop below. */
class BuildingRentedhouse extends ChangingBuilding {
  protected readonly pictures = { before: 'map/shopToLet', since: 'map/shopOpen', at: { x: 62, y: 68 } };
  protected hasChanged(): boolean {
    return game.mgrInvest.isSetUp();
  }
}
BuildingBase.registerNpcLogicEntity('BuildingRentedhouse', BuildingRentedhouse);
