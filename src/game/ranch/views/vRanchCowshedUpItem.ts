import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vRanchCowshedUpItem.prefab';

/** A material for a larger shed, and how much of it the player has. */
export class vRanchCowshedUpItem extends view<typeof prefab, { fOnClick?(item: vRanchCowshedUpItem): void }>() {
  itemId = 0;

  @requireResourceLoaded
  fillData({ itemId, needCount }: { itemId: number; needCount: number }): void {
    this.itemId = itemId;
    const held = game.mgrBag.getItemAmount(itemId);
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
    this.labelHave.string = held.toFixed(0);
    this.labelHave.node.color = held >= needCount ? color.leafDark : color.tomatoDark;
    this.labelNeed.string = itemId === ItemConst.ITEM_ID_GOLD ? `/${Math.floor(needCount / 1000)}k` : `/${needCount}`;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this);
  }
}
