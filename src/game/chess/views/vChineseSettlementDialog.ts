/*
 * Tells how a sparring job ended: games won and lost, the money, and a remark that depends on the
 * score.
 */
import { formatNumToStr, howMany } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vChineseSettlementDialog.prefab';

interface Settlement {
  /**
   * Below zero when the player has to pay.
   */
  reward: number;
  winCount: number;
  loseCount: number;
}

/** The result of a sparring job. */
export class vChineseSettlementDialog extends dialog<typeof prefab, Settlement>() {
  override onResourceLoaded(): void {
    const { reward, winCount, loseCount } = this.context;
    const games = howMany(winCount + loseCount);
    this.labelResult.string = `赢了${winCount}盘，输了${loseCount}盘。${games}盘都记在本子上了。`;
    // The sign is dropped, as the label beside it says which way the money goes: -20 is shown as
    // 20.
    this.labelReward.string = formatNumToStr(Math.abs(reward));
    // Only lost games cost money: the fee for the seat.
    this.labelFor.string = reward < 0 ? '座位费' : '陪练费';
    if (reward < 0) this.labelClose.string = '认了';
    // A draw counts as not winning: 2 to 2 gets the short remark, 0 to 5 the one that counts the
    // games.
    if (winCount > loseCount) this.keeper.say('手不抖了。明天别骄傲。', 'smile');
    else this.keeper.say(winCount > 0 ? '手别抖。' : `输${games}盘，也是${games}盘的经验。`, 'talk');
  }
}
