import { cfg } from '@/cfg';
import { spend } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vInvestAlmsDialog.prefab';

/** The amount of alms for 老七. */
export class vInvestAlmsDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const ranges = Object.values(cfg.get_alms_range_db_map()).map(({ range }) => range);
    const least = Math.min(1, ...ranges.map(([low]) => low));
    // The player can't give more than they have.
    const most = Math.max(least, Math.min(Math.floor(game.mgrBag.gold), Math.max(0, ...ranges.map(([, high]) => high))));
    this.labelMin.string = String(least);
    this.labelMax.string = String(most);
    this.picker.setRange(least, most, least);
  }

  onTouchButtonSure(): void {
    if (this.bClosing) return;
    const amount = this.picker.value;
    const words = `确定要施舍该指定金额吗?\n（${amount}块，放进碗里。）`;
    const give = () => this.give(amount);
    spend(amount, (bAsked) => (bAsked ? give() : game.mgrTip.alertPrompt2('提示', words, '取消', '确定', null, give)));
  }
  private give(amount: number): void {
    const storyId = game.mgrInvest.sendMoney(amount);
    if (!storyId) return;
    this.closeDialog();
    game.GameProxy.playStory(storyId);
  }
  override onTouchButtonClose(): void {
    if (this.bClosing) return;
    super.onTouchButtonClose();
    const { cancelGiveStoryId } = game.mgrInvest.baseConfig;
    if (cancelGiveStoryId) game.GameProxy.playStory(cancelGiveStoryId);
  }
}
