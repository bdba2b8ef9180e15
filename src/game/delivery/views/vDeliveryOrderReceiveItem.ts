/*
 * Fills one card of the order list from the order and its row in the delivery table, and passes
 * taps on to the list's owner. What the card shows depends on whether the order is still on offer.
 * The card changes no order itself: it hands the order to one of the two callbacks it was given.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { type DeliveryOrder, E_DELIVERY_ORDER_STATE } from '../order';
import type prefab from './vDeliveryOrderReceiveItem.prefab';

type Answer = (order: DeliveryOrder) => void;
/**
 * Gives an empty name if the table has no such row.
 */
const nameOf = (npcId: number): string => cfg.get_fix_NPC_feedback_db(npcId)?.npcName ?? '';

/** An order in the app's list: cook, customer and pay. */
export class vDeliveryOrderReceiveItem extends view<typeof prefab>() {
  private order!: DeliveryOrder;
  /**
   * Both callbacks are null until fillData has run, so a tap before that does nothing.
   */
  private fOnDelete: Answer | null = null;
  private fOnReceive: Answer | null = null;

  @requireResourceLoaded
  fillData(order: DeliveryOrder, fOnDelete: Answer, fOnReceive: Answer): void {
    Object.assign(this, { order, fOnDelete, fOnReceive });
    const { type, timeLimitMins, startNpcId, endNpcId, rewardAmount } = cfg.get_delivery_db(order.orderId)!;
    // Types count from 1 and the index from 0: type 2 shows nodeType2, at index 1.
    for (const [i, sign] of [this.nodeType1, this.nodeType2, this.nodeType3].entries()) sign.active = type === i + 1;
    for (const label of [this.labelDuration1, this.labelDuration2]) label.string = String(timeLimitMins);
    // Rounded as on the order's card in the street.
    this.labelLeft.string = String(Math.trunc(order.leftDuration));
    this.labelStart.string = nameOf(startNpcId);
    this.labelEnd.string = nameOf(endNpcId);
    this.labelReward.string = `${rewardAmount.toFixed(2)}块`;
    // An offer shows its time limit and both buttons; any other state shows the time left beside
    // the limit, without buttons.
    const bOffered = order.orderState === E_DELIVERY_ORDER_STATE.NOT_RECEIVE;
    for (const node of [this.buttonReceive.node, this.buttonDelete.node, this.nodeLayout1]) node.active = bOffered;
    this.nodeLayout2.active = !bOffered;
  }
  onTouchButtonDelete(): void {
    this.fOnDelete?.(this.order);
  }
  onTouchButtonReceive(): void {
    this.fOnReceive?.(this.order);
  }
}
