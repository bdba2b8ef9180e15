import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { hoursText } from '@/zvframework/tools/texts';

/** Hours between which work can begin: until 19 means until 19:00. */
export interface OpeningHours {
  from: number;
  to: number;
}
/** Reasons why a job can't begin, each with a tip and perhaps some advice. The player is told only the first reason that applies. */
export type Refusals = readonly (readonly [refused: boolean, tip: string, help?: string])[];

/** Conditions for beginning a job. */
export interface WorkDoor extends Partial<OpeningHours> {
  /** Whether the job is done at a wheel, for which the state of the body doesn't matter. */
  bSeated?: boolean;
  /** Tips for a player who is busy with another job, by the name of that job's trip. */
  says?: Readonly<Record<string, string>>;
  /** Further reasons why this job can't begin, checked after those that count for every job. */
  also?: Refusals;
}

/** Whether no refusal applies. If one does, the player is told the first of them. */
export function isLetIn(refusals: Refusals): boolean {
  const refusal = refusals.find(([refused]) => refused);
  if (refusal) {
    const [, tip, help] = refusal;
    if (help) game.mgrTip.showMsgTip(help);
    game.mgrTip.showMsgTip(tip);
  }
  return !refusal;
}

/**
 * Returns all possible reasons why a job can't begin, each with whether it applies now. Only one job can be done at a time: `trips.busy` is what
 * keeps the player busy in the town.
 */
function refusalsOf({ from = 0, to = 24, bSeated = false, says = {}, also = [] }: WorkDoor): Refusals {
  const hour = game.mgrGameTimer.getHour();
  const { bCanJob, jobTip } = game.mgrPlayerState.getStateAnimationData();
  const { busy } = trips;
  return [
    [busy !== undefined, (busy && says[busy.name]) ?? busy?.tip ?? ''],
    [hour < from, '现在的时间太早了!', `${from}点开始，到时候再来`],
    [hour > to, '已经过了工作时间, 请明天再来吧!', `每天${hoursText(from, to)}`],
    [!bSeated && !bCanJob, jobTip],
    ...also,
  ];
}

/** Returns why the player can't begin this job now; null if they can. */
export const whyNoWork = (door: WorkDoor = {}): string | null => refusalsOf(door).find(([refused]) => refused)?.[1] ?? null;
/**
 * Whether the player may begin something for pay or for goods now. If not, the player is told why. Example: `mayWork({ from: 7, to: 19, also:
 * [[!bKey, '先去拿钥匙!']] })`. `whyNoWork` returns the reason without telling it. Whatever keeps the player busy in the town registers in `world/trips`
 * with a `tip`, and no other job can begin meanwhile.
 * @piece work
 */
export const mayWork = (door: WorkDoor = {}): boolean => isLetIn(refusalsOf(door));
