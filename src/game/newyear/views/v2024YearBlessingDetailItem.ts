import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './v2024YearBlessingDetailItem.prefab';

export class v2024YearBlessingDetailItem extends view<typeof prefab>() {
  private itemId = 0;

  /** `bOnce`: the thing can be won only once, so it is marked if the player already has it. */
  @requireResourceLoaded
  fillData(itemId: number, bOnce: boolean): void {
    this.itemId = itemId;
    const item = cfg.get_item_template_db(itemId);
    this.spriteIcon.loadSpriteFrameAdaptDouble(item?.icon ?? '');
    this.labelName.string = item?.name ?? '';
    this.nodeHave.active = bOnce && game.mgrBag.getItemAmount(itemId) > 0;
  }
  onTouchButtonItem(): void {
    game.mgrDirector.openDialog('vBagDetailDialog', { itemId: this.itemId });
  }
}
