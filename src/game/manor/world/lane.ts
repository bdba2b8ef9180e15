import type { Rect } from '@/engine/geometry';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { game } from '@/zvframework/game';

/** The fence across the lane to the land, until the player is invited. */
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
  /** The fence also stops cars. */
  override get onRoad(): Rect | null {
    return this.extraActive ? this.rect : null;
  }
}
BuildingBase.registerNpcLogicEntity('luzhangb', LaneBlock);
