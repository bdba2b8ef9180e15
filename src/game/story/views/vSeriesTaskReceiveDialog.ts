import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vSeriesTaskReceiveDialog.prefab';

/** Turns of the talk in which its first speaker from outside the family is looked for. */
const SILENCE = 8;
const family = ['role', 'role2', 'NPCBrother'];

/** Returns who speaks first in the talk to which the task leads, apart from the family. */
function whoWaits(storyId = 0): string | undefined {
  let turn = cfg.get_story_db(storyId);
  for (let turns = 0; turn && turns < SILENCE; turns++) {
    const who = turn.iconHead?.split('/')[1];
    if (who && !family.includes(who)) return who;
    turn = cfg.get_story_db(turn.continueJumpId ?? 0);
  }
  return;
}

/** A neighbour invites the player to a story. */
export class vSeriesTaskReceiveDialog extends dialog<typeof prefab, { taskId: number }>() {
  override onResourceLoaded(): void {
    const { title, desc = '', shortDesc = '', baseTaskId = 0, executeTaskStoryId } = cfg.get_plot_main_task_db(this.context.taskId)!;
    this.labelName.string = title;
    this.labelDesc.string = desc;
    this.labelWhere.string = game.mgrTask.tellProgress(shortDesc, baseTaskId);
    const who = whoWaits(executeTaskStoryId);
    if (who) this.keeper.meet({ who, says: '' });
  }
  onTouchButtonAccept(): void {
    if (this.bClosing) return;
    const { taskId } = this.context;
    game.mgrPlot.answerGuest(taskId);
    game.mgrPlot.unlockNewTaskId(taskId);
    this.closeDialog();
    // A player who accepts is also led there.
    game.mgrPlot.leadToTask(taskId);
  }
  /** Notes the task without leading the player there. It comes onto the card when a row is free. */
  onTouchButtonNote(): void {
    if (this.bClosing) return;
    game.mgrPlot.answerGuest(this.context.taskId);
    game.mgrPlot.unlockNewTaskId(this.context.taskId);
    game.mgrTip.showMsgTip('记好了，在“任务”列表里');
    this.closeDialog();
  }
  onTouchButtonLater(): void {
    game.mgrPlot.answerGuest(this.context.taskId);
    this.closeDialog();
  }
}
