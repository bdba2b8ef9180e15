/*
 * Shows one thing that the stall sells. `fillData` joins its shop row with the item's name and
 * icon and asks the manager whether it is sold out. The id is kept in the context, where a tap
 * finds it for `fOnClick`.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vNewYear2023.prefab';

export class vNewYear2023 extends view<typeof prefab, { fOnClick?(goodId: number): void; goodId?: number }>() {
  @requireResourceLoaded
  fillData(goodId: number): void {
    this.context.goodId = goodId;
    const { rewardItemId, rewardCount, costCount, bLimit } = cfg.get_new_year_2023_reward_db(goodId)!;
    const item = cfg.get_item_template_db(rewardItemId);
    const bSoldOut = game.mgrNewYear2023.isSoldOut(goodId);
    this.spriteIcon.loadSpriteFrameAdaptDouble(item?.icon ?? '');
    this.spriteIcon.node.opacity = bSoldOut ? 90 : 255;
    // A count of 3 adds `×3` to the name, and a count of 1 adds nothing.
    this.labelName.string = `${item?.name ?? ''}${rewardCount > 1 ? `×${rewardCount}` : ''}`;
    this.labelCount.string = String(costCount);
    // The tag gives way to the ribbon once the thing is sold out.
    this.nodeTagLimit.active = bLimit && !bSoldOut;
    this.nodeSellOver.active = bSoldOut;
  }
  onTouchButtonItem(): void {
    if (this.context.goodId) this.context.fOnClick?.(this.context.goodId);
  }
}
