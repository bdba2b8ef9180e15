/*
 * Shows one of today's tasks with its progress and the one control that fits its state. The card
 * knows only its index and looks up the task at each fill. Taking the tickets ends in the callback
 * of the dialog, which fills the cards again.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vGetVoteTaskItem.prefab';

/** Icons of the tasks, by the message that counts for them. */
const signs: Record<string, string> = { MSG_DAILY_LOG: 'pushpin', MSG_WATCH_VIDEO: 'clapper-board' };

const VIDEO = AD_EVENT_DB_ID.kvideo_add_vote_forecast;

export class vGetVoteTaskItem extends view<typeof prefab>() {
  private taskIndex = 0;
  private refresh: (() => void) | null = null;

  @requireResourceLoaded
  fillData(taskIndex: number, refresh: () => void): void {
    this.taskIndex = taskIndex;
    this.refresh = refresh;
    const { mgrAd, mgrForecast, mgrSdk, mgrTask } = game;
    // The index must come from this same list, as it does in vGetVoteDialog; otherwise there is no
    // id to look up.
    const id = mgrForecast.getTodayTaskIds()[taskIndex]!;
    const row = cfg.get_base_task_db(id)!;
    const [bDone, bTaken] = [mgrTask.isBaseTaskFinised(id), mgrForecast.isTaskVoteTaken(taskIndex)];
    const [progress, target] = mgrTask.getBaseTaskProgress(id);
    // An unfinished video task shows the video button, a finished one the button for tickets, and
    // a taken one the check mark. Other unfinished tasks show no control.
    this.buttonAD.node.active = !bDone && !bTaken && row.exeMsg === 'MSG_WATCH_VIDEO';
    this.buttonFinsh.node.active = bDone && !bTaken;
    this.buttonGoto.node.active = false;
    this.nodeFinsh.active = bTaken;
    show(this.spriteTask, `icon/${signs[row.exeMsg] ?? 'hammer-and-wrench'}`);
    // A taken task shows its target twice, such as 3/3, whatever the progress says now.
    this.richTextDesc.string = `${taskIndex + 1}.${row.desc}(<color=#305e37>${bTaken ? target : progress}</color>/${target})`;
    if (mgrAd.preCheckAdNoCd(VIDEO)) mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }
  onTouchButtonFinsh(): void {
    game.mgrForecast.obtainTaskReward(this.taskIndex);
    this.refresh?.();
  }
  onTouchButtonAD(): void {
    // The result comes back as MSG_AD_EVENT_SUCCESSD, on which the dialog refills its cards.
    game.mgrAd.triggerAdEvent(VIDEO, undefined, true);
  }
}
