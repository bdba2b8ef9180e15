import { show } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { coinOf, priceTextOf } from '../counter';
import type { NpcShopRow } from '../rows';
import type prefab from './vGeneralShopItem.prefab';

/** One thing on a counter. */
export class vGeneralShopItem extends view<typeof prefab>() {
  fOnClick: (() => void) | null = null;

  @requireResourceLoaded
  fillData(good: NpcShopRow, chosen: boolean): void {
    this.spriteIcon.loadSpriteFrameAdaptDouble(good.icon);
    this.labelName.string = good.name;
    this.labelPrice.string = priceTextOf(good);
    show(this.spriteCoin, coinOf(good));
    this.spriteHot.active = good.bHot ?? false;
    this.adtag.active = good.adEventId !== undefined;
    this.nodeSelect.active = chosen;
  }

  onTouchButtonGood(): void {
    this.fOnClick?.();
  }
}
