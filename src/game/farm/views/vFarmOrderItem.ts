import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatMoney } from '@/zvframework/tools/texts';
import { coverAnswers } from '@/zvframework/view/lateTap';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { order_state } from '../codes';
import type prefab from './vFarmOrderItem.prefab';

/** A customer's order on the board. */
export class vFarmOrderItem extends view<typeof prefab>() {
  fOnClick: ((orderId: number) => void) | null = null;
  private orderId = 0;

  @requireResourceLoaded
  fillData(orderId: number, selectedId: number): void {
    this.orderId = orderId;
    const { unlockLevel } = cfg.get_farm_order_db(orderId)!;
    const order = game.mgrFarm.getOrderInfo(orderId);
    const bLocked = game.mgrFarm.getLevelInfo().level < unlockLevel;
    const bWanted = order?.orderState === order_state.haveOrder;
    this.nodeSelect.active = orderId === selectedId;
    this.nodeLock.active = bLocked;
    this.nodeUnlock.active = !bLocked;
    this.labelUnlockLevel.string = String(unlockLevel);
    this.nodeHaveOrder.active = bWanted;
    this.nodeNoOrder.active = !bWanted;
    this.buttonRefresh.node.active = !bLocked && game.mgrFarm.getOrderRefrshCount() > 0;
    if (!order || bLocked || !bWanted) return;
    const npc = cfg.get_farm_npc_db(order.npcId);
    this.spriteNpc.loadSpriteFrame(`portrait/${npc?.portrait}/face`);
    this.labelNpcName.string = npc?.name ?? '';
    for (const [i, sprite] of [this.spriteItem1, this.spriteItem2, this.spriteItem3].entries()) {
      const need = order.needItems[i];
      [this.nodeItem1, this.nodeItem2, this.nodeItem3][i]!.active = need !== undefined;
      if (need) sprite.loadSpriteFrameAdaptDouble(cfg.get_farm_ripe_item_db(need.itemId)?.icon ?? '');
    }
    this.labelPrice.string = formatMoney(order.normalPrice);
  }

  onTouchButtonOrder(): void {
    if (!this.isResourceLoaded()) return;
    if (this.nodeLock.active) game.mgrTip.showMsgTip(`农场等级不够!当前${game.mgrFarm.getLevelInfo().level}级`);
    else if (this.nodeNoOrder.active) game.mgrTip.showMsgTip('订单已经完成,过两天再看看!');
    else this.fOnClick?.(this.orderId);
  }
  onTouchButtonRefresh(): void {
    game.mgrFarm.tryRefreshOrderInfo(this.orderId);
    // The next tap on the button must wait, so that the player doesn't exchange an order unread.
    coverAnswers([this.buttonRefresh.node]);
  }
}
