import type { OptionRow } from '@/game/options/rows';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { wanderers, wayTo } from '@/zvframework/leadTo';
import { pDistance } from '@/zvframework/tools/geometry';
import { askedBy } from './offered';
import type { TaskOption } from './taskOptions';

/** Whether the step is done at this house or with this person. Where it leads to whatever is there now, such as work, its door counts. */
export function isDoneAt(taskId: number, tags: readonly string[]): boolean {
  const goals = game.mgrPlot.wayOf(taskId).filter((goal) => goal !== undefined);
  if (goals.some((goal) => tags.includes(goal))) return true;
  const [door] = goals.flatMap((goal) => (wanderers[goal] && wayTo(goal)) || []);
  return door !== undefined && tags.some((tag) => pDistance(game.mgrGame.getWayTo(tag) ?? { x: Infinity, y: 0 }, door) < 1);
}

/** Whether it is done behind this door, and not at it: in the museum's hall, in 新年街. */
function isDoneBehind(taskId: number, tags: readonly string[]): boolean {
  const { mgrGame, mgrPlot } = game;
  const goal = wayTo(mgrPlot.wayOf(taskId)[0] ?? '');
  const door = goal && mgrGame.getRealTargetPos(mgrGame.getRolePos(), goal);
  return door !== undefined && door !== goal && tags.some((tag) => pDistance(mgrGame.getWayTo(tag) ?? { x: Infinity, y: 0 }, door) < 1);
}

/**
 * Of the offers at a house or with a person, and of what he has to tell, the one thing that the card means: for what the player follows, be it only pay,
 * then for its rows, then for the list, and at last what pays best. `tags`: it, and who keeps it.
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
  // What he can't pay is not meant while somebody has something to tell him.
  const isWithinReach = (row: OptionRow) => talks.length === 0 || game.mgrBag.affords(game.GameProxy.priceOf(row));
  for (const taskId of new Set(inTurn.map(mgrPlot.meantBy))) {
    const talk = talks.find((one) => one.taskId === taskId);
    const bNow = mgrPlot.getTaskState(taskId) === E_TASK_STATE.Executing && !mgrPlot.outlookOf(taskId).waits;
    const asked =
      bNow && isDoneAt(taskId, tags) ? askedBy(taskId, offered) : bNow && isDoneBehind(taskId, tags) ? offered.filter(game.GameProxy.leadsIn) : [];
    const meant = talk ?? asked.find(isWithinReach);
    if (meant) return meant;
  }
  // Whoever has come to eat, too weak for work, is not shown it.
  const bWorks = mgrOptions.countsPay() && game.mgrPlayerState.getStateAnimationData().bCanJob;
  return talks[0] ?? (bWorks ? offered.find((row) => mgrOptions.wayToWork('wellPaidWork')?.isMeant(row)) : undefined);
}
