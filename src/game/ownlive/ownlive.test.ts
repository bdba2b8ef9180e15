/*
 * Plays streams in a headless game and checks what they leave behind: gold, fans, heat, tasks and
 * open screens. A new game is put into `play` before each test, and each test then goes on air
 * with `goOnAir`. Most changes are only noticed when a frame of the town runs, so the tests let
 * some time pass between an action and its check. Where a situation would be hard to reach, a spy
 * on one method stands in for it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { atWork } from '#content/goods/ownlive/chatter';
import { barrageRows } from '#content/goods/ownlive/rows';
import { newGame, type Play } from '@/headless';
import { HOUR } from '@/zvframework/tools/time';
import { closePage, putAway, reopen } from '../../../test/closedPage';

/**
 * Each number is the id of an item in the bag and also of its effect; `useEff` looks up both with
 * it.
 */
const [MEGAPHONE, SPARKLES] = [128_011_001, 128_011_002];
/** The step that asks the player to stream. */
const FIRST_LIVE = 10_006_510;
/**
 * Not a constant even within a test: the one about the closed page puts the reopened game here.
 */
let play: Play;
/**
 * A function, so that it reads the manager of whichever game `play` holds now.
 */
const live = () => play.game.mgrOutdoorLive;
/**
 * An id of 5 in the stream's own list would give the base task 628_011_005.
 */
const baseTask = (taskId: number): number => 628_011_000 + taskId;
/**
 * `index` is a place in today's list, not an id. This only finishes the base task; the stream
 * picks it up in its next frame, through `tryReceiveTask`.
 */
const finishTask = (index: number): void => play.game.mgrTask.finishBaseTask(baseTask(live().getDailyLiveTaskIds()[index]!));

/** Starts a stream from the dialog that opens before each one. */
async function goOnAir(): Promise<void> {
  live().openExplain();
  await play.open('vOutdoorLivePrepareDialog');
  await play.tap('vOutdoorLivePrepareDialog/buttonStart');
  await play.appears('vOutdoorLiveBarrage');
  await play.step(0.5);
}

// Ten o'clock leaves plenty of time before 20.75, the hour from which no stream can begin.
beforeEach(async () => {
  play = await newGame({ slot: 1, day: 35, hour: 10, gold: 500 });
  play.closeAll();
});

// Runs after a failed test too, so a spy can't reach into the next one.
afterEach(() => vi.restoreAllMocks());

it('the town goes on during a stream, and money from viewers is in the purse at once, only once', async () => {
  await goOnAir();
  const [hour, x] = [play.game.mgrGameTimer.getHour(), play.world.role!.x];
  await play.key('d', 2);
  expect(play.game.mgrGameTimer.getHour()).toBeGreaterThan(hour);
  expect(play.world.role!.x).toBeGreaterThan(x);
  // Taken before the first task is finished, so the difference covers the whole income that the
  // summary has to show.
  const before = play.gold;
  finishTask(0);
  await play.live({ seconds: 60 });
  const earned = play.gold - before;
  expect(earned).toBeGreaterThan(0);
  await play.tap('vOutdoorLive/buttonClose');
  await play.appears('vOutdoorLiveOverDialog');
  await play.step(1);
  expect(play.view('vOutdoorLiveOverDialog').labelMoney.string).toBe(String(earned));
  await play.tap('vOutdoorLiveOverDialog/buttonOk');
  await play.step(0.5);
  // The gold is compared again after the summary is closed. If closing it paid as well, an income
  // of 40 would show up here as 80.
  expect({ goldGained: play.gold - before, commentsShown: play.shows('vOutdoorLiveBarrage'), onAir: live().isInOutdoorLive() }).toEqual({
    goldGained: earned,
    commentsShown: false,
    onAir: false,
  });
});

it('a player who ends the stream right after a task still gets its gift', async () => {
  await goOnAir();
  const before = play.gold;
  finishTask(0);
  await play.step(0.1);
  // Ending destroys the stream's screens first, and these hand over what they still hold. The
  // stream must still exist at that moment, because `addLiveIncome` ignores money once there is
  // none.
  live().endOutdoorLive();
  expect(play.gold).toBeGreaterThan(before);
  await play.until('the summary of it', () => play.texts().includes(String(play.gold - before)));
});

it('a stream ends when the page closes: it counts, and its summary opens once at the next start', async () => {
  const { baseTaskId = 0 } = play.table('plot_main_task_db')[FIRST_LIVE]!;
  play.game.mgrTask.unlockBaskTaskId(baseTaskId);
  await goOnAir();
  // Pays 30 at once and also keeps the sum for the summary, which is all that the next start has
  // to go by.
  live().addLiveIncome(30);
  const { gold } = play;
  // Closes the page, opens it again and reports what the player finds. `earned` is false if no
  // summary is open.
  const start = async () => {
    play = await reopen(closePage(play));
    await putAway(play);
    return {
      gold: play.gold,
      lives: play.game.mgrTask.getBaseTaskProgress(baseTaskId)[0],
      earned: play.shows('vOutdoorLiveOverDialog') && play.view('vOutdoorLiveOverDialog').labelMoney.string,
    };
  };
  // The gold equals that from before the page closed: the 30 were paid back then, and the summary
  // only names them.
  expect(await start()).toEqual({ gold, lives: 1, earned: '30' });
  await play.tap('vOutdoorLiveOverDialog/buttonOk');
  await play.step(1);
  // Settling the kept stream also removed it, so a second start neither counts it again nor opens
  // another summary.
  expect(await start()).toEqual({ gold, lives: 1, earned: false });
});

it('after nine the stream ends, then its summary opens, then the night begins', async () => {
  await goOnAir();
  const { mgrGameTimer, mgrDay } = play.game;
  // Just short of nine. The stream is only stopped at an hour above 21, so the message mustn't be
  // there yet in the check below.
  mgrGameTimer.setDayAndTime(35, 21 * HOUR - 30);
  await play.step(0.3);
  expect(play.texts()).not.toContain('太晚了,已经9点了,明天再来直播吧!');
  await play.until('the end of the day', () => play.texts().includes('太晚了,已经9点了,明天再来直播吧!'));
  await play.tap('好的');
  await play.appears('vOutdoorLiveOverDialog');
  // The night has to wait for the summary, so two more seconds with it open must change nothing.
  await play.step(2);
  expect([live().isInOutdoorLive(), mgrDay.bInLight]).toEqual([false, false]);
  await play.tap('vOutdoorLiveOverDialog/buttonOk');
  await play.until('the night', () => mgrDay.bInLight);
  expect(play.shows('vOutdoorLiveBarrage')).toBe(false);
});

it('no stream goes on after an early night, a faint, a return to the title or a closed page', async () => {
  await goOnAir();
  play.game.mgrGameTimer.tryEndToday();
  await play.until('the evening', () => play.texts().includes('太晚了,已经9点了,明天再来直播吧!'));
  await play.tap('好的');
  play.closeAll();
  // Back to the morning, as a late hour would refuse the next stream.
  play.game.mgrGameTimer.setDayAndTime(35, 10 * HOUR);

  await goOnAir();
  // Brings the player into the emergency that ends a running stream and also forbids a new one.
  play.game.mgrPlayerState.addStateByType(2, -100);
  await play.until('hunger', () => play.texts().includes('已经进入紧急状态,先去吃点东西再直播吧!'));
  await play.tap('好的');
  await play.appears('vOutdoorLiveOverDialog');
  play.closeAll();
  await play.open('vOutdoorLivePrepareDialog');
  await play.tap('vOutdoorLivePrepareDialog/buttonStart');
  expect([live().isInOutdoorLive(), play.tips.at(-1)]).toEqual([false, '已经进入紧急状态,先去吃点东西再直播吧!']);
  play.game.mgrPlayerState.addStateByType(2, 80);
  play.closeAll();

  await goOnAir();
  // Saves in the middle of a stream. The second game loads this record from the same storage and
  // must not be on air, since a running stream is no part of it.
  play.game.mgrRecord.forceRecord();
  const next = await newGame({ storage: play.machine.storage });
  await next.tap('buttonContinue1');
  await next.appears('vHud', 60);
  expect([next.game.mgrOutdoorLive.isInOutdoorLive(), next.gold]).toEqual([false, play.gold]);

  // Leaving for the title ends the stream silently, so unlike the endings above it opens no
  // summary.
  play.game.mgrDirector.warpSceneWithEffect('vHubScene');
  await play.appears('vGameRoleSelectDialog', 30);
  expect({
    onAir: live().isInOutdoorLive(),
    commentsShown: play.shows('vOutdoorLiveBarrage'),
    summaryShown: play.shows('vOutdoorLiveOverDialog'),
  }).toEqual({ onAir: false, commentsShown: false, summaryShown: false });
});

// The rows are built before any game exists, so each holds a function that gets the game later and
// returns the spy to switch on and off.
it.each([
  { what: 'an outing that has buttons all over it', isOn: ({ game }: Play) => vi.spyOn(game.mgrGoSea, 'isStartedGoSea') },
  { what: 'a scene in the streets, such as his own wedding', isOn: ({ game }: Play) => vi.spyOn(game.mgrPerform, 'isPerforming') },
])('hides the panel during $what, and shows it again afterwards', async ({ isOn }) => {
  await goOnAir();
  const outing = isOn(play).mockReturnValue(true);
  await play.step(0.2);
  // Only the panel depends on the room that the HUD has; the viewers' lines are set active in each
  // frame.
  expect([play.shows('vOutdoorLive'), play.shows('vOutdoorLiveBarrage')]).toEqual([false, true]);
  outing.mockReturnValue(false);
  await play.step(0.2);
  expect(play.shows('vOutdoorLive')).toBe(true);
});

it('time in a menu brings no fans or money, but two hours of work do', async () => {
  await goOnAir();
  const seen = () => [play.gold, live().getFansNum(), live().getHeatValue()];
  await play.open('vBagDialog');
  // The values are noted only after the menu has been open for a second, so that anything still
  // coming in as it opened doesn't count.
  await play.step(1);
  const before = seen();
  await play.live({ minutes: 3 });
  expect(seen()).toEqual(before);
  play.closeAll();
  await play.pass({ hours: 2 });
  // Two hours are 120 minutes, and a frame counts 3 at most, so the stream needs at least 40
  // frames to catch up.
  await play.live({ seconds: 3 });
  expect(live().getFansNum() - before[1]!).toBeGreaterThan(10);
});

it('viewers give six small gifts a day', async () => {
  await goOnAir();
  const before = play.gold;
  await play.live({ minutes: 10 });
  // Ten minutes may be enough for one of the day's tasks, which brings a gift of its own.
  expect(live().getGiftHistory().length - live().getFinishedTaskNum()).toBe(6);
  // A task's gift may be in the sum too, so only a range can be checked.
  expect(play.gold - before).toBeGreaterThan(10);
  expect(play.gold - before).toBeLessThan(150);
});

it('a task counts once, and a chest costs three tasks and keeps the rest', async () => {
  await goOnAir();
  for (const index of [0, 1, 2]) finishTask(index);
  await play.live({ seconds: 1 });
  expect(live().getFinishedTaskNum()).toBe(3);
  expect([0, 1, 2].map((index) => live().changeLiveTask(index))).toEqual([false, false, false]);
  // A fourth finished task, added by hand, so that one is left after the chest has taken three.
  live().addFinishedTaskNum();
  const chest = live().getTaskRewardId();
  // The order of the properties matters, as they are evaluated from first to last: the chest takes
  // 3 of 4, 1 is left, and the second try fails for want of tasks.
  expect({ rewarded: live().receiveTaskReward(), tasksLeft: live().getFinishedTaskNum(), rewardedAgain: live().receiveTaskReward() }).toEqual({
    rewarded: true,
    tasksLeft: 1,
    rewardedAgain: false,
  });
  expect(live().getTaskRewardId()).not.toBe(chest);

  // A new day has other tasks, and counts them from 0.
  play.game.mgrGameTimer.setDayAndTime(36, 10 * HOUR);
  expect(
    live()
      .getDailyLiveTaskIds()
      .every((id) => !live().tellTask(id)!.bDone),
  ).toBe(true);
});

it('each heat reward is paid once', async () => {
  await goOnAir();
  // Calls the growth directly, 9 minutes at a time, instead of waiting for frames. None run
  // between the two fetches either, so no viewer's gift gets into the difference.
  while (live().getHeatValue() < 100) live().tryAddHeat(9);
  const before = play.gold;
  live().receiveHeatReward();
  live().receiveHeatReward();
  // After the first fetch the next reward needs more heat than there is, so the id is 0, no row is
  // found and the second call pays nothing.
  expect([play.gold - before, live().getHeatRewardId()]).toEqual([60, 0]);
});

it('an effect is bought with the last coins, runs once at a time, and brings fans faster', async () => {
  await goOnAir();
  // The reward for going on air may have been one.
  play.game.mgrBag.setItemAmountToAppoint(MEGAPHONE, 0);
  expect(live().useEff(MEGAPHONE)).toBe(false);
  // One costs 5: three would be 15 and are refused, while two take exactly these 10.
  play.gold = 10;
  await play.open('vOutdoorLiveBuyEffDialog', { itemId: MEGAPHONE });
  await play.tap('vOutdoorLiveBuyEffDialog/buttonOk');
  expect(play.tips.at(-1)).toBe('请选择购买数量!');
  const { picker } = play.view('vOutdoorLiveBuyEffDialog');
  picker.value = 3;
  await play.tap('vOutdoorLiveBuyEffDialog/buttonOk');
  expect(play.tips.at(-1)).toBe('余额不足!');
  picker.value = 2;
  expect(play.view('vOutdoorLiveBuyEffDialog').labelPrice.string).toBe('总价:10.00');
  await play.tap('vOutdoorLiveBuyEffDialog/buttonOk');
  await play.step(0.5);
  play.closeAll();
  const held = () => play.game.mgrBag.getItemAmount(MEGAPHONE);
  expect([play.gold, held()]).toEqual([0, 2]);
  // The first use takes one of the two. The second returns `undefined`, not false, because the
  // effect is already running, and takes none.
  expect({ used: live().useEff(MEGAPHONE), usedAgain: live().useEff(MEGAPHONE), megaphones: held(), tip: play.tips.at(-1) }).toEqual({
    used: true,
    usedAgain: undefined,
    megaphones: 1,
    tip: '该特效正在使用中哦！',
  });
  expect(live().getIncreamentConfig().perFansGrowthNum).toEqual([2, 6]);
  play.game.mgrBag.addItemAmount(SPARKLES, 1, '');
  // Only the same effect is refused while it runs; another one replaces it at once.
  expect([live().useEff(SPARKLES), live().runningEffect?.id]).toEqual([true, SPARKLES]);
  // An effect runs down by the minutes that the frames count, and is cleared when none are left.
  await play.live({ seconds: 65 });
  expect(live().runningEffect).toBeNull();
});

it('a question stands still until the player answers it once, and the viewer replies', async () => {
  const question = barrageRows.find(({ optionIds }) => optionIds)!;
  // Set before going on air, so that whatever the viewers write is this question.
  const written = vi.spyOn(live(), 'generateBarrage').mockReturnValue({ audienceId: 728_016_001, barrageId: question.id });
  await goOnAir();
  await play.until('the question', () => play.texts().includes(question.desc));
  // From here on nobody writes, so the last line on the screen stays the question.
  written.mockReturnValue(null);
  await play.step(4);
  const line = () => play.view('vOutdoorLiveBarrage').nodeBarragePa.children.at(-1)!;
  const at = line().worldBounds;
  // The line has been moving, so the tap goes to the middle of where it is now.
  await play.tap({ x: at.x + at.width / 2, y: at.y + at.height / 2 });
  const { x } = line();
  await play.step(1);
  expect(line().x).toBe(x);
  await play.tap('vOutdoorLiveBarrage/buttonOption1');
  // The first option belongs to the first reply id.
  const back = barrageRows.find(({ id }) => id === question.replyGarrageIds![0])!;
  await play.step(0.2);
  expect([play.texts().includes(back.desc), play.shows('vOutdoorLiveBarrage/buttonOption1')]).toEqual([true, false]);
  // Tapping a line again after the answer must not bring the options back.
  const again = play.view('vOutdoorLiveBarrage').nodeBarragePa.children[0]!.worldBounds;
  await play.tap({ x: again.x + again.width / 2, y: again.y + again.height / 2 });
  expect(play.shows('vOutdoorLiveBarrage/buttonOption1')).toBe(false);
});

it.each(['fish', 'forest', 'ranch', 'farm', 'move_brick', 'new_area', 'security', 'home'] as const)('viewers comment on: %s', async (what) => {
  const { mgrRanch, mgrFarm, mgrMapBuild, mgrSecurityGuard } = play.game;
  // The type demands an entry for each situation. They are functions, so that only the one under
  // test is set up.
  const show: Record<typeof what, () => unknown> = {
    fish: () => vi.spyOn(play.world.role!.parts.fishing, 'isFishing').mockReturnValue(true),
    forest: () => play.open('vFellingDialog'),
    ranch: () => vi.spyOn(mgrRanch, 'isStayInRanch').mockReturnValue(true),
    farm: () => vi.spyOn(mgrFarm, 'isStayInFarm').mockReturnValue(true),
    move_brick: () => play.open('vMoveBrickGameDialogV2'),
    new_area: () => vi.spyOn(mgrMapBuild, 'isStayInNewMap').mockReturnValue(true),
    security: () => vi.spyOn(mgrSecurityGuard, 'isWorking').mockReturnValue(true),
    home: () => play.open('vHouseBrowsingDialog'),
  };
  await goOnAir();
  await show[what]();
  const texts = new Map(barrageRows.map(({ id, desc }) => [id, desc]));
  // Asks for 60 lines in a row without letting a frame pass, so the situation stays the same for
  // all of them.
  const seen = Array.from({ length: 60 }, () => texts.get(live().generateBarrage(false)!.barrageId)!);
  // A thread holds several lines divided by `|`, and what follows ` #` isn't part of the text: `a
  // #x|b` gives `a` and `b`.
  const own = atWork[what].flatMap((thread) => thread.split('|').map((line) => line.split(' #')[0]));
  // At least 16 of the 60 must fit the situation; the others may be about anything.
  expect(seen.filter((line) => own.includes(line)).length).toBeGreaterThan(15);
  // Lines hardly repeat.
  expect(new Set(seen).size).toBeGreaterThan(48);
});
