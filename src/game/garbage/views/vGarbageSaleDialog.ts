import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGarbageSaleDialog.prefab';

const lines = ['1', '2', '3', '4'] as const;
type Line = (typeof lines)[number];
const itemOf = (line: Line): number => 100 + Number(line);
const worth = (line: Line): number => cfg.get_item_template_db(itemOf(line))?.sellItemAmount ?? 0;
const held = (line: Line): number => Math.max(0, Math.floor(game.mgrBag.getItemAmount(itemOf(line))));
const REASON = '52304';
/** Buffs for the price of scrap. */
const INCOME_GARBAGE = 14;

/** 柴叔 weighs what the streets gave. */
export class vGarbageSaleDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const line of lines) {
      const item = cfg.get_item_template_db(itemOf(line));
      if (item) this[`spriteItem${line}`].loadSpriteFrameAdaptDouble(item.icon);
      this[`labelSaleName${line}`].string = item?.name ?? '';
      this[`labelSalePrice${line}`].string = `${worth(line)}元/个`;
      this[`nodeSaleOperation${line}`].fOnChanged = () => this.showTotal();
      this[`nodeSaleOperation${line}`].setRange(0, held(line));
    }
    this.showHeld();
    MsgHandler.registerListeners(this, { MSG_ITEM_AMOUNT_CHANGED: () => this.showHeld() });
  }

  private showHeld(): void {
    for (const line of lines) this[`labelHeld${line}`].string = `x${held(line)}`;
    this.labelMoney.string = formatNumToStr(game.mgrBag.getItemAmount(ItemConst.ITEM_ID_GOLD));
  }
  private get total(): number {
    return lines.reduce((sum, line) => sum + worth(line) * this[`nodeSaleOperation${line}`].value, 0);
  }
  private showTotal(): void {
    this.nodeHadGbg.active = this.total > 0;
    this.labelSellRewardAmount.string = this.total.toFixed(1);
  }

  onTouchButtonSale(touch: Touch): void {
    const { total } = this;
    if (!touch.isClick() || this.bClosing || total <= 0) return;
    for (const line of lines) {
      const { value } = this[`nodeSaleOperation${line}`];
      if (value > 0) game.mgrBag.addItemAmount(itemOf(line), -value, REASON);
      this[`nodeSaleOperation${line}`].setRange(0, held(line), 0);
    }
    const raised = game.mgrGameVip.settlement('SALE_GOODS', game.mgrBuff.getSalaryAfaterBuff(INCOME_GARBAGE, total));
    const pay = game.mgrRadioStation.settlement('GARBAGE_COLLECTION_PRICE', raised);
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, pay, REASON);
    game.mgrTask.commitData('MSG_SALE_GARBAGE', pay);
    if (lines.every((line) => held(line) === 0)) this.closeDialog();
  }
}
