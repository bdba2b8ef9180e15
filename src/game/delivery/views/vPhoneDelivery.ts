import { cfg } from '@/cfg';
import { GAME_ROLE_DIF_RES_DB_ID as RES } from '@/cfgIds';
import { show } from '@/kit/build';
import { phoneAppView } from '@/kit/phoneApp';
import { lookLike } from '@/kit/words';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { catchSecondTap } from '@/zvframework/view/lateTap';
import type { DeliveryOrder } from '../order';
import type { vDeliveryOrderReceiveItem } from './vDeliveryOrderReceiveItem';
import type prefab from './vPhoneDelivery.prefab';

const STARS = [1, 2, 3, 4, 5, 6] as const;
const STICKERS = [1, 2, 3, 4, 5] as const;

/** The riders' app 骑手台: the player's record as a rider, the orders, and the button that begins and ends a shift. */
export class vPhoneDelivery extends phoneAppView<typeof prefab>() {
  /** Whether the player was told, since the app was opened, that the shift ends with the last meal. */
  private bTold = false;

  override onResourceLoaded(): void {
    const header = game.mgrGameRole.getRoleRes(RES.kvPhoneDelivery_header);
    if (header) show(this.spriteHeader, header);
    const refresh = () => this.refresh();
    MsgHandler.registerListeners(this, {
      MSG_DELIVERY_ADD_NEW_ORDER: refresh,
      MSG_DELIVERY_ORDER_CHANGED: refresh,
      MSG_DELIVERY_REJECT_ORDER: refresh,
      MSG_DELIVERY_REMOVE_ORDER: refresh,
    });
    const { mgrDelivery } = game;
    const answer = (say: (orderId: number) => void) => (order: DeliveryOrder) => {
      say(order.orderId);
      // A second tap is ignored, because the next order has moved up to the place of this one.
      catchSecondTap(this);
    };
    const [no, yes] = [answer((id) => mgrDelivery.deleteOrder(id)), answer((id) => mgrDelivery.receiveOrder(id))];
    this.reuseListOrders.setCells('vDeliveryOrderReceiveItem', (item: vDeliveryOrderReceiveItem, order: DeliveryOrder) =>
      item.fillData(order, no, yes),
    );
    super.onResourceLoaded();
  }
  override doShow(): void {
    this.bTold = false;
    this.refresh();
    game.mgrGuide.trySendMsg('vPhoneDialog.clickButtonApp');
  }

  private refresh(): void {
    const { mgrDelivery } = game;
    const level = mgrDelivery.calcLevel();
    const { title, evaluate } = cfg.get_delivery_level_db(level)!;
    for (const star of STARS) this[`nodeDeliveryStar${star}`].active = level >= star;
    for (const sticker of STICKERS) this[`spriteLevel${sticker}`].node.active = level >= sticker;
    const [firstStar, , , most] = evaluate.at(-1)!;
    this.labelTitle1.string = title;
    this.labelDeliveryLevelUpTip2.string =
      most === -1 ? String(mgrDelivery.getStarAmount(firstStar)) : `${mgrDelivery.getStarAmount(firstStar)}/${most}`;
    this.labelDeliveryLevelUpTip3.string = most === -1 ? '到顶了' : '升级';
    const takes = mgrDelivery.bFinishingShift ? '送完收工' : mgrDelivery.bTakingOrder ? '取消接单' : '开始接单';
    this.labelStartDeliveryOrder.string = mgrDelivery.canWork() ? takes : '暂无新订单';
    const bBegins = mgrDelivery.canWork() && (mgrDelivery.isWorthBeginning() || mgrDelivery.isTooEarly());
    lookLike(this.buttonStartDeliveryOrder, mgrDelivery.bTakingOrder || bBegins ? 'main' : 'off');
    const news = game.mgrRadioStation.tellChange('DELIVERY_WORK_EARNINGS');
    const usual = `${mgrDelivery.tellHours()}，${news ? `电台：这周每单 ${news}` : '一单十几块起'}`;
    const stops = mgrDelivery.bFinishingShift ? '手里的送完就收工，不再来新单子' : '“取消接单”就是收工，不再来新单子';
    this.labelDeliveryStartTime.string = mgrDelivery.bTakingOrder ? stops : usual;
    // Offers come first, because they need an answer.
    const orders = mgrDelivery
      .getAllOrders()
      .filter(({ evaluateId }) => evaluateId === 0)
      .sort((a, b) => a.orderState - b.orderState);
    // Orders take the place of these two texts.
    this.labelDeliveryRisk.string = orders.length > 0 ? '' : mgrDelivery.tellRisk();
    this.labelNoOrders.string = orders.length > 0 ? '' : mgrDelivery.tellNoOrders();
    this.reuseListOrders.setDatas(orders);
  }

  onTouchButtonCloseDelivery(): void {
    this.context.dialogRef.closeDialog(true);
  }
  onTouchButtonStartDeliveryOrder(): void {
    const { mgrDelivery } = game;
    if (!mgrDelivery.canWork()) return;
    if (mgrDelivery.bTakingOrder) {
      const end = () => {
        mgrDelivery.closeShift();
        if (!this.isValid) return;
        this.refresh();
        // A second tap is ignored, because the same button now begins the next shift.
        catchSecondTap(this);
      };
      const loss = mgrDelivery.tellLoss();
      const bInTime = mgrDelivery.isInTime();
      // The player has already chosen to deliver the last meals. The question comes again only at a second press, or when it is too late for that.
      if (loss && mgrDelivery.bFinishingShift && bInTime && !this.bTold) {
        this.bTold = true;
        game.mgrTip.showMsgTip('手里的送完就收工。不想送了，再点一下');
        catchSecondTap(this);
        return;
      }
      const last = () => {
        mgrDelivery.finishLastOrders();
        game.mgrDirector.closeAllViews();
      };
      const also = bInTime && !mgrDelivery.bFinishingShift ? '也可以送完手里的再收工。' : '';
      if (loss) game.mgrTip.alertLoss('取消接单', `${loss}${also}`, '先送完', '不接了', end, last);
      else end();
      return;
    }
    if (!mgrDelivery.mayTakeOrders()) {
      // Outside the app's hours the player may sit down until it opens.
      const [from, to] = [mgrDelivery.DELIVERY_START_HOUR, mgrDelivery.DELIVERY_END_HOUR];
      const goOn = () => this.isValid && this.onTouchButtonStartDeliveryOrder();
      if (!mgrDelivery.isInHours() && !trips.busy) game.GameProxy.isClosed('外卖骑手', { from, to }, goOn, true);
      return;
    }
    // Closes all dialogs, because the phone can be opened over any of them.
    const start = () => void (mgrDelivery.startTakingOrder() && game.mgrDirector.closeAllViews());
    const risk = mgrDelivery.tellFirstRisks();
    if (risk) game.mgrTip.alertPrompt2('接单以前', risk, '再想想', '开始接单', null, start);
    else start();
  }
}
