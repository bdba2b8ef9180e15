import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMuseumShopRatio.prefab';

/** A possible content of the blind box. A star marks the thing that is certain after enough boxes. */
export class vMuseumShopRatio extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ itemId, bUnlock }: { category: number; itemId: number; bUnlock: boolean }): void {
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)!.icon);
    this.spriteIcon.node.opacity = bUnlock ? 255 : 110;
    this.nodeSpecial.active = itemId === game.mgrMuseum.baseConfig.ratioSpecialItemId;
  }
}
