import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vManorCoreCostItem.prefab';

/** A material: how much of it there is, and how much is needed. */
export class vManorCoreCostItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(itemId: number, needed: number): void {
    const held = Math.floor(game.mgrBag.getItemAmount(itemId));
    this.spriteIcon.loadSpriteFrameAndKeepSize(cfg.get_item_template_db(itemId)!.icon);
    this.labelHave.string = String(Math.min(held, needed));
    this.labelHave.node.color = held >= needed ? color.leafDark : color.tomatoDark;
    this.labelNeed.string = `/${needed}`;
  }
}
