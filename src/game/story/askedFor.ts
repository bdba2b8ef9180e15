import { cfg } from '@/cfg';
import type { OptionRow } from '@/game/options/rows';
import { Condition } from '@/world/condition/Condition';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { wanderers, wayTo } from '@/zvframework/leadTo';
import { pDistance } from '@/zvframework/tools/geometry';

/** Any work counts for them, or any that has not been done yet. */
const anyWork = new Set<string>(['MSG_FINISH_JOB_ANY', 'MSG_WORKING_ACCUMULATED_TIME']);

/** Whether the step is done at this house or with this person. Where it leads to whatever is there now, such as work, its door counts. */
function isDoneAt(taskId: number, tags: readonly string[]): boolean {
  const goals = game.mgrPlot.wayOf(taskId).filter((goal) => goal !== undefined);
  if (goals.some((goal) => tags.includes(goal))) return true;
  const [door] = goals.flatMap((goal) => (wanderers[goal]?.bDoor && wayTo(goal)) || []);
  return door !== undefined && tags.some((tag) => pDistance(game.mgrGame.getWayTo(tag) ?? { x: Infinity, y: 0 }, door) < 1);
}

function askedBy(taskId: number, offered: readonly OptionRow[]): readonly OptionRow[] {
  const { baseTaskId = 0, title, shortDesc = '', tip = '' } = cfg.get_plot_main_task_db(taskId) ?? {};
  const { exeMsg = '', param } = cfg.get_base_task_db(baseTaskId) ?? {};
  if (anyWork.has(exeMsg) || (exeMsg === 'MSG_FINISH_JOB' && param === '*')) {
    const counts = game.mgrOptions.countsFor(taskId);
    const work = offered.filter((row) => row.work);
    const missing = work.filter((row) => counts(row as Parameters<typeof counts>[0]));
    // Whoever is led to the agency for the best pay finds it on the board, and not in the odd job beside it.
    const board = game.mgrOptions.isSkilled() ? offered.filter(({ does }) => does?.includes('MSG_FINISH_JOB_ANY')) : [];
    return [missing, board, work].find((rows) => rows.length > 0) ?? [];
  }
  const ways: ((row: OptionRow) => boolean | undefined)[] = [
    ({ name }) => `${title} ${shortDesc} ${tip}`.includes(name),
    ({ work }) => exeMsg === 'MSG_FINISH_JOB' && work?.jobId !== undefined && String(work.jobId) === param,
    ({ id, does }) =>
      does?.some((one) => {
        const [deed, when] = typeof one === 'string' ? [one] : one;
        return deed === exeMsg && Condition.holds(when, `fix_NPC_option_db ${id}`);
      }),
    () => offered.length === 1,
  ];
  return ways.map((fits) => offered.filter(fits)).find((rows) => rows.length > 0) ?? [];
}

/**
 * Those of the offers at a house, or with a person, that a step on the player's card is waiting for, or that the card names to him because he lacks
 * money. `tags`: it, and who keeps it.
 */
export function askedFor(tags: readonly string[], offered: readonly OptionRow[]): ReadonlySet<OptionRow> {
  const { mgrPlot } = game;
  const open = mgrPlot.getAllNeedShowTaskIds().map(({ curTaskId }) => curTaskId);
  const here = open.filter((id) => mgrPlot.getTaskState(id) === E_TASK_STATE.Executing && isDoneAt(id, tags));
  const wayOut = game.mgrTask.tellWayOut() ? offered.filter(game.mgrOptions.isBestPaid) : [];
  return new Set([...here.flatMap((id) => askedBy(id, offered)), ...wayOut]);
}
