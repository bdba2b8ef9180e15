/*
 * Fills a row with one achievement and passes a tap on its button to the owner through `fOnClick`.
 * The state and the claimed flag together decide between the button, the stamp and neither.
 */
import { cfg } from '@/cfg';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vWorkingStageAchievementItem.prefab';

/** Goals from this number on are only done or not done, so that their progress isn't shown. */
const BEYOND_COUNTING = 100_000_000;

export class vWorkingStageAchievementItem extends view<typeof prefab>() {
  fOnClick: (id: number) => void = () => {};
  private curAchievementId = 0;

  @requireResourceLoaded
  fillData(id: number): void {
    this.curAchievementId = id;
    const row = cfg.get_achievement_db(id);
    if (!row) return;
    const { mgrAchievement } = game;
    const bFinished = mgrAchievement.getAchievementState(id) >= E_TASK_STATE.Finished;
    const bTaken = mgrAchievement.isObtainedReward(id);
    // The title holds parts divided by semicolons; the second is the template for the progress
    // text and is empty if there is none.
    const [, template = ''] = row.title.split(';');
    this.labelMainTitle.string = row.mainTitle;
    this.labelDes1.string = mgrAchievement.getName(id);
    this.labelDes2.string = this.tell(template, bFinished);
    this.buttonFetch.node.active = bFinished && !bTaken;
    this.spriteDone.node.active = bTaken;
    // Only the first reward is shown. Without one the id is 0, and if no item is found, the
    // reward's icon and amount are left alone.
    const [itemId, amount] = row.rewards[0] ?? [0, 0];
    const item = cfg.get_item_template_db(itemId);
    if (!item) return;
    this.spriteRewardIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelAmount.string = `x${amount}`;
  }
  private tell(template: string, bFinished: boolean): string {
    const { mgrAchievement } = game;
    const [done, wanted] = mgrAchievement.getAchievementProgress(this.curAchievementId);
    // A finished goal is told as full, whatever the counter says now.
    if (bFinished) return mgrAchievement.transformProgressDesc(template, wanted, wanted);
    // A goal this large reads as 0 of 1 until it is finished.
    if (wanted >= BEYOND_COUNTING) return mgrAchievement.transformProgressDesc(template, 0, 1);
    return mgrAchievement.transformProgressDesc(template, Number(done.toFixed(0)), wanted);
  }
  onTouchButtonFetch(): void {
    this.fOnClick(this.curAchievementId);
    // Fills the row again after the callback, so that a reward claimed in it swaps the button for
    // the stamp.
    this.fillData(this.curAchievementId);
  }
}
