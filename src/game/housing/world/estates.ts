import { BuildingBase } from '@/world/actors/BuildingBase';
import { ChangingBuilding } from '@/world/actors/ChangingBuilding';
import { isSistersLife } from '@/world/role/whoseLife';
import { building_change_phase } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

const hasReached = (phase: number): boolean => game.mgrHouseBuy.getCurBuildingPhase() >= phase;

/** Flats that stand behind a scaffold until the town's second stage. */
class Estate extends ChangingBuilding {
  protected readonly pictures = { before: 'map/scaffold', since: 'map/movedIn', at: { x: 0, y: 60 } };
  protected hasChanged(): boolean {
    return hasReached(building_change_phase.second);
  }
}
class BuildingSchool extends ChangingBuilding {
  protected readonly pictures = { since: 'map/schoolFlags', at: { x: 0, y: 166 } };
  /** In the sister's life 小满 goes to school from the first day. */
  protected hasChanged(): boolean {
    return hasReached(building_change_phase.third) || isSistersLife();
  }
}
for (const name of ['BuildingQingshuiyuan', 'BuildingWenyou']) BuildingBase.registerNpcLogicEntity(name, Estate);
BuildingBase.registerNpcLogicEntity('BuildingSchool', BuildingSchool);
