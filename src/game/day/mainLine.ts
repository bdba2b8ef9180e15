import { cfg } from '@/cfg';
import type { MainTaskRow } from '@/game/tasks/rows';
import { Condition } from '@/world/condition/Condition';
import { isSistersLife, isSonsLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';
import { answer } from './answer';
import { rememberCall } from './calledIn';

const TYPE = { condition: 1, night: 2, nightDelay: 3 } as const;
const DELAYED = 2;
const CHAT = 1;
const STORY = 2;

/** Whether the main line is the newer one, told in stories. In the sister's life it always is. */
const followsStories = (): boolean => isSistersLife() || game.mgrTask.isSpikOldMainTask();
const isDelayed = (): boolean => game.mgrTask.getMainTaskRuningState() === DELAYED;

/** Returns all parts of the present step of the main line that haven't happened yet. */
function openTasks(): MainTaskRow[] {
  const { mgrTask, mgrPlot } = game;
  if (!followsStories()) {
    const step = mgrTask.getMainTaskProgress();
    return Object.values(cfg.get_main_task_db_map()).filter(({ id, taskProgress }) => taskProgress === step && !mgrTask.isMainTaskFinished(id));
  }
  const task = mgrTask.getMainTaskPoltTaskId();
  const at = task && !mgrPlot.isTaskFinished(task) ? cfg.get_plot_main_to_task_progress_db(task) : undefined;
  return at ? mgrTask.getForceTasks(at.taskLine, at.taskProgress).flatMap((id) => cfg.get_force_task_db(id) ?? []) : [];
}

const find = (fits: (type: number) => boolean): MainTaskRow | undefined =>
  openTasks().find(({ id, type, condition }) => fits(type) && Condition.holds(condition, `main task ${id}`));

const isAhead = ({ baseTaskId }: MainTaskRow): boolean =>
  game.mgrTask.getDebts().some((owed) => owed.baseTaskId === baseTaskId && owed.day > game.mgrGameTimer.getCurDayIndex());

function dueTonight(): MainTaskRow | undefined {
  // While the next step of the main line is itself a debt, no other debt is collected, because one payment would count for both.
  if (!openTasks().some(({ type }) => type === TYPE.night)) return game.mgrTask.getBillTonight();
  const wanted = isDelayed() ? TYPE.nightDelay : TYPE.night;
  if (wanted === TYPE.nightDelay && !game.mgrTask.isTodayReplayment()) return undefined;
  const task = find((type) => type === wanted);
  // A debt isn't collected before the evening that the task card names.
  return task && isAhead(task) ? undefined : task;
}

/** Starts the parts of the main story that begin by themselves, by day or in the evening. */
class MainLine {
  /** Whether a chat or story of the main line is being shown. */
  private bReceivingMainTask = false;

  reset(): void {
    this.bReceivingMainTask = false;
  }

  tryReceiveByDay(): void {
    // In the son's life the newer main line goes on while a debt is delayed.
    const waits = isDelayed() && !(isSonsLife() && followsStories());
    if (this.bReceivingMainTask || waits) return;
    const task = find((type) => type === TYPE.condition);
    if (task) void this.receive(task);
  }

  async receiveInTheEvening(): Promise<void> {
    const task = dueTonight();
    if (!task) return;
    const remember = (bOver: boolean) => void (game.mgrGameTimer.isInChallenge() || rememberCall(task, bOver));
    remember(false);
    await this.receive(task);
    remember(true);
  }
  /** Whether no story begins today and no debt is due tonight. */
  isQuiet(): boolean {
    return !this.bReceivingMainTask && !dueTonight() && !find((type) => type === TYPE.condition);
  }

  private async receive({ id, type, chatType, storyId }: MainTaskRow): Promise<void> {
    this.bReceivingMainTask = true;
    if (followsStories()) game.mgrTask.unlockNewMainTask(id);
    else game.mgrTask.unlockMainTaskId(id);
    if (!game.mgrGameTimer.isInChallenge()) {
      if (chatType === CHAT) await answer((done) => game.mgrPhone.takeCall(storyId, done));
      if (chatType === STORY) {
        await answer((done) => {
          const tell = () => void game.mgrStory.playStory(storyId, '', null, () => done());
          // In the evening the phone rings first, and the story follows.
          if (type === TYPE.condition) tell();
          else game.GameProxy.openMobileDialog(tell);
        });
      }
    }
    this.bReceivingMainTask = false;
  }
}

export const mainLine = new MainLine();
