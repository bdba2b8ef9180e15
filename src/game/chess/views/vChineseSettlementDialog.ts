import { dialog } from '@/zvframework/view/view';
import type prefab from './vChineseSettlementDialog.prefab';

interface Settlement {
  reward: number;
  winCount: number;
  loseCount: number;
}

/** What a sparring partner has earned. */
export class vChineseSettlementDialog extends dialog<typeof prefab, Settlement>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { reward, winCount, loseCount } = this.context;
    this.labelResult.string = `赢了${winCount}盘，输了${loseCount}盘。段老师说：手别抖。`;
    this.labelReward.string = String(reward);
  }
}
