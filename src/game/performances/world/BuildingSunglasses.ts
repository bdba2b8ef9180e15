import { cfg } from '@/cfg';
import { BuildingBase } from '@/world/actors/BuildingBase';
import type { TitlePlace } from '@/world/actors/theWorld';
import { reachFor } from '@/world/role/reachFor';
import { game } from '@/zvframework/game';

const SUNGLASSES = 10_056;
const reach: TitlePlace = { interactiveDisX: 100, interactiveDisY: 100, titleOffsetX: 0, titleOffsetY: 35 };

/** The sunglasses in the sand, visible while a task asks for them. */
class BuildingSunglasses extends BuildingBase {
  override updateInSight(): void {
    const isWanted = game.mgrPlot.isTaskExecuting(cfg.get_trust_special_item_db(SUNGLASSES)?.trustId ?? 0);
    this.opacity = isWanted ? 255 : 0;
    this.showSpecialInteractiveTitle({
      label: '土豪的墨镜',
      kind: 'take',
      place: reach,
      onClick: () => reachFor(this, () => game.mgrBag.giveAndShow([[SUNGLASSES, 1]])),
    });
  }
}
BuildingBase.registerNpcLogicEntity('BuildingSunglasses', BuildingSunglasses);
