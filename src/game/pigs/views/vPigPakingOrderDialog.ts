import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { PIG_ORDER_STATE } from '../codes';
import type { PigOrder } from '../record';
import type prefab from './vPigPakingOrderDialog.prefab';
import type { vPigPakingOrderItem } from './vPigPakingOrderItem';

/** The story task in which 马村长 tells of the first order. */
const NEIGHBOUR = 19_030_053;

/** The list of orders with buyer, number of pigs and price. */
export class vPigPakingOrderDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.nodeList.setCells<PigOrder, vPigPakingOrderItem>('vPigPakingOrderItem', (cell, order) => cell.fillData(order, () => this.accept(order)));
    this.fill();
    if (!this.nodeNone.active || game.mgrPlot.isTaskFinished(NEIGHBOUR)) return;
    this.labelNone.string = '有人来敲过门，借了盐，又还了盐。是谁？去问问马村长。';
    game.mgrPlot.showNext(NEIGHBOUR);
  }
  private fill(): void {
    const orders = Object.values(game.mgrPig.getOrderInfos()).sort((a, b) => a.uid - b.uid);
    this.nodeList.setDatas(orders);
    this.nodeNone.active = orders.length === 0;
    this.labelNone.string = '今天还没人敲门。村长已经在喊了，方圆三里都听见了。';
    const herd = game.mgrPig.getOrderUsePigs();
    const ready = orders.flatMap((order) => (order.state === PIG_ORDER_STATE.doing ? [game.mgrPig.checkIsCanFinishOrder(order, herd)] : []));
    // The van doesn't come for orders whose pigs have grown up meanwhile.
    this.buttonLoad.node.active = ready.includes(true);
    this.labelTip.string = ready.includes(false) ? '接了的单不催。猪不够，等下一窝养大再装。' : '接了单，车就开到门口。';
  }
  private accept({ uid }: PigOrder): void {
    game.mgrPig.acceptOrder(uid);
    this.fill();
  }
  onTouchButtonLoad(): void {
    this.closeDialog(true);
    game.mgrDirector.openDialog('vPigPakingDialog');
  }
}
