/*
 * Plays story steps across the flood in a headless game and checks which of them end, which wait
 * and for what reason, and which go on. `beforeEach` gives every test a game of its own, in which
 * steps are begun through `mgrPlot`. All tests but the last call `flood` themselves, because its
 * place among the other calls decides what counts as before and after. Reasons are compared word
 * for word, so a changed text must be changed here too.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';

const [SETTLES, MARK, READY, TABLE, CAT, HOMESTEAD] = [20_510, 20_520, 20_540, 20_548, 225_002_010, 19_028_500] as const;
let play: Play;

const begin = mornings({ slot: 1, day: 101, hour: 9 });
beforeEach(async () => {
  play = await begin();
  play.game.mgrHouseBuy.enterFirstPhase();
});
/**
 * Sets the new start day directly instead of playing up to it. The three seconds let the game
 * react before a test looks at the result.
 */
const flood = async (): Promise<void> => {
  play.game.mgrCataclysm2.setNewStartDay();
  play.closeAll();
  await play.live({ seconds: 3 });
};

it('stories about preparing for the flood end when it comes, and none begins afterwards', async () => {
  const { mgrPlot, mgrTask, mgrGameTimer } = play.game;
  for (const start of [SETTLES, MARK]) mgrPlot.finishSeriesTask(start);
  mgrPlot.unlockNewTaskId(TABLE);
  // Without this check, the `false` after the flood would also pass for a step that never began.
  expect(mgrPlot.isTaskExecuting(TABLE)).toBe(true);
  await flood();
  // Takes in the whole range from 20510 to 20548, so a neighbour that begins in place of `TABLE`
  // is noticed as well.
  const isListed = () => mgrPlot.getAllNeedShowTaskIds().some(({ curTaskId }) => curTaskId >= SETTLES && curTaskId <= TABLE);
  expect([mgrPlot.isTaskExecuting(TABLE), isListed()]).toEqual([false, false]);
  mgrPlot.resetTask(READY);
  mgrGameTimer.tryOpenNewDay();
  mgrTask.matchingNewTaskToOld();
  await play.live({ seconds: 3 });
  expect([mgrPlot.isTaskObtain(READY), isListed()]).toEqual([false, false]);
  // The road of life doesn't show the step as still to come.
  const { id: workingRoadId } = Object.values(play.table('working_road_task_db')).find(({ taskId }) => taskId === READY)!;
  await play.open('vWorkingRoadDetailDialog', { workingRoadId });
  // The filter keeps just the texts on screen, so one comparison proves that the second is shown
  // and the first isn't.
  expect(['还没画到', '水擦掉了'].filter((says) => play.texts().includes(says))).toEqual(['水擦掉了']);
});

it('a talk with the family waits while the family is on the hill, and is possible again when they are back', async () => {
  const { mgrPlot } = play.game;
  mgrPlot.unlockNewTaskId(CAT);
  const seen: unknown[] = [];
  // The family lives somewhere else after the flood.
  const look = () => seen.push([mgrPlot.getNeedNpcExecuteTasks(mgrPlot.wayOf(CAT)[1]!).includes(CAT), mgrPlot.whyTaskWaits(CAT)]);
  look();
  await flood();
  look();
  // `map2Start` leads from a step to the start of its series, which is what `finishSeriesTask`
  // takes.
  mgrPlot.finishSeriesTask(mgrPlot.map2Start.get(HOMESTEAD)!);
  look();
  expect(seen).toEqual([
    [true, undefined],
    [false, '家里人在山上, 有了家园就接回来'],
    [true, undefined],
  ]);
});

it('after the flood, a step that leases the ranch first asks for repaired sheds, and then goes on', async () => {
  const [STEP, LEASE, RANCH] = [219_001_020, 519_001_010, 36];
  const { mgrPlot, mgrCataclysm2, GameProxy } = play.game;
  mgrPlot.unlockNewTaskId(STEP);
  const seen: unknown[] = [];
  const look = () => seen.push([mgrPlot.whyTaskWaits(STEP), GameProxy.isOffered(play.table('fix_NPC_option_db')[LEASE]!)]);
  look();
  await flood();
  look();
  // Raises the count to the number needed, so the ranch passes as repaired without the work being
  // played.
  mgrCataclysm2.getRebuildingInfo(RANCH)!.submitCount = play.table('rebuilding_buildings_db')[RANCH]!.needSubmitCount;
  look();
  expect(seen).toEqual([
    [undefined, true],
    ['先去便民中心修好牧场', false],
    [undefined, true],
  ]);
});

it('after the flood, steps for fields, cows or a crew say what has to come first', async () => {
  const steps = [211_020_030, 211_002_010, 219_001_050, 3005, 3202];
  const { mgrPlot } = play.game;
  for (const step of steps) mgrPlot.unlockNewTaskId(step);
  // `whyTaskWaits` is handed over bare, so it has to work without being called on `mgrPlot`.
  const why = () => steps.map(mgrPlot.whyTaskWaits);
  const before = why();
  await flood();
  expect([before, why()]).toEqual([
    steps.map(() => undefined),
    [
      '地还没醒，开完大会才长',
      '地还没醒，开完大会才长',
      '先去便民中心修好牧场',
      ...Array(2).fill('灾后先修房子；等镇上评出明星，板子上才有带队的活'),
    ],
  ]);
});

it('a step that begins while it has to wait is in the list, with the reason', async () => {
  const { mgrPlot } = play.game;
  await flood();
  const seen = [3005, 211_002_020, 219_001_020].map((step) => {
    mgrPlot.unlockNewTaskId(step);
    return [mgrPlot.getAllNeedShowTaskIds().some(({ curTaskId }) => curTaskId === step), mgrPlot.whyTaskWaits(step)];
  });
  expect(seen).toEqual([
    [true, '灾后先修房子；等镇上评出明星，板子上才有带队的活'],
    [true, '地还没醒，开完大会才长'],
    [true, '先去便民中心修好牧场'],
  ]);
});

it('once the player has agreed to the flood, the story skips a talk that needs the family in town', async () => {
  const { mgrCataclysm2, mgrPlot } = play.game;
  const [SUMS, WORK] = [20_542, 20_544];
  mgrPlot.unlockNewTaskId(SUMS);
  mgrCataclysm2.tryTipEnter();
  await play.tap('vPromptDialog/开启');
  await play.until('the warning', () => mgrCataclysm2.isInCountDown(), 60);
  // This wait is the actual check: `SUMS` is never finished here, yet `WORK` has to run.
  await play.until('the next step', () => mgrPlot.isTaskExecuting(WORK));
});
