import { cfg } from '@/cfg';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vTravelerLoadGoodsItme.prefab';

type Act = (itemId: number) => void;

/** An item in a wagon, or a free place. */
export class vTravelerLoadGoodsItme extends view<typeof prefab>() {
  private itemId = -1;
  private acts: { click: Act; remove: Act } | null = null;

  @requireResourceLoaded
  fillData(pair: readonly [number, number] | null, click: Act, remove: Act): void {
    const item = pair && cfg.get_item_template_db(pair[0]);
    this.itemId = item ? item.id : -1;
    this.acts = { click, remove };
    this.nodeHave.active = !!item;
    this.nodeDelete.active = !!item;
    if (!item) return;
    const [, count] = pair;
    this.spriteIcpn.loadSpriteFrameAdaptDouble(item.icon);
    this.labelAmount.string = `x${count}`;
    this.labelValue.string = `${formatNumToStr(count * (item.sellItemAmount ?? 0))}元`;
  }
  onTouchButtonGoods(): void {
    if (this.itemId >= 0) this.acts?.click(this.itemId);
  }
  onTouchButtonDelete(): void {
    if (this.itemId >= 0) this.acts?.remove(this.itemId);
  }
}
