import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { DAY } from '@/zvframework/tools/time';
import { disaster, isHis } from '../disaster';

/** Steps of the stories on which the town's fate hangs. */
export const STEP = {
  /** The first bad dream. */
  dream: 216_101_010,
  /** The river has changed its colour. */
  rising: 216_102_010,
  /** Mother and father have been taken to the station, and are back when the water lets them wait too long. */
  goodbye: 216_102_110,
  away: 216_102_120,
  /** Whether the player wants to go on. */
  ask: 19_020_750,
  /** The first morning after. */
  awake: 19_020_200,
  /** The medal, and with it fields and boats. */
  ceremony: 216_103_090,
  /** The first house of his own, from the window of the agency to beds for everybody and a nail for the old key. */
  house: 213_006_010,
  beds: 213_007_010,
  nail: 213_007_020,
  /** Somebody has written the player's name on the list. */
  nominated: 19_028_001,
  /** The town has chosen whom it thanks, and is a town again. */
  star: 19_028_007,
  /** The family has land of its own again. */
} as const;
/** Survey by survey: what the doctor wants to be done once he has all that he asked for. */
const surveySteps: readonly number[] = [1, 2, 3, 4, 5].map((stage) => STEP.dream + 20 * stage);

/** The flood has been: the town is damaged until it is built again. */
export const isAterCataclysm = (): boolean => isHis() && disaster.flood.newStartDay > 0;
export const getNewStartDay = (): number => disaster.flood.newStartDay;
export const isInCountDown = (): boolean => disaster.flood.bInCountdown && !isAterCataclysm();
/** Whether the player has said yes to the flood: it comes this evening, or has been. */
export const hasAgreedToFlood = (): boolean => isAterCataclysm() || isInCountDown();

/** Whether this is the day of the flood or the day after it. */
export const isDayOfWater = (): boolean =>
  isInCountDown() || (isAterCataclysm() && disaster.flood.newStartDay === game.mgrGameTimer.getCurDayIndex());

/** 0 nobody knows · 1 bad dreams · 2 the river rises · 3 the town is built again · 4 food and clothing. It never goes back, for no such step is ever forgotten. */
export function getCataclysmStage(): number {
  const { mgrPlot } = game;
  if (!isHis()) return 0;
  if (isAterCataclysm()) return mgrPlot.isTaskFinished(STEP.ceremony) ? 4 : 3;
  if (mgrPlot.isTaskObtain(STEP.rising) || isInCountDown()) return 2;
  return mgrPlot.isTaskObtain(STEP.dream) ? 1 : 0;
}

/** Days without news of the water, from which on nobody hoards any more. */
const USED_TO_IT = 7;
/**
 * Whether the town lives on as before, because nobody has heard of the water yet, or the player never says yes, or stops on the way there: its shelves
 * fill up again, it rains as it always did, and nobody speaks of the river.
 */
export function isCalm(): boolean {
  if (hasAgreedToFlood()) return false;
  const { mgrGameTimer, mgrPlot } = game;
  const news = [STEP.dream, STEP.goodbye, STEP.ask].flatMap((step) => mgrPlot.getTaskInfo(step)?.taskStartTime ?? []);
  return news.every((time) => mgrGameTimer.elapsed(time) > USED_TO_IT * DAY);
}
/** People buy what they can carry. */
export const isPanic = (): boolean => [1, 2].includes(getCataclysmStage()) && !isCalm();
/** Commissions, contractors and parcels wait until the town has time for them again: when its star is chosen. */
export const isTownClosed = (): boolean => getCataclysmStage() >= 3 && !game.mgrPlot.isTaskFinished(STEP.star);

/** Parents wait on higher ground: some days before the water, and after it until the family has a house of its own. */
export function isParentsLeave(): boolean {
  const { mgrPlot } = game;
  if (hasAgreedToFlood()) return !game.mgrHouseManor.hasHomestead();
  return isHis() && mgrPlot.isTaskFinished(STEP.goodbye) && !mgrPlot.isTaskFinished(STEP.away);
}
/** When they are back, for whoever waits for a word with them. */
export function tellParentsReturn(): string {
  if (hasAgreedToFlood()) return '有了家园就接回来';
  const [nights, all] = game.mgrTask.getBaseTaskProgress(cfg.get_plot_main_task_db(STEP.away)!.baseTaskId!);
  return `再过${Math.max(1, all - nights)}晚回来`;
}

/** The survey that is under way: 1 to 5, and 6 when the doctor knows enough. */
export const getCurNightmareStage = (): number => 1 + surveySteps.filter((step) => game.mgrPlot.isTaskFinished(step)).length;

/** For testers: as if the player had lived up to there. */
export function _debugEnterStage(stage: number): void {
  const { mgrCataclysm2, mgrPlot } = game;
  const steps = [STEP.dream, STEP.rising];
  if (stage <= 2) for (const step of steps.slice(0, stage)) mgrPlot.unlockNewTaskId(step);
  if (stage >= 3) mgrCataclysm2.setNewStartDay();
  if (stage >= 4) mgrPlot.finishSeriesTask(STEP.awake);
}
