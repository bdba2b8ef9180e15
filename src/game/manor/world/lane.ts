import { BuildingBase } from '@/world/actors/BuildingBase';
import { game } from '@/zvframework/game';

/** Closes the lane to the land in the country, until somebody is invited there. */
class LaneBlock extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    this.bBlocking = true;
    this.follow();
  }
  private follow(): void {
    this.extraActive = !game.mgrHouseManor.isOpenManor();
  }
  override updateLazy(): void {
    this.follow();
  }
}
BuildingBase.registerNpcLogicEntity('luzhangb', LaneBlock);
