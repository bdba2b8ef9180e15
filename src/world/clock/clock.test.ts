import { expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import { HOUR } from '@/zvframework/tools/time';
import { hearInvitation } from '../../../test/hearInvitation';

const GOLD = 2;
const inTown = (day = 5): Promise<Play> => newGame({ slot: 1, day, hour: 12, gold: 300 });

it('skipped time ends at nine in the evening, and each full hour in it calls its listeners', async () => {
  const play = await inTown();
  const { mgrGameTimer } = play.game;
  const tip = vi.fn();
  mgrGameTimer.registerHourTip(tip);
  for (const [from, hours, hourTips, to, tips] of [
    [10.25, 3, true, 13.25, 3],
    [10.25, 0.5, true, 10.75, 0],
    [10.25, 3, false, 13.25, 0],
    [20.5, 2, true, 21, 1],
    [6, 1, true, 8, 1],
  ] as const) {
    tip.mockClear();
    mgrGameTimer.setDayAndTime(5, from * HOUR);
    mgrGameTimer.trySkipTime(hours * HOUR, hourTips);
    expect({ from, hours, hour: mgrGameTimer.getHour(), calls: tip.mock.calls.length }).toEqual({ from, hours, hour: to, calls: tips });
  }
});

it('skipped hours pass in short steps for plants, workers and the like', async () => {
  const play = await inTown();
  const { mgrGameTimer } = play.game;
  const lived: [hour: number, seconds: number][] = [];
  mgrGameTimer.whileTimePasses((seconds) => lived.push([mgrGameTimer.getHour(), seconds]));
  mgrGameTimer.setDayAndTime(5, 18.95 * HOUR);
  mgrGameTimer.trySkipTime(5 * HOUR);
  expect(lived.reduce((sum, [, seconds]) => sum + seconds, 0)).toBeCloseTo(2.05 * HOUR, 5);
  expect(lived.map(([hour]) => hour)).toEqual([...lived.map(([hour]) => hour)].sort((a, b) => a - b));
  expect({ pieces: lived.length, firstHour: lived[0]![0], lastHour: lived.at(-1)![0] }).toEqual({ pieces: 21, firstHour: 19.05, lastHour: 21 });
});

it('the clock stops in a dialog, and the night waits for a story', async () => {
  const play = await inTown();
  const { mgrGameTimer, mgrDay } = play.game;
  await play.open('vSettingDialog');
  await play.step(2);
  expect(mgrGameTimer.getHour()).toBeCloseTo(12, 1);
  play.closeAll();
  await play.open('vStoryDialog');
  mgrGameTimer.setDayAndTime(5, 20.5 * HOUR);
  mgrGameTimer.trySkipTime(HOUR);
  await play.step(1);
  expect([mgrGameTimer.getHour(), mgrDay.bInLight]).toEqual([21.5, false]);
  play.closeAll();
  await play.step(0.1);
  expect([mgrGameTimer.getHour(), mgrDay.bInLight]).toEqual([21, true]);
});

it.each([
  [1, '21:30'],
  [4.5, '01:00'],
])('the shown time never goes back on an evening held open by %i hours, and is right the next day', async (hours, reads) => {
  const play = await inTown();
  const { mgrGameTimer, mgrHotel, mgrPlot } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  play.closeAll();
  mgrHotel.setTodaySelectType(1);
  await play.open('vStoryDialog');
  mgrGameTimer.setDayAndTime(5, 20.5 * HOUR);
  mgrGameTimer.trySkipTime(hours * HOUR);
  play.closeAll();
  await play.step(1);
  expect([mgrGameTimer.getHour(), play.view('vHud').labelTimeHour.string]).toEqual([21, reads]);
  const shown = () => mgrGameTimer.getShownTime() / HOUR;
  mgrGameTimer.tryOpenNewDay();
  const morning = shown();
  mgrGameTimer.trySkipTime(20 * HOUR);
  expect([morning, shown()]).toEqual([7, 21]);
});

it('a day that begins again has its first state, even in an imported save', async () => {
  const play = await inTown(20);
  const { mgrGameTimer, mgrBag } = play.game;
  expect(mgrGameTimer._debugImportRecordJson(mgrGameTimer.outputCurRecord())).toBe(true);
  await play.step(6);
  await play.tap('vGameRoleSelectDialog/buttonContinue1');
  await play.appears('vHud');
  play.gold -= 299;
  for (const restarts of [1, 2]) {
    mgrGameTimer.reStartToday();
    expect({ day: mgrGameTimer.getCurDayIndex(), gold: mgrBag.getItemAmount(GOLD), restarts: mgrGameTimer.getGameRestartTodayCount() }).toEqual({
      day: 20,
      gold: 300,
      restarts,
    });
  }
});

it('a trial changes nothing, whether it ends or the game is closed', async () => {
  const play = await inTown();
  await hearInvitation(play);
  const { mgrGameTimer, mgrBag, mgrRecord } = play.game;
  const hour = mgrGameTimer.getHour();
  mgrGameTimer.enterModeOnTrial();
  play.gold += 5000;
  await play.step(5);
  expect([mgrBag.getItemAmount(GOLD), mgrGameTimer.getHour()]).toEqual([5300, hour]);
  mgrRecord.forceRecord();

  const next = await newGame({ storage: play.machine.storage });
  await next.tap('vGameRoleSelectDialog/buttonContinue1');
  await next.appears('vHud', 60);
  expect(next.gold).toBe(300);

  mgrGameTimer.leaveModeOnTrial();
  expect(mgrBag.getItemAmount(GOLD)).toBe(300);
  await play.step(1);
  expect(mgrGameTimer.getHour()).toBeGreaterThan(hour);
});

it('statistics tell how far players get, and their wealth from day 100 on', async () => {
  const { mgrGameTimer, mgrBag, mgrSdk } = (await inTown()).game;
  const sent = vi.spyOn(mgrSdk, 'statisCommonEvent');
  for (const [day, gold, event] of [
    [3, 300, 78_002],
    [99, 9_000_000, undefined],
    [100, 2_500_000, 64_250],
    [101, 50_000_000, 65_000],
  ] as const) {
    sent.mockClear();
    mgrGameTimer.setDayAndTime(day - 1, 21 * HOUR);
    mgrBag.addItemAmount(GOLD, gold - mgrBag.getItemAmount(GOLD), '');
    mgrGameTimer.tryOpenNewDay();
    expect([day, sent.mock.calls.map(([id]) => id).find((id) => id >= 64_000 && id <= 78_002)]).toEqual([day, event]);
  }
});

it("a scene in the street doesn't stop the clock of a job in front of it", async () => {
  const play = await inTown();
  await play.scene('scenePurse');
  await play.until('a scene', () => play.game.mgrPerform.isPerforming(), 20);
  const hour = () => play.game.mgrGameTimer.getHour();
  const before = hour();
  await play.live({ seconds: 1 });
  expect(hour()).toBe(before);
  play.game.mgrNightBBQ.openExplain();
  await play.open('vNightBBQDialog');
  await play.live({ seconds: 10 });
  expect([hour() > before + 0.1, play.game.mgrPerform.isPerforming()]).toEqual([true, true]);
});
