import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { PIG_ORDER_STATE } from '../codes';
import { perUnit, stageNames } from '../looks';
import { fits } from '../orders';
import type { PigOrder } from '../record';
import type prefab from './vPigPakingOrderItem.prefab';

/** An order. */
export class vPigPakingOrderItem extends view<typeof prefab>() {
  private accept = (): void => {};

  @requireResourceLoaded
  fillData(order: PigOrder, accept: () => void): void {
    this.accept = accept;
    const { mgrPig } = game;
    const kind = mgrPig.getPigDbData(mgrPig.getFemalePigByTypeId(order.type));
    const herd = mgrPig.getOrderUsePigs();
    const there = herd.filter((info) => fits(order, info)).length;
    if (kind) this.figurePig.show(kind.spineId);
    this.labelName.string = cfg.get_pig_order_db(order.id)?.title ?? '';
    for (const [i, star] of [this.star1, this.star2, this.star3, this.star4].entries()) star.active = i <= order.starIdx;
    this.labelWants.string = `${cfg.get_pig_type_db(order.type)?.name}${stageNames[order.stage]} x${order.count}`;
    this.labelHave.string = `家里有${there}头`;
    this.labelPrice.string = `${formatNumToStr(mgrPig.getOrderPrice(order.uid))}${perUnit(order.stage)}`;
    const bDoing = order.state === PIG_ORDER_STATE.doing;
    const bEnough = mgrPig.checkIsCanFinishOrderWithAll(order, herd);
    this.buttonAccept.node.active = !bDoing && bEnough;
    this.nodeAccepted.active = bDoing || !bEnough;
    this.labelAccepted.string = bDoing ? '已接' : '猪不够';
    this.nodeAccepted.children[0]!.active = bDoing;
  }
  onTouchButtonAccept(): void {
    this.accept();
  }
}
