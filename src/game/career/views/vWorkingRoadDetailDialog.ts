/*
 * Describes one stage of the road, chosen by the id in the context. Everything is worked out once
 * on loading: whether the stage is done, begun or washed out decides the pictures and texts, and
 * then the chain of plot tasks is written out as steps. The list is sized last, when its content
 * is known.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { icon, row, say } from '@/kit/words';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vWorkingRoadDetailDialog.prefab';

/** Lowest and highest height of the list of steps, in design units, because the sheet has no more room. */
const [MIN_LIST_HEIGHT, MAX_LIST_HEIGHT] = [48, 156] as const;

/** A stage of the road: its finished steps, the present one, and a line in pencil for those to come. */
export class vWorkingRoadDetailDialog extends dialog<typeof prefab, { workingRoadId: number }>() {
  override onResourceLoaded(): void {
    const { workingRoadId } = this.context;
    const { mgrPlot, mgrWorkingRoad } = game;
    const { icon: which, title, taskId, house, past } = cfg.get_working_road_task_db(workingRoadId)!;
    const bDone = mgrWorkingRoad.isDone(workingRoadId);
    // A finished stage counts as begun whatever its state says, so its house is in colour.
    const bBegun = bDone || mgrWorkingRoad.getWorkingRoadState(workingRoadId) !== E_TASK_STATE.locked;
    show(this.spriteHouse, bBegun ? house : `${house}Pencil`);
    if (which) show(this.spriteIcon, which);
    this.labelName.string = title || (cfg.get_plot_main_task_db(taskId)?.title ?? '');
    const bWashedOut = !bBegun && mgrPlot.isPast(taskId);
    this.labelState.string = bDone ? '走过来了' : bBegun ? '正走在这儿' : bWashedOut ? '水擦掉了' : '还没画到';
    const now = mgrPlot.getSeriesExecutingTaskId(taskId);
    this.labelDesc.string = bDone
      ? past || '颜色已经干了。回头看，比当时近。'
      : bWashedOut
        ? '铅笔画的，水来过，擦掉了。你是从别处走过来的。'
        : (now && cfg.get_plot_main_task_db(now)?.desc) || '铅笔画的，看不太清。走到了，自然就有颜色。';
    // No step has the id 0, so a finished stage gets a check mark on every line.
    this.listSteps(taskId, bDone ? 0 : now, bBegun);
    const { node, content } = this.scrollSteps;
    // Content of 300 units is cut to 156 and scrolls, and content of 20 still gets 48.
    node.height = clamp(content.height, MIN_LIST_HEIGHT, MAX_LIST_HEIGHT);
  }
  private listSteps(start: number, now: number, bBegun: boolean): void {
    const { content } = this.scrollSteps;
    let bAhead = !bBegun;
    // Follows `nextId` until it is missing or 0. With steps 11, 12 and 13 and 12 running, 11 gets
    // the check mark, 12 the shoe, and one pencil line stands for the rest. A stage not yet begun
    // gets the pencil line alone.
    for (let id: number | undefined = start; id; id = cfg.get_plot_main_task_db(id)?.nextId) {
      const { title } = cfg.get_plot_main_task_db(id)!;
      const bNow = id === now;
      const words = bAhead ? '后面的，走到了就写上。' : title;
      content.addChild(
        row(
          [
            icon(bAhead ? 'pencil' : bNow ? 'running-shoe' : 'check-mark-button', 24),
            say(words, 'label', { color: bAhead ? color.ink2 : color.ink }),
          ],
          { gap: 10 },
        ).build(),
      );
      // One line stands for all steps to come.
      if (bAhead) return;
      // Set after the present step is written, so that the pencil starts with the step after it.
      if (bNow) bAhead = true;
    }
  }
}
