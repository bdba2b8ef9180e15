import { cfg } from '@/cfg';
import { isSonsLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';
import { DAY } from '@/zvframework/tools/time';
import { disaster } from '../disaster';

/** Story steps that decide in which state the town is. */
export const STEP = {
  /** The first bad dream. */
  dream: 216_101_010,
  /** The river has changed its colour. */
  rising: 216_102_010,
  /** `goodbye`: the parents leave by train. `away`: the parents are back, because the flood took too long to come. */
  goodbye: 216_102_110,
  away: 216_102_120,
  /** The question whether the player wants to go on to the flood. */
  ask: 19_020_750,
  /** The first morning after the flood. */
  awake: 19_020_200,
  /** The medal ceremony, after which fields and boats open. */
  ceremony: 216_103_090,
  /** The family's own house: `house` begins at the window of the agency, `beds` asks for a bed for everybody, `nail` for a nail for the old key. */
  house: 213_006_010,
  beds: 213_007_010,
  nail: 213_007_020,
  /** The player is on the list for the star of the town. */
  nominated: 19_028_001,
  /** The star is chosen, and the town works as before the flood. */
  star: 19_028_007,
} as const;
/** Ids of the steps that follow the stages of the survey. Each comes when the doctor has all that he asked for in that stage. */
const surveySteps: readonly number[] = [1, 2, 3, 4, 5].map((stage) => STEP.dream + 20 * stage);

/** Whether the flood has already come. The town stays damaged until it is rebuilt. */
export const isAterCataclysm = (): boolean => isSonsLife() && disaster.flood.newStartDay > 0;
export const getNewStartDay = (): number => disaster.flood.newStartDay;
export const isInCountDown = (): boolean => disaster.flood.bInCountdown && !isAterCataclysm();
/** Whether the player has agreed to the flood: it comes this evening, or has already come. */
export const hasAgreedToFlood = (): boolean => isAterCataclysm() || isInCountDown();

/** Whether this is the day of the flood or the day after it. */
export const isDayOfWater = (): boolean =>
  isInCountDown() || (isAterCataclysm() && disaster.flood.newStartDay === game.mgrGameTimer.getCurDayIndex());

/**
 * Returns the stage of the disaster. 0: unknown, 1: nightmares, 2: the river rises, 3: rebuilding, 4: food and clothing. It never falls, because
 * steps stay finished.
 */
export function getCataclysmStage(): number {
  const { mgrPlot } = game;
  if (!isSonsLife()) return 0;
  if (isAterCataclysm()) return mgrPlot.isTaskFinished(STEP.ceremony) ? 4 : 3;
  if (mgrPlot.isTaskObtain(STEP.rising) || isInCountDown()) return 2;
  return mgrPlot.isTaskObtain(STEP.dream) ? 1 : 0;
}

const CALM_AFTER_DAYS = 7;
/**
 * Whether the town isn't worried about the flood, because the player has heard nothing of it yet, or hasn't gone on with its story for a week. Then
 * shelves fill up, it rains as usual, and no talk mentions the river.
 */
export function isCalm(): boolean {
  if (hasAgreedToFlood()) return false;
  const { mgrGameTimer, mgrPlot } = game;
  const news = [STEP.dream, STEP.goodbye, STEP.ask].flatMap((step) => mgrPlot.getTaskInfo(step)?.taskStartTime ?? []);
  return news.every((time) => mgrGameTimer.elapsed(time) > CALM_AFTER_DAYS * DAY);
}
/** Whether the neighbours panic before the flood, and buy up all that they can carry. */
export const isPanic = (): boolean => [1, 2].includes(getCataclysmStage()) && !isCalm();
/** Whether commissions, contractors and parcels are closed after the flood. They open again when the star of the town is chosen. */
export const isTownClosed = (): boolean => getCataclysmStage() >= 3 && !game.mgrPlot.isTaskFinished(STEP.star);

/** Whether the parents wait on higher ground: for some days before the flood, and after it until the family has a house of its own. */
export function isParentsLeave(): boolean {
  const { mgrPlot } = game;
  if (hasAgreedToFlood()) return !game.mgrHouseManor.hasHomestead();
  return isSonsLife() && mgrPlot.isTaskFinished(STEP.goodbye) && !mgrPlot.isTaskFinished(STEP.away);
}
/** Tells the player when the parents come back. */
export function tellParentsReturn(): string {
  if (hasAgreedToFlood()) return '有了家园就接回来';
  const [nights, all] = game.mgrTask.getBaseTaskProgress(cfg.get_plot_main_task_db(STEP.away)!.baseTaskId!);
  return `再过${Math.max(1, all - nights)}晚回来`;
}

/** The current stage of the survey: 1 to 5, and 6 when the doctor knows enough. */
export const getCurNightmareStage = (): number => 1 + surveySteps.filter((step) => game.mgrPlot.isTaskFinished(step)).length;

/** For testers: brings the life to a stage of the disaster. */
export function _debugEnterStage(stage: number): void {
  const { mgrCataclysm2, mgrPlot } = game;
  const steps = [STEP.dream, STEP.rising];
  if (stage <= 2) for (const step of steps.slice(0, stage)) mgrPlot.unlockNewTaskId(step);
  if (stage >= 3) mgrCataclysm2.setNewStartDay();
  if (stage >= 4) mgrPlot.finishSeriesTask(STEP.awake);
}
