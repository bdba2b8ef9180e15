import { cfg } from '@/cfg';
import type { PlotMainTaskRow } from '@/game/story/rows';
import type { Loss } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { sum } from '@/zvframework/tools/data';

/** Returns how many pieces of an item the step wants. A step to sell a cooked dish wants the last dish that is left. */
function wantedFor({ needs = [], baseTaskId = 0 }: PlotMainTaskRow, itemId: number): number {
  const [, amount = 0] = needs.find(([id]) => id === itemId) ?? [];
  if (amount || cfg.get_base_task_db(baseTaskId)?.exeMsg !== 'MSG_I_COOK_SELL_FOOD') return amount;
  const dishes = game.mgrICook.getFoodIds(true);
  return Number(dishes.length === 1 && dishes[0] === itemId);
}
const stepsFor = (itemId: number): PlotMainTaskRow[] =>
  game.mgrPlot
    .getAllTaskIds()
    .flatMap(({ curTaskId }) => (game.mgrPlot.isTaskExecuting(curTaskId) ? (cfg.get_plot_main_task_db(curTaskId) ?? []) : []))
    .filter((row) => wantedFor(row, itemId) > 0);

/** Returns how many pieces the player has besides those promised to somebody, negative if some of these are missing. */
export function spareOf(itemId: number): number {
  const held = game.mgrBag.getItemAmount(itemId);
  return held && held - sum(stepsFor(itemId).map((row) => wantedFor(row, itemId)));
}
/** Returns the name of the person who wants the item, '' for nobody. */
function promisedTo(itemId: number): string {
  const [step] = stepsFor(itemId);
  return game.mgrGame.getNpcFeedbackConfig(step?.executeTaskNpcTag ?? step?.receiveTaskPathPointId ?? '')?.npcName ?? '';
}
/** Returns a reason not to use up an item if the player has only as many as were promised to somebody. */
export function whyKeep(itemId: number, lose: string): Loss | undefined {
  const who = spareOf(itemId) === 0 ? promisedTo(itemId) : '';
  return who ? { title: '有主的', says: `这是给${who}的。`, keep: ['留着'], lose } : undefined;
}
