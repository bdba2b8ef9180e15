import { cfg } from '@/cfg';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vNightBBQSettlementDialog.prefab';

/** What the night has brought, and what 麦麦提 says to it. The money is in the purse by the time it is read. */
export class vNightBBQSettlementDialog extends dialog<typeof prefab, { paidLast?: number }>() {
  override onResourceLoaded(): void {
    const { mgrNightBBQ } = game;
    this.labelIncome.string = formatNumToStr(mgrNightBBQ.turnover);
    // The counter over the grill has not seen it.
    const { paidLast = 0 } = this.context;
    this.labelPaidLast.string = `收摊时，没等齐的客人结了${formatNumToStr(paidLast)}元`;
    this.labelPaidLast.node.active = paidLast > 0;
    this.labelSellAmount.string = String(mgrNightBBQ.sellCustomerCount);
    this.labelHitAmount.string = String(mgrNightBBQ.hitCustomerCount);
    this.labelComment.string = cfg.get_night_BBQ_comment_db(mgrNightBBQ.getCommentId())?.comment ?? '';
    mgrNightBBQ.finishNight();
    CustomTween.roke(this.spriteSinger.node, 3, 0.7);
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
