import { cfg } from '@/cfg';
import type { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { FarmCell } from '../pieces/farmCell';

/** A seed in the farm bar. Out of season it is pale and shows its next season. */
export class vFarmSeedItem extends FarmCell {
  declare spriteSeason: Sprite;

  @requireResourceLoaded
  fillData(itemId: number, selectedId: number): void {
    this.fill(itemId, selectedId, cfg.get_item_template_db(itemId)?.icon);
    const season = game.mgrFarm.nextSeasonOf(itemId);
    this.spriteIcon.node.opacity = season ? 120 : 255;
    this.spriteSeason.node.active = season !== undefined;
    if (season) show(this.spriteSeason, `icon/season${season}`);
  }
}
