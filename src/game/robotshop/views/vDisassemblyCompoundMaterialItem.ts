import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vDisassemblyCompoundMaterialItem.prefab';

/** A material of a module: how much the player has, and how much it takes. */
export class vDisassemblyCompoundMaterialItem extends view<typeof prefab>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData([itemId, amount]: readonly [itemId: number, amount: number]): void {
    const held = game.mgrBag.getItemAmount(itemId);
    this.itemId = itemId;
    this.spriteItemIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)!.icon);
    this.labelHave.string = String(held);
    this.labelHave.node.color = held >= amount ? color.leafDark : color.tomatoDark;
    this.labelCur.string = `/${amount}`;
  }
  onTouchButtonItem(): void {
    game.mgrDirector.openDialog('vBagDetailDialog', { itemId: this.itemId });
  }
}
