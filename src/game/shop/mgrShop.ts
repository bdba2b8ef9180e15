import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { Manager } from '@/zvframework/Manager';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { exact, sum } from '@/zvframework/tools/data';
import { goodsOf, priceOf } from './counter';
import { strengthen } from './findFood';
import type { ShopTemplateRow } from './rows';

interface PayResult {
  bSuccessful: boolean;
  payId: string;
}

/** Packages of `shop_template_db`. They are paid with items that both lives share, or through the host where a row asks for it. */
export class mgrShop extends Manager {
  static override readonly RECORD_KEY = 'shop';

  static override onRegisterNetworkResponseListeners(): void {
    MsgHandler.registerListeners(mgrShop, {
      MSG_SDK_PAY_RESULT: (result) => mgrShop.onPaid(result, ''),
      MSG_SDK_PRE_PAY_RESULT: (result) => mgrShop.onPaid(result, '补发订单'),
    });
  }

  static getAllShopItemListByCategory(categories: readonly number[] = []): ShopTemplateRow[] {
    const rows = Object.values(cfg.get_shop_template_db_map()).filter(({ category }) => categories.includes(category));
    return rows.sort((a, b) => b.order - a.order || a.id - b.id);
  }

  static readonly strengthen = strengthen;
  /** Whether a counter sells one of these items. */
  static isSoldAt(counter: number, things: readonly number[]): boolean {
    return goodsOf(counter).some(({ itemId = 0 }) => things.includes(itemId));
  }
  /** Returns the price of these items at a counter, in 元. Items that it doesn't sell count as 0. */
  static priceAt(counter: number, things: readonly (readonly [itemId: number, amount: number])[]): number {
    const priceOfAll = ([itemId, amount]: (typeof things)[number]) => {
      const good = goodsOf(counter).find((one) => one.itemId === itemId);
      return good ? amount * priceOf(good) : 0;
    };
    return exact(sum(things.map(priceOfAll)));
  }

  static requestBuy(shopId: number): boolean {
    const row = cfg.get_shop_template_db(shopId);
    if (!row) return true;
    const { price, priceUnit, payId } = row;
    if (priceUnit === 0) game.mgrSdk.openPay(payId);
    else if (!cfg.get_item_template_db(priceUnit)) return false;
    else if (game.mgrPlayer.getItemAmount(priceUnit) < price) {
      mgrShop.tipItemNotEnough(priceUnit);
      mgrShop.tryOpenShop(priceUnit);
    } else {
      game.mgrPlayer.addItemAmount(priceUnit, -price, '购买消耗');
      mgrShop.responseBuy(shopId);
    }
    return true;
  }

  /** Gives the player what they have paid for. */
  static responseBuy(shopId: number): void {
    const row = cfg.get_shop_template_db(shopId);
    if (!row) return;
    for (const [itemId, amount] of row.items) game.mgrPlayer.addItemAmount(itemId, amount, '购买');
    game.mgrTip.addGotItemsTip(row.items.filter(([, , silent]) => !silent).map(([itemId, amount]) => ({ itemId, amount })));
    MsgHandler.sendMsg('MSG_SHOP_BUY_SUCCESSED', { shopId });
    game.mgrSdk.statisOnItemBought(shopId, 1, '');
  }

  private static onPaid({ bSuccessful, payId }: PayResult, late: string): void {
    if (!bSuccessful) return;
    const shopId = mgrShop.getShopIdByPayId(payId);
    if (shopId === undefined) {
      console.error('paid for something that no shop sells', payId);
      return;
    }
    if (late) game.mgrTip.showMsgTip(`${late}...`);
    mgrShop.responseBuy(shopId);
    game.mgrRecord.forceRecord();
    game.mgrSdk.statisOnBuyAction(late, String(shopId), 2);
  }

  static getShopIdByPayId(payId: string): number | undefined {
    return Object.values(cfg.get_shop_template_db_map()).find((row) => row.payId === payId)?.id;
  }

  static tipItemNotEnough(itemId: number = ItemConst.ITEM_ID_GOLD): void {
    const item = cfg.get_item_template_db(itemId);
    if (item) game.mgrTip.showMsgTip(`[${item.name}]不足`);
  }
  /** Whether a video brings more of this item. */
  static canSupplyItem(itemId: number = ItemConst.ITEM_ID_GOLD): boolean {
    return itemId === ItemConst.ITEM_ID_ENERGY && game.mgrAd.preCheckAdNoCd(AD_EVENT_DB_ID.kvi_free_energy);
  }
  /** Opens the dialog where the player gets more of a missing item. */
  static tryOpenShop(itemId: number = ItemConst.ITEM_ID_GOLD): void {
    if (!game.mgrGuide.isGuiding() && mgrShop.canSupplyItem(itemId)) game.mgrDirector.openDialog('vAdFreeEnergyDialog');
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrShop: typeof mgrShop;
  }
}
