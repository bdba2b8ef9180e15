import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { coinOf, priceTextOf } from '../counter';
import type { NpcShopRow } from '../rows';
import type prefab from './vGeneralShopItem.prefab';

/** One good on a counter. */
export class vGeneralShopItem extends view<typeof prefab>() {
  fOnClick: (() => void) | null = null;
  private treat = '';

  @requireResourceLoaded
  fillData(good: NpcShopRow, chosen: boolean): void {
    this.spriteIcon.loadSpriteFrameAdaptDouble(good.icon);
    this.labelName.string = good.name;
    this.labelPrice.string = priceTextOf(good);
    show(this.spriteCoin, coinOf(good));
    this.spriteHot.active = good.bHot ?? false;
    this.treat = good.adEventId ?? '';
    this.showTreat();
    this.nodeSelect.active = chosen;
  }

  override update(): void {
    if (this.treat) this.showTreat();
  }
  /** All counters share one waiting time. While it lasts, nothing here is free. */
  private showTreat(): void {
    this.adtag.active = this.treat !== '' && game.mgrAd.getAdEventRemainCd(this.treat) === 0;
  }

  onTouchButtonGood(): void {
    this.fOnClick?.();
  }
}
