import { show } from '@/kit/build';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { view } from '@/zvframework/view/view';
import { fitMessage } from '../fitMessage';
import type prefab from './vTalkRightItem.prefab';

/** A message from the player, or the money that they have sent. */
export class vTalkRightItem extends view<
  typeof prefab,
  { conversation?: string; bTransfer?: boolean; rightHeadIcon: string; repaymentNum?: number }
>() {
  override onResourceLoaded(): void {
    const { conversation = '', bTransfer = false, rightHeadIcon, repaymentNum = 0 } = this.context;
    show(this.spriteHead, rightHeadIcon);
    this.labelText.string = conversation;
    this.labelMoney.string = `¥${formatNumToStr(repaymentNum)}`;
    this.nodeBubble.active = !bTransfer;
    this.nodeTransfer.active = bTransfer;
    this.fit();
  }
  override update(): void {
    if (this.isResourceLoaded()) this.fit();
  }
  private fit(): void {
    fitMessage(this, this.context.bTransfer ? this.nodeTransfer : this.nodeBubble, this.spriteHead.node);
  }
}
