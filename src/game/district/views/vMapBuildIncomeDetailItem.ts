import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { shortAmount } from '../amounts';
import type prefab from './vMapBuildIncomeDetailItem.prefab';

/** Pieces of one kind sold since the till was last emptied. */
export class vMapBuildIncomeDetailItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ shopId, amount }: { shopId: number; amount: number }): void {
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_build_map_commodity_db(shopId)?.icon ?? '');
    this.labelAmount.string = `卖${shortAmount(amount)}`;
  }
}
