/*
 * Sells scrap from the bag for money. Each row has a picker that holds the chosen amount and its
 * worth; the sum of these goes through the same calculation for the preview and for the sale, so
 * both follow the same steps. Messages about changed item amounts refresh the rows and the purse
 * while the dialog is open.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { purseText } from '@/kit/purse';
import { ComSaleAmoutOperation } from '@/world/items/ComSaleAmoutOperation';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGarbageSaleDialog.prefab';

/** 柴叔's scrapyard, where the player sells litter. */
export class vGarbageSaleDialog extends dialog<typeof prefab>() {
  /**
   * Stays empty until all rows are built, so a total asked for earlier is 0.
   */
  private sales: ComSaleAmoutOperation[] = [];

  override onResourceLoaded(): void {
    this.sales = (['1', '2', '3', '4'] as const).map((line) => {
      // Rows 1 to 4 stand for items 101 to 104.
      const itemId = 100 + Number(line);
      const item = cfg.get_item_template_db(itemId)!;
      this[`spriteItem${line}`].loadSpriteFrameAdaptDouble(item.icon);
      this[`labelSaleName${line}`].string = item.name;
      this[`labelSalePrice${line}`].string = `${formatNumToStr(item.sellItemAmount ?? 0)}元/个`;
      const sale = this[`nodeSaleOperation${line}`].node.addComponent(ComSaleAmoutOperation);
      sale.init(itemId, () => this.showTotal());
      return sale;
    });
    // Registered once the rows exist, because the handler goes through them.
    MsgHandler.registerListeners(this, { MSG_ITEM_AMOUNT_CHANGED: () => this.showHeld() });
    this.showHeld();
    const news = game.mgrRadioStation.tellChange('GARBAGE_COLLECTION_PRICE');
    if (news) this.keeper.say(`电台没说错，这周 ${news}！`, 'happy');
  }

  private showHeld(): void {
    for (const [i, sale] of this.sales.entries()) {
      sale.refresh();
      this[`labelHeld${(i + 1) as 1 | 2 | 3 | 4}`].string = `x${sale.held}`;
    }
    this.labelMoney.string = purseText();
  }
  private get total(): number {
    return this.sales.reduce((sum, sale) => sum + sale.getRewardAmount(), 0);
  }
  /** Returns the 元 paid for litter worth `total`. `raise`: `calcValue` only shows the VIP bonus, `settlement` pays it. */
  private payOf(total: number, raise: 'calcValue' | 'settlement'): number {
    // Each step works on the result of the one before: first the buff on litter income, then the
    // VIP bonus, the radio's price change and the last buff.
    const { mgrBuff, mgrGameVip, mgrRadioStation } = game;
    const raised = mgrGameVip[raise]('SALE_GOODS', mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_GARBAGE, total));
    const pay = mgrBuff.calcBuffValue(mgrRadioStation.settlement('GARBAGE_COLLECTION_PRICE', raised), [E_BUFF_TYPE.BUSINESSMAN]);
    // Rounds to tenths: 12.34 becomes 123.4, then 123, then 12.3.
    return Math.round(10 * pay) / 10;
  }
  private showTotal(): void {
    const pay = this.payOf(this.total, 'calcValue');
    this.nodeHadGbg.active = pay > 0;
    this.labelSellRewardAmount.string = pay.toFixed(1);
    // The rough estimate beside the exact sum: for 12.5 it shows 13.
    this.labelSellRewardAmount2.string = String(Math.round(pay));
  }

  onTouchButtonSale(): void {
    // Read before the loop, which sets the pickers to 0; read later, the total would be lost.
    const { total } = this;
    if (this.bClosing || total <= 0) return;
    const { mgrBag, mgrTask } = game;
    for (const sale of this.sales) {
      const { itemId, saleAmount } = sale;
      // Set to 0 first, so that nothing is sold twice when others hear of the change.
      sale.refresh(0);
      mgrBag.addItemAmount(itemId, -saleAmount, ITEM_REASON_DB_ID.garbageSold);
    }
    const pay = this.payOf(total, 'settlement');
    mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, pay, ITEM_REASON_DB_ID.garbageSold);
    mgrTask.commitData('MSG_SALE_GARBAGE', pay);
    // Above 20 元 the purse shows whole numbers only, so the player is told about the rest.
    if (pay % 1 && mgrBag.gold > 20) game.mgrTip.showMsgTip(`${formatNumToStr(pay)}块，零头攒够一块才显`);
    // Stays open while any scrap is left to sell.
    if (this.sales.every(({ held }) => held === 0)) this.closeDialog();
  }
}
