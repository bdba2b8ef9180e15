import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vHouseBuyLotteryResultDialog.prefab';

export class vHouseBuyLotteryResultDialog extends dialog<typeof prefab, { number: number }>() {
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { mgrHouseBuy } = game;
    const bTake = mgrHouseBuy.getLotteryInfo()?.bTake ?? false;
    this.labelNumber.string = String(this.context.number);
    this.labelQualificationNum.string = String(mgrHouseBuy.getBaseConfig().lotteryQualificationNum);
    for (const node of [this.nodeWin, this.nodeWon, this.nodeGlad]) node.active = bTake;
    for (const node of [this.nodeLose, this.nodeSad]) node.active = !bTake;
  }
  onTouchButton1(): void {
    this.closeDialog();
  }
}
