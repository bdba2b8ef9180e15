/*
 * Fills the card of one deed and passes its two buttons on to the owner, `fOnClick` for the reward
 * and `fOnClick2` for the start. The deed's state decides what stands at the foot of the card.
 * Rewards and conditions are then filled slot by slot, and slots without data are hidden, because
 * a deed may have fewer than the card has room for.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { working_deed_state } from '../attributes';
import type prefab from './vWorkingStageDeedItem.prefab';

const { locked, executing, finished, getedReward } = working_deed_state;
const PAIR = [1, 2] as const;
const SLOTS = [1, 2, 3] as const;

export class vWorkingStageDeedItem extends view<typeof prefab>() {
  fOnClick: (deedId: number) => void = () => {};
  fOnClick2: (deedId: number) => void = () => {};
  private deedId = 0;

  @requireResourceLoaded
  fillData(deedId: number): void {
    this.deedId = deedId;
    const row = cfg.get_working_stage_deed_db(deedId);
    if (!row) return;
    if (row.picture) this.spriteIcon.loadSpriteFrame(row.picture);
    this.labelName.string = row.title;
    this.labelContent.string = row.desc;

    const state = game.mgrWorkingStage.getDeedState(deedId);
    // A deed that may be started is still locked by state. This flag swaps the note at the foot
    // for the start button.
    const bCanStart = state === locked && game.mgrWorkingStage.isCanStartDeedTask(deedId);
    this.nodeUnlocked.active = state !== locked;
    this.nodeLocked.active = state === locked && !bCanStart;
    this.buttonStart.node.active = bCanStart;
    this.nodeExcuting.active = state === executing;
    if (state === executing) this.labelTodo.string = this.tellTodo(row.finishNeedTaskId);
    this.buttonReward.node.active = state === finished;
    this.nodeRewarded.active = state === getedReward;
    // Relies on the order of the states: `finished` and whatever comes after it show the photo at
    // full strength, the earlier ones dimmed.
    this.spriteIcon.node.opacity = state >= finished ? 255 : 110;

    for (const k of SLOTS) {
      // Slots count from 1 and rewards from 0. A deed with two rewards gives the third slot the id
      // 0, and the slot is hidden if there is no such item.
      const [itemId, amount] = row.rewards[k - 1] ?? [0, 0];
      const item = cfg.get_item_template_db(itemId);
      this[`nodeReward${k}`].active = item !== undefined;
      if (!item) continue;
      this[`nodeReward${k}Icon`].loadSpriteFrameAdaptDouble(item.icon);
      this[`nodeReward${k}Amount`].string = `x${amount}`;
    }
    for (const k of PAIR) {
      // The three lists run in parallel, so entry `k - 1` of each belongs to the same condition.
      const [says, taskId, progress] = [row.conditionDescs[k - 1], row.baseTaskIds[k - 1], row.progressDescs[k - 1]];
      const told = this[`labelUnlockConditionProgress${k}`];
      this[`labelUnlockCondition${k}`].node.active = Boolean(says);
      this[`labelUnlockCondition${k}`].string = says ?? '';
      // The progress needs a text, a task and a template; a condition with only a text stands
      // without it.
      told.node.active = Boolean(says && taskId && progress);
      if (taskId && progress) told.string = this.tell(taskId, progress);
    }
  }
  private tellTodo(stepId: number): string {
    // An unknown step gives an empty text and task 0 instead of failing.
    const { shortDesc = '', baseTaskId = 0 } = cfg.get_plot_main_task_db(stepId) ?? {};
    return game.mgrTask.tellProgress(shortDesc, baseTaskId);
  }
  private tell(taskId: number, progress: string): string {
    const [done, wanted] = game.mgrTask.getBaseTaskProgress(taskId);
    // The task resets its count when the player has claimed the achievement.
    if (done >= wanted || game.mgrTask.isBaseTaskFinised(taskId)) return '(已达成)';
    // Reached only while the count is short of the goal and the task isn't finished, as with 3 of
    // 5.
    return game.mgrAchievement.transformProgressDesc(progress, done, wanted);
  }

  onTouchButtonReward(): void {
    this.fOnClick(this.deedId);
  }
  onTouchButtonStart(): void {
    this.fOnClick2(this.deedId);
  }
}
