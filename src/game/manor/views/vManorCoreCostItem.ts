/*
 * Shows one material of a cost as held against needed, coloured by whether the amount is enough.
 */
import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vManorCoreCostItem.prefab';

/** A material, with the amounts held and needed. */
export class vManorCoreCostItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(itemId: number, needed: number): void {
    const held = Math.floor(game.mgrBag.getItemAmount(itemId));
    this.spriteIcon.loadSpriteFrameAndKeepSize(cfg.get_item_template_db(itemId)!.icon);
    // The held amount stops at the needed one: 12 held of 5 reads 5/5, while 3 held reads 3/5 in
    // the tomato colour.
    this.labelHave.string = String(Math.min(held, needed));
    this.labelHave.node.color = held >= needed ? color.leafDark : color.tomatoDark;
    this.labelNeed.string = `/${needed}`;
  }
}
