import { cfg } from '@/cfg';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vNightBBQSettlementDialog.prefab';

/** The bill of the night, with a comment by 麦麦提. It is paid as soon as the dialog opens. */
export class vNightBBQSettlementDialog extends dialog<typeof prefab, { paidLast?: number }>() {
  override onResourceLoaded(): void {
    const { mgrNightBBQ } = game;
    this.labelIncome.string = formatNumToStr(mgrNightBBQ.turnover);
    // Half-served orders are paid when the grill closes, so the player hasn't seen that money on the counter.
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
