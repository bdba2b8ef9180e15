import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vStallBagItem.prefab';

/** A good in the bag that can be put on the stall. */
export class vStallBagItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(itemId: number, amount = game.mgrBag.getItemAmount(itemId)): void {
    const { icon, name } = cfg.get_stall_item_db(itemId)!;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelName.string = `${name}x${amount}`;
  }
}
