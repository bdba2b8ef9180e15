import type { OptionRow } from '@/game/options/rows';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { wanderers, wayTo } from '@/zvframework/leadTo';
import { pDistance } from '@/zvframework/tools/geometry';
import { askedBy } from './offered';
import type { TaskOption } from './taskOptions';

/** Whether the step is done at this house or with this person. If it leads to a changing place, such as that of work, the present door counts. */
export function isDoneAt(taskId: number, tags: readonly string[]): boolean {
  const goals = game.mgrPlot.wayOf(taskId).filter((goal) => goal !== undefined);
  if (goals.some((goal) => tags.includes(goal))) return true;
  const [door] = goals.flatMap((goal) => (wanderers[goal] && wayTo(goal)) || []);
  return door !== undefined && tags.some((tag) => pDistance(game.mgrGame.getWayTo(tag) ?? { x: Infinity, y: 0 }, door) < 1);
}

/** Whether the step is done behind this door and not at it, such as in the museum's hall or in 新年街. */
function isDoneBehind(taskId: number, tags: readonly string[]): boolean {
  const { mgrGame, mgrPlot } = game;
  const goal = wayTo(mgrPlot.wayOf(taskId)[0] ?? '');
  const door = goal && mgrGame.getRealTargetPos(mgrGame.getRolePos(), goal);
  return door !== undefined && door !== goal && tags.some((tag) => pDistance(mgrGame.getWayTo(tag) ?? { x: Infinity, y: 0 }, door) < 1);
}

/**
 * Returns which offer or talk at a place is marked, because a task of the player asks for it. First comes what the player has set out for, even if
 * only for pay, then the tasks on the card, then those in the list, and last the best-paid work. `tags`: the names of the place and of its keeper.
 */
export function meantAt(
  tags: readonly string[],
  offered: readonly OptionRow[],
  talks: readonly TaskOption[] = [],
): OptionRow | TaskOption | undefined {
  const { mgrPlot, mgrOptions } = game;
  const work = mgrOptions.findSought(offered);
  if (work) return work;
  const open = mgrPlot.getAllNeedShowTaskIds().map(({ curTaskId }) => curTaskId);
  const inTurn = [...open.filter(mgrPlot.isLedTo), ...mgrPlot.getCard().filter(Boolean), ...open];
  // An offer that the player can't pay isn't meant if somebody there has something to tell.
  const isWithinReach = (row: OptionRow) => talks.length === 0 || game.mgrBag.affords(game.GameProxy.priceOf(row));
  for (const taskId of new Set(inTurn.map(mgrPlot.meantBy))) {
    const talk = talks.find((one) => one.taskId === taskId);
    const bNow = mgrPlot.getTaskState(taskId) === E_TASK_STATE.Executing && !mgrPlot.outlookOf(taskId).waits;
    const asked =
      bNow && isDoneAt(taskId, tags) ? askedBy(taskId, offered) : bNow && isDoneBehind(taskId, tags) ? offered.filter(game.GameProxy.leadsIn) : [];
    const meant = talk ?? asked.find(isWithinReach);
    if (meant) return meant;
  }
  // A player who is too weak for work has come to eat, so work isn't marked.
  const bWorks = mgrOptions.countsPay() && game.mgrPlayerState.getStateAnimationData().bCanJob;
  return talks[0] ?? (bWorks ? offered.find((row) => mgrOptions.wayToWork('wellPaidWork')?.isMeant(row)) : undefined);
}
