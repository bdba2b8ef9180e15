import { expect, it, vi } from 'vitest';
import { sonDebts } from '#content/tables/story/son.story';
import { newGame, type Play } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';
import { closePage, reopen } from '../../../../test/closedPage';
import { carryBricks } from '../../../../test/SteadyWorker';

const DAY = 95;
const FLOOD = 'vCataclysm2FloodDialog';
const HOUSE = 1;

/** The day of the flood, at this hour. The player has missed an instalment, and the bank would sell the house that morning. */
async function warned(hour: number, day = DAY): Promise<Play> {
  const play = await newGame({ slot: 1, day: day - 1, hour: 12, gold: 5000 });
  const { mgrAd, mgrCataclysm2, mgrGameTimer, mgrHouseBuy, mgrJob, mgrPlot, mgrTask } = play.game;
  for (const { baseTaskId } of sonDebts) mgrTask.finishBaseTask(baseTaskId);
  mgrAd.AD_VIDEO_VALID_COUNT = 0;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrJob.setJobUsed(E_JOB_ID.moveBrick);
  mgrHouseBuy.enterFirstPhase();
  mgrHouseBuy.buyHousePayment(HOUSE, false);
  Object.assign(mgrHouseBuy.getInInstallmentHouseInfo()!, { nextRepayDayIndex: day, sellDayIndex: day });
  play.closeAll();
  mgrCataclysm2.tryTipEnter();
  await play.tap('vPromptDialog/开启');
  await play.appears('vCataclysm2CountdownDialog', 60);
  play.closeAll();
  mgrGameTimer.setDayAndTime(day, hour * 3600);
  return play;
}

/** Lives on from an hour, and comes back with the game to go on in. `comes`: the hour of the flood. */
const ways: readonly { what: string; from: number; lives(play: Play): Promise<Play>; comes: number }[] = [
  { what: 'stands about', from: 18.8, lives: async (play) => play, comes: 19 },
  {
    what: 'works past seven',
    from: 18.5,
    lives: async (play) => {
      await carryBricks(play);
      return play;
    },
    comes: 20.5,
  },
  {
    what: 'goes to bed at six',
    from: 18,
    lives: async (play) => {
      play.game.mgrDay.goToBed();
      return play;
    },
    comes: 19,
  },
  {
    what: 'works until nine, and has a reward to claim then',
    from: 18,
    lives: async (play) => {
      const { mgrGameTimer, mgrPlot, mgrTask } = play.game;
      await play.open('vSettingDialog');
      const step = mgrPlot.getCard().find((id) => mgrPlot.isTaskExecuting(id))!;
      mgrTask.finishBaseTask(play.table('plot_main_task_db')[step]!.baseTaskId!);
      mgrGameTimer.setDayAndTime(DAY, 21 * 3600);
      return play;
    },
    comes: 21,
  },
  {
    what: 'comes back with a save in which the flood was twelve minutes away',
    from: 18.8,
    lives: (play) => {
      play.game.mgrGameTimer.getData<{ restEnterTime: number }>('mgrCataclysm2')!.restEnterTime = 700;
      return reopen(closePage(play));
    },
    comes: 19,
  },
];
it.each(ways)('a player who $what meets the flood that evening', { timeout: 120_000 }, async ({ from, lives, comes }) => {
  const play = await lives(await warned(from));
  const { mgrCataclysm2, mgrDay, mgrDirector, mgrGameTimer, mgrHouseBuy, mgrTask } = play.game;
  const opened = vi.spyOn(mgrDirector, 'openDialog');
  for (let seconds = 0; seconds < 60 && !play.shows(FLOOD); seconds++) {
    // Somebody may call.
    play.closeAll();
    await play.live({ seconds: 1 });
  }
  expect(play.dialogs()).toEqual([FLOOD]);
  expect(mgrGameTimer.getHour()).toBeCloseTo(comes, 0);
  const { gold } = play;
  const told = vi.spyOn(mgrTask, 'commitData');
  await play.until('the morning after', () => mgrCataclysm2.isAterCataclysm(), 90);
  expect({
    day: mgrGameTimer.getCurDayIndex(),
    floods: opened.mock.calls.filter(([view]) => view === FLOOD).length,
    mornings: told.mock.calls.filter(([deed]) => deed === 'MSG_START_NEW_DAY').length,
    paid: gold - play.gold,
    loan: mgrHouseBuy.getInInstallmentHouseInfo(),
    offToBed: mgrDay.bOffToBed,
  }).toMatchObject({ day: DAY + 1, floods: 1, mornings: 1, paid: 0, loan: { restRepaymentPeriods: 24, sellDayIndex: 0 }, offToBed: false });
});

it('the card names the flood in place of work and instalments', async () => {
  const play = await warned(10);
  await play.live({ seconds: 2 });
  const card = play.texts();
  expect(card).toContain('今晚7点水到，还有9小时');
  expect(card.filter((words) => /最挣钱|房贷/.test(words))).toEqual([]);
});

it('a question before bed names the flood, and no morning', async () => {
  const play = await warned(18);
  await play.tap('vHud/buttonStopAllDay');
  expect(play.view('vPromptDialog').labelContent.string).toMatch(/今晚7点水到，睡不到天亮。\n歇到水来，饱腹−\d+。$/);
});

it('the town announces none of its yearly bills on the day of the flood', async () => {
  const FIRST = 121;
  const { mgrTask } = (await warned(9, FIRST - 3)).game;
  expect(mgrTask.announced()).toEqual([]);
});

it.each(['the warning', 'the morning after'])('a day that begins again keeps %s', async (what) => {
  const [ASK, AWAKE] = [19_020_750, 19_020_200];
  const play = await newGame({ slot: 1, day: DAY, hour: 9, gold: 5000 });
  const { mgrCataclysm2, mgrGameTimer, mgrPlot } = play.game;
  play.closeAll();
  mgrPlot.unlockNewTaskId(ASK);
  if (what === 'the warning') {
    mgrCataclysm2.tryTipEnter();
    await play.tap('vPromptDialog/开启');
    await play.appears('vCataclysm2CountdownDialog', 60);
  } else mgrCataclysm2.setNewStartDay();
  mgrGameTimer.reStartToday();
  const story = what === 'the warning' ? !mgrPlot.isTaskExecuting(ASK) : mgrPlot.isTaskExecuting(AWAKE);
  expect([mgrCataclysm2.hasAgreedToFlood(), mgrGameTimer.getCurDayIndex(), story]).toEqual([true, DAY + 1, true]);
});
