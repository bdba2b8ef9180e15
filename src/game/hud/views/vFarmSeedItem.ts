import { cfg } from '@/cfg';
import type { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { FarmCell } from '../pieces/farmCell';

/** A seed. One whose time has not come is pale, and says when it will. */
export class vFarmSeedItem extends FarmCell {
  declare spriteSeason: Sprite;

  @requireResourceLoaded
  fillData(itemId: number, selectedId: number): void {
    this.fill(itemId, selectedId, cfg.get_item_template_db(itemId)?.icon);
    const [season] = cfg.get_farm_seed_db(itemId)?.canPlantSeasons ?? [];
    const bWaits = season !== undefined && !game.mgrFarm.isSeasonOk(itemId);
    this.spriteIcon.node.opacity = bWaits ? 120 : 255;
    this.spriteSeason.node.active = bWaits;
    if (bWaits) show(this.spriteSeason, `icon/season${season}`);
  }
}
