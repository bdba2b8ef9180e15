import { cfg } from '@/cfg';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './v2024YearFireworksSale.prefab';

export class v2024YearFireworksSale extends view<typeof prefab, { fOnClick?(itemId: number): void }>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number): void {
    this.itemId = itemId;
    const { icon, name } = cfg.get_item_template_db(itemId)!;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelName.string = name;
    this.labelPriceOther.string = formatNumToStr(cfg.get_year2024_fireworks_db(itemId)!.buyPriceOther);
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.itemId);
  }
}
