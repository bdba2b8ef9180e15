import { ease } from '@/engine/easing';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import type prefab from './vHudDeliveryCard.prefab';

const AWAY = -500;
const SLIDE = 0.5;
/** Seconds in which the player can read how it went. */
const READING = 1;

/** One order on its way: offered, running, and what the customer says in the end. */
export class vHudDeliveryCard extends view<typeof prefab>() {
  /** 0 while the card is free. */
  orderId = 0;
  private bLeaving = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeCard.x = AWAY;
    this.nodeCard.active = false;
  }

  take(orderId: number): void {
    this.orderId = orderId;
    this.nodeCard.active = true;
    this.pageExecuting.active = true;
    this.pageEnd.active = false;
    tween(this.nodeCard).to(SLIDE, { x: 0 }, ease.backOut).start();
  }

  refresh(): void {
    if (!this.orderId || this.bLeaving) return;
    const order = game.mgrDelivery.getAllOrders().find(({ id }) => id === this.orderId);
    if (!order) this.slideOut();
    else if (order.state === 'offered' || order.state === 'running') {
      show(this.spriteType, order.icon);
      this.labelNumber.string = `订单${order.serialNumber}:`;
      this.labelReward.string = String(order.reward);
      this.labelWay.string = `${order.from}至${order.to}`;
      this.labelTime.string = `${Math.floor(order.leftMinutes)}分`;
      this.nodeAnswers.active = order.state === 'offered';
      this.nodeTime.active = order.state === 'running';
    } else this.end();
  }

  private end(): void {
    const { says, stars } = game.mgrDelivery.settleOrder(this.orderId);
    this.pageExecuting.active = false;
    this.pageEnd.active = true;
    this.labelEvalute.string = says;
    this.nodeStars.active = stars > 0;
    for (const [i, star] of this.nodeStars.children.entries()) star.active = i < stars;
    this.slideOut(READING);
  }
  /** Only a card that has left can take the next order. */
  private slideOut(after = 0): void {
    this.bLeaving = true;
    tween(this.nodeCard)
      .delay(after)
      .to(SLIDE, { x: AWAY }, ease.backIn)
      .call(() => {
        this.nodeCard.active = false;
        game.mgrDelivery.deleteOrder(this.orderId);
        this.orderId = 0;
        this.bLeaving = false;
      })
      .start();
  }

  onTouchButtonReceive(touch: Touch): void {
    if (touch.isClick() && !this.bLeaving) game.mgrDelivery.receiveOrder(this.orderId);
  }
  onTouchButtonReject(touch: Touch): void {
    if (!touch.isClick() || this.bLeaving) return;
    game.mgrDelivery.rejectOrder(this.orderId);
    this.slideOut();
  }
}
