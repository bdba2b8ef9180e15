import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { hoursText } from '@/zvframework/tools/texts';

/** Hours between which work can begin: until 19 means until 19:00. */
export interface OpeningHours {
  from: number;
  to: number;
}
/** Reasons why not, in their order, and what would help. */
export type Refusals = readonly (readonly [refused: boolean, tip: string, help?: string])[];

/** Conditions for beginning a work. */
export interface WorkDoor extends Partial<OpeningHours> {
  /** A work at a wheel, which does not ask how the player feels. */
  bSeated?: boolean;
  /** Its own words about other work under way, by the name of the trip. */
  says?: Readonly<Record<string, string>>;
  /** What else speaks against it, after all that speaks against any work. */
  also?: Refusals;
}

/** Whether nothing speaks against it; otherwise tells the player the first reason. */
export function isLetIn(refusals: Refusals): boolean {
  const refusal = refusals.find(([refused]) => refused);
  if (refusal) {
    const [, tip, help] = refusal;
    if (help) game.mgrTip.showMsgTip(help);
    game.mgrTip.showMsgTip(tip);
  }
  return !refusal;
}

/** Nobody is paid for two works in one hour; whatever keeps the player busy in the town stands in `trips`, with its tip. */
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

/** Why the player can't begin this work now; null when he can. */
export const whyNoWork = (door: WorkDoor = {}): string | null => refusalsOf(door).find(([refused]) => refused)?.[1] ?? null;
/**
 * The one door to work: may the player begin something for pay, or for goods, now? Tells him why not. `mayWork({ from: 7, to: 19, also: [[!bKey,
 * '先去拿钥匙!']] })`; `whyNoWork` answers without telling. Whatever keeps the player busy in the town registers in `world/trips` with a `tip`, and
 * every other work is closed meanwhile.
 * @piece work
 */
export const mayWork = (door: WorkDoor = {}): boolean => isLetIn(refusalsOf(door));
