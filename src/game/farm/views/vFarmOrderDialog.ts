import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { pop } from '@/kit/bite';
import { purseText } from '@/kit/purse';
import { color } from '@/kit/style';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { formatMoney } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type { FarmOrder } from '../record';
import { remark } from './agronomist';
import type prefab from './vFarmOrderDialog.prefab';
import type { vFarmOrderItem } from './vFarmOrderItem';
import { whenVideoSeen } from './videoSeen';

const MORE_ORDERS = AD_EVENT_DB_ID.kvideo_refresh_farm_order;

/** The board with the orders of the townspeople. */
export class vFarmOrderDialog extends dialog<typeof prefab>() {
  private selectOrderId = 0;

  override onResourceLoaded(): void {
    const { mgrFarm } = game;
    mgrFarm.refreshOrderInfo();
    MsgHandler.registerListeners(this, {
      MSG_FARM_ORDER_REFRESH: (orderId) => this.onClickOrder(orderId),
      MSG_ITEM_AMOUNT_CHANGED: () => this.refreshGold(),
    });
    whenVideoSeen(this, MORE_ORDERS, () => {
      mgrFarm.addRefreshCount(mgrFarm.baseConfig.originOrderRefreshCount);
      this.refreshAll();
    });
    // All six orders fit, so the list doesn't scroll.
    this.nodeList.setTouchScrollEnabled(false).setCells<number, vFarmOrderItem>('vFarmOrderItem', (cell, orderId) => {
      cell.fOnClick = (id) => this.onClickOrder(id);
      cell.fillData(orderId, this.selectOrderId);
    });
    this.buttonAdRefresh.node.active = false;
    this.nodeList.setDatas(mgrFarm.getOrderIds());
    this.refreshAll();
    remark(this.keeper, 'orders');
  }

  private onClickOrder(orderId: number): void {
    this.selectOrderId = orderId;
    this.refreshAll();
  }
  private refreshAll(): void {
    this.nodeList.refreshActiveCells();
    this.updateRefreshCount();
    this.refreshOrder();
    this.refreshGold();
  }
  private refreshGold(): void {
    this.labelMoney.string = purseText();
  }
  private updateRefreshCount(): void {
    const left = game.mgrFarm.getOrderRefrshCount();
    const bOffered = left <= 0 && game.mgrAd.preCheckCanTriggerAdEvent(MORE_ORDERS);
    if (bOffered && !this.buttonAdRefresh.node.active) game.mgrSdk.statisVideoPointEvent(MORE_ORDERS, 1);
    this.labelRefreshCount.string = String(left);
    this.buttonAdRefresh.node.active = bOffered;
    this.labelAdCount.string = bOffered ? `+${game.mgrFarm.baseConfig.originOrderRefreshCount}` : '';
  }

  private refreshOrder(): void {
    const order = game.mgrFarm.getOrderInfo(this.selectOrderId);
    this.nodeOrderInfo.active = order !== undefined;
    this.nodeNothing.active = order === undefined;
    lookLike(this.buttonSubmit, order ? 'main' : 'off');
    if (!order) return;
    const row = cfg.get_farm_order_db(this.selectOrderId)!;
    const npc = cfg.get_farm_npc_db(order.npcId);
    this.spriteNpc.loadSpriteFrame(`portrait/${npc?.portrait}/face`);
    this.labelNpcName.string = npc?.name ?? '';
    this.labelReason.string = this.reasonOf(order);
    this.labelAddExp.string = String(row.finishAddExp);
    this.labelRestTime.string = `${row.orderDuration - (game.mgrGameTimer.getCurDayIndex() - order.stateStartDay)}天`;
    this.labelPrice.string = formatMoney(game.mgrFarm.payOf(order));
    const places = [
      [this.nodeNeed1, this.spriteNeed1, this.labelNeed1],
      [this.nodeNeed2, this.spriteNeed2, this.labelNeed2],
      [this.nodeNeed3, this.spriteNeed3, this.labelNeed3],
    ] as const;
    for (const [i, [node, sprite, label]] of places.entries()) {
      const need = order.needItems[i];
      node.active = need !== undefined;
      if (!need) continue;
      const held = game.mgrBag.getItemAmount(need.itemId);
      sprite.loadSpriteFrameAdaptDouble(cfg.get_farm_ripe_item_db(need.itemId)?.icon ?? '');
      label.string = `${held}/${need.amount}`;
      label.node.color = held < need.amount ? color.tomatoDark : color.leafDark;
    }
  }
  /** The customer's reason for the order. It stays the same while the order is open. */
  private reasonOf({ npcId, stateStartDay, needItems }: FarmOrder): string {
    const reasons = cfg.get_farm_npc_db(npcId)?.reasons ?? [];
    const crop = cfg.get_farm_ripe_item_db(needItems[0]?.itemId ?? 0)?.name ?? '';
    return (reasons[(stateStartDay + this.selectOrderId) % reasons.length] ?? '').replaceAll('%n', crop);
  }

  onTouchButtonSubmit(): void {
    if (this.bClosing) return;
    const order = game.mgrFarm.getOrderInfo(this.selectOrderId);
    if (!order) {
      game.mgrTip.showMsgTip('未选择订单!');
      return;
    }
    if (!game.mgrFarm.finishOrder(this.selectOrderId)) {
      remark(this.keeper, 'short');
      return;
    }
    const npc = cfg.get_farm_npc_db(order.npcId);
    if (npc) game.mgrTip.showMsgTip(`${npc.name}：${npc.thanks}`);
    remark(this.keeper, 'delivered');
    this.selectOrderId = 0;
    this.refreshAll();
    pop(this.labelMoney.node);
  }
  onTouchButtonAdRefresh(): void {
    game.mgrAd.triggerAdEvent(MORE_ORDERS, {}, true);
  }
}
