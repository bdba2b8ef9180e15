import { BuildingBase } from '@/world/actors/BuildingBase';

/** Closes a way until the story opens it. */
class RoadBlock extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    this.bBlocking = true;
  }
}
/** Is only there at times, and its feature will say when. */
class NotYet extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    this.extraActive = false;
  }
}

BuildingBase.allLogisEntitys.registerUntilClaimed('noPathCataWall', RoadBlock);

// After the flood, after rain, in a field or a stable that is still to be built, or in place of something else.
const later = `luzhanga CataBank WaterPit YellowRiver CataDestroyFarm CataDestroyRanch CataShip`;
for (const name of later.split(/\s+/)) BuildingBase.allLogisEntitys.registerUntilClaimed(name, NotYet);
