/*
 * Plays the chronicle of the town without a screen: which era and stage a day belongs to, the
 * quick report, the announcement of an era, the map and its houses, and the notes that depend on a
 * partner. Each test starts a game of its own through on(), so nothing carries over from one to
 * the next. Most then call mgrTimeNews directly, tap buttons by dialog and field name, and compare
 * the open dialogs or texts.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

/**
 * Starts at ten o'clock and closes whatever opens at the start, so that the lists of dialogs below
 * begin empty.
 */
const on = async (day: number): Promise<Play> => {
  const play = await newGame({ slot: 1, day, hour: 10 });
  await play.closeAll();
  return play;
};

// Days 28 and 29 lie on either side of a change of stage, from 3 to 4 within the first era.
it.each([
  { day: 1, is: [1, 1] },
  { day: 28, is: [1, 3] },
  { day: 29, is: [1, 4] },
  { day: 37, is: [2, 1] },
  { day: 85, is: [3, 2] },
  // The condition of the next era doesn't hold.
  { day: 500, is: [3, 3] },
])('on day $day the town is in era and stage $is', async ({ day, is }) => {
  const { mgrTimeNews } = (await on(day)).game;
  expect([mgrTimeNews.getCurTimes(), mgrTimeNews.getCurStage()]).toEqual(is);
});

it('the quick report comes once a stage and leads to the chronicle, which shows a map after its news was read', async () => {
  const play = await on(50);
  const { mgrGame, mgrTimeNews, mgrRadioStation } = play.game;
  mgrGame.setLockButtonssTate(mgrGame.HAVE_CONDITION_BTNS.RADIO_STATION);
  // While the news of the stage is unread, the radio station leads to the chronicle; the check
  // further down expects the radio itself after reading.
  expect(mgrRadioStation.getViewName()).toBe('vTimesNewsMainDialog');
  mgrTimeNews.tryShowQuickReport();
  await play.settle();
  await play.tap('vTimesNewsQuickReportDialog/buttonGoto');
  await play.settle();
  // Stops as soon as the news counts as read. The limit of 6 keeps a chronicle that never finishes
  // from hanging the test; the next check then fails.
  for (let i = 0; i < 6 && !mgrTimeNews.isLookOutNew(); i++) {
    await play.until('the line stands there', () => play.shows('vTimesNewsMainDialog/buttonContinue'), 8);
    await play.tap('vTimesNewsMainDialog/buttonContinue');
  }
  expect({ newsRead: mgrTimeNews.isLookOutNew(), tipShown: mgrTimeNews.isCurStageTip(), viewName: mgrRadioStation.getViewName() }).toEqual({
    newsRead: true,
    tipShown: true,
    viewName: 'vRadioStationDialog',
  });
  expect(play.texts()).toContain('买房');
  expect(await play.faults()).toEqual([]);
  // A house without a mark can be tapped, too.
  await play.tap('vTimesNewsMainDialog/houseBuildingHospital');
  expect(play.texts()).toContain('永兴医院');
  await play.tap('vTimesNewsMainDialog/buttonLeft');
  // Two quick taps leave the panel where it was.
  const { nodeDown } = play.view('vTimesNewsMainDialog') as unknown as { nodeDown: { y: number } };
  // Taken before the taps; the half second after them gives a movement time to show.
  const { y } = nodeDown;
  for (let i = 0; i < 2; i++) await play.tap('vTimesNewsMainDialog/buttonDown');
  await play.step(0.5);
  expect(nodeDown.y).toBe(y);
  await play.tap('vTimesNewsMainDialog/buttonChange');
  await play.until('the other channel', () => play.dialogs().join() === 'vRadioStationDialog', 5);
  await play.closeAll();
  // The report of this stage has been shown, so asking again has to open nothing.
  mgrTimeNews.tryShowQuickReport();
  expect(play.dialogs()).toEqual([]);
});

it("a closed report doesn't come again, and a new era is announced once", async () => {
  const play = await on(37);
  const { mgrGame, mgrTimeNews } = play.game;
  mgrGame.setLockButtonssTate(mgrGame.HAVE_CONDITION_BTNS.RADIO_STATION);
  mgrTimeNews.tryShowTimesChange();
  await play.settle();
  await play.until('the page is turned', () => play.shows('vTimesNewsTimesChangeDialog/buttonOk'), 5);
  await play.tap('vTimesNewsTimesChangeDialog/buttonOk');
  await play.settle();
  // Asked again on the same day, after the player has confirmed it.
  mgrTimeNews.tryShowTimesChange();
  expect(play.dialogs()).not.toContain('vTimesNewsTimesChangeDialog');
  await play.closeAll();
  mgrTimeNews.tryShowQuickReport();
  await play.settle();
  const report = play.view('vTimesNewsQuickReportDialog');
  // Closing lets the report fly home first, so it is still among the dialogs for a moment.
  await play.tap('vTimesNewsQuickReportDialog/buttonClose');
  // A tap while the report flies away does nothing.
  report.onTouchButtonGoto();
  const shown = () => play.dialogs().filter((name) => name.startsWith('vTimesNews'));
  // The list has to hold just the report: had the tap worked, the chronicle would stand beside it.
  expect(shown()).toEqual(['vTimesNewsQuickReportDialog']);
  await play.until('it is home', () => shown().length === 0, 3);
  mgrTimeNews.tryShowQuickReport();
  expect([shown(), mgrTimeNews.isCurStageTip()]).toEqual([[], true]);
});

// The announcement has a window of days: it comes on day 37, the start of the second era, still on
// day 40, and no longer on day 44.
it.each([
  { day: 36, greets: false },
  { day: 37, greets: true },
  { day: 40, greets: true },
  { day: 44, greets: false },
])('on day $day a new era is announced: $greets, and never twice', async ({ day, greets }) => {
  const play = await on(day);
  const { mgrGame, mgrTimeNews } = play.game;
  mgrGame.setLockButtonssTate(mgrGame.HAVE_CONDITION_BTNS.RADIO_STATION);
  await play.open('vSettingDialog');
  mgrTimeNews.tryShowTimesChange();
  // Another open dialog holds the announcement back but doesn't use it up, as days 37 and 40 still
  // get it after closing.
  expect(play.dialogs()).toEqual(['vSettingDialog']);
  await play.closeAll();
  mgrTimeNews.tryShowTimesChange();
  expect(play.dialogs().includes('vTimesNewsTimesChangeDialog')).toBe(greets);
  await play.closeAll();
  // Loads the record again, to show that the announcement is remembered there and not merely in
  // memory.
  mgrTimeNews.onLoad();
  mgrTimeNews.tryShowTimesChange();
  expect(play.dialogs()).toEqual([]);
});

it('the view from the bell tower tells about each house that is tapped', async () => {
  const play = await on(40);
  play.game.mgrDirector.openDialog('vTimesNewsMapDialog');
  await play.settle();
  await play.tap('vTimesNewsMapDialog/buttonBuildingHospital');
  expect(play.texts()).toContain('永兴医院');
  expect(await play.faults()).toEqual([]);
  const map = play.view('vTimesNewsMapDialog');
  const heard = new Map<string, string>();
  // Goes through the fields of the view, so a house added later under the same naming is tested as
  // well.
  for (const [field, button] of Object.entries(map)) {
    if (!/^button(Building|NPC)/.test(field) || !button.node.active) continue;
    button.triggerOnTouchCallback({ isClick: () => true, getLocation: () => button.node.toWorld() } as never);
    heard.set(map.labelPlace.string, map.labelDesc.string);
  }
  for (const place of ['有福杂货', '永兴公园', '松松按摩', '房产中介', '一元公厕', '老柴废品站']) expect(heard.get(place)).toBeTruthy();
  // Silent collects places without words. Alike is the number of places less the number of
  // different texts: 10 places with 9 texts would give 1.
  expect({ silent: [...heard].filter(([, words]) => !words), alike: heard.size - new Set(heard.values()).size }).toEqual({ silent: [], alike: 0 });
  await play.tap('vTimesNewsMapDialog/buttonMapClose');
  await play.settle();
  expect(play.dialogs()).toEqual([]);
});

it('some notes are for players without a partner, others for those with one', async () => {
  const play = await on(40);
  const { mgrLove, mgrTimeNews } = play.game;
  expect(mgrTimeNews.getTimesFamilyDescByTimes(2, 1)).toEqual([219]);
  // Replaced on this game's manager alone, so that the player has a partner, number 11. The same
  // question then yields note 212 in place of 219.
  mgrLove.isInLoveWithNpc = (npcId: number) => npcId === 11;
  expect(mgrTimeNews.getTimesFamilyDescByTimes(2, 1)).toEqual([212]);
  expect(mgrTimeNews.getTimesTaskIdsByTimes(1, 2)).toEqual([111, 112, 121, 122]);
  expect(mgrTimeNews.getTimesOpportunityByTimes(1, 3)).toEqual([13, 12, 11]);
});

it('a damaged record begins as if nothing had been read', async () => {
  const play = await on(10);
  const { mgrGameTimer, mgrTimeNews } = play.game;
  // Each entry has a wrong shape: a string and null where news is kept, and a list for the stages.
  mgrGameTimer.setData('mgrTimeNews', { bLookNews: { 1: 'all', 2: null }, bTipStage: [true] });
  mgrTimeNews.onLoad();
  expect([mgrTimeNews.isLookOutNew(), mgrTimeNews.isCurStageTip()]).toEqual([false, false]);
  // Reading has to be recorded even on top of the damaged data.
  mgrTimeNews.lookOutNew();
  expect(mgrTimeNews.isLookOutNew()).toBe(true);
});
