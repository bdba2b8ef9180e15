/*
 * Checks the road of the player's life in the running game: which night brings the dream of the
 * future self, when the road opens, what its pages show and what the save keeps. Tests of the
 * night share two helpers, one that prepares an evening and one that sleeps through it while
 * counting the dream dialogs. Others skip the nights: they set a day, finish stages or mark the
 * dream as seen, and then open the dialogs directly.
 */
import { expect, it, vi } from 'vitest';
import { MemoryStorage, newGame, type Play } from '@/headless';
import { Dweller, tempers } from '../../../test/Dweller';
import { keptSaves, openKept } from '../../../test/keptSave';
import { mornings } from '../../../test/sameMorning';
import { isDream, onNoScreen, Townsman } from '../../../test/Townsman';

/**
 * The states rise from locked to reward taken. The stage table further down uses them as answers
 * of the replaced task methods.
 */
const [LOCKED, EXECUTING, FINISHED, GOT] = [1, 2, 3, 4];
const road = (play: Play) => play.game.mgrWorkingRoad;
const day = (play: Play) => play.game.mgrGameTimer.getCurDayIndex();

/** Starts shortly before the night of day `of`, when no story can begin. `bed`: the hotel is booked. */
async function evening(slot: 1 | 2, of: number, bed = true): Promise<Play> {
  const play = await newGame({ slot, day: of, hour: 20.9, gold: 500, fps: 20 });
  // Replaced on this game's own object, so that no story can take the night in which the dream is
  // expected.
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  if (bed) play.game.mgrHotel.book(2);
  return play;
}
/** Sleeps until morning. Returns the number of dreams of the future self, and of other dreams. */
async function sleep(play: Play): Promise<[future: number, others: number]> {
  // The spy lets the calls through, so the dialogs still open and the night runs on.
  const open = vi.spyOn(play.game.mgrDirector, 'openDialog');
  await play.pass({ hours: 14 });
  await new Townsman(onNoScreen(play)).sleep();
  // Copied before the restore, which also empties the list of recorded calls.
  const views = open.mock.calls.map(([view]) => String(view));
  open.mockRestore();
  return [views.filter((view) => isDream(view)).length, views.filter((view) => view === 'v2DreamDialog').length];
}

it.each([
  { of: 39, open: false },
  { of: 40, open: true },
])('on day $of a player who never slept in a bed can open the road: $open, but not the page of the future self', async ({ of, open }) => {
  const play = await newGame({ slot: 2, day: of, hour: 10 });
  play.closeAll();
  await play.live({ seconds: 2 });
  // Hidden on both days until the buttons are unfolded, so the check after the tap is the one that
  // tells day 39 from day 40.
  expect(play.shows('vHud/buttonWorkingRoad')).toBe(false);
  play.closeAll();
  await play.tap('vHud/buttonTelescopingOut');
  await play.step(1);
  expect(play.shows('vHud/buttonWorkingRoad')).toBe(open);
  // Opens the dialog without its button, so this check also runs on day 39, when the road is still
  // closed.
  await play.open('vWorkingRoadDialog');
  expect(play.shows('vWorkingRoadDialog/buttonFuture')).toBe(false);
});

// Night 30 is too early even with a bed, night 31 brings the dream. Life 1 has it with or without
// a bed, life 2 needs the booked hotel.
it.each([
  { slot: 1, of: 30, bed: true, dreams: 0 },
  { slot: 1, of: 31, bed: true, dreams: 1 },
  { slot: 1, of: 31, bed: false, dreams: 1 },
  { slot: 2, of: 31, bed: true, dreams: 1 },
  { slot: 2, of: 31, bed: false, dreams: 0 },
] as const)(
  'night $of of life $slot, in a bed: $bed, brings $dreams dreams of the future self, and then the morning',
  async ({ slot, of, bed, dreams }) => {
    const play = await evening(slot, of, bed);
    const [future, others] = await sleep(play);
    expect({ future, day: day(play), dreamt: road(play).isEnteredFutrueDream() }).toEqual({ future: dreams, day: of + 1, dreamt: dreams > 0 });
    if (dreams) expect(others).toBe(0);
    play.closeAll();
    await play.live({ seconds: 2 });
    // Day 40 is still far off, so here the dream alone opens the road. The hint in the HUD is
    // expected in life 1 only.
    expect([road(play).isRoadOpen(), play.shows('vHud/nodeFutureTip')]).toEqual([dreams > 0, dreams > 0 && slot === 1]);
    // The dream doesn't come a second time.
    if (dreams) expect((await sleep(play))[0]).toBe(0);
  },
  120_000,
);

it.each(keptSaves())(
  'in an older save, %s, the dream comes once, and the days go on',
  async (name) => {
    const { life, texts, now } = openKept(name);
    const storage = new MemoryStorage();
    for (const [key, text] of texts) storage.set(key, text);
    const play = await newGame({ storage, now, fps: 20 });
    await play.tap(`vGameRoleSelectDialog/buttonContinue${life}`);
    await play.appears('vHud', 60);
    const from = day(play);
    const open = vi.spyOn(play.game.mgrDirector, 'openDialog');
    await new Dweller(play, life, tempers.careless).liveUntil(from + 3);
    // None would mean that an older save misses the dream, two that having had it isn't
    // remembered.
    expect([open.mock.calls.filter(([view]) => isDream(String(view))).length, day(play)]).toEqual([1, from + 3]);
  },
  240_000,
);

it('a dream that is closed early does not stop the night, and comes again in the next one', async () => {
  const play = await evening(1, 40);
  await play.pass({ hours: 14 });
  await play.appears('vPromptDialog', 60);
  await play.settle();
  await play.tap('vPromptDialog/确定');
  await play.appears('vWorkingRoadSpecialDialog', 60);
  await play.live({ seconds: 6 });
  // The button for talking is still hidden after six seconds, so the dream is closed before any
  // talk with the future self.
  expect(play.shows('buttonPao')).toBe(false);
  play.view('vWorkingRoadSpecialDialog')!.closeDialog(true);
  await new Townsman(onNoScreen(play)).sleep();
  // Opening the dream doesn't use it up: the next day has come, yet the dream can still be
  // entered.
  expect([day(play), road(play).isCanEnterFutureDream()]).toEqual([41, true]);
  expect((await sleep(play))[0]).toBe(1);
}, 120_000);

it('in the dream the player walks by keys, and can talk only near the future self', async () => {
  const play = await newGame({ slot: 1, day: 33 });
  await play.open('vWorkingRoadSpecialDialog');
  const dream = play.view('vWorkingRoadSpecialDialog')!;
  expect(dream.labelSplashTip.string.split('\n\t\t')).toHaveLength(5);
  await play.live({ seconds: 5 });
  const [x, y] = [dream.nodeRole.x, dream.nodeRole.y];
  await play.key(['a', 'w'], 1);
  // A precision of −1 allows a difference of less than 5, so the way must be about 115 to 125
  // long. This also shows that two keys together aren't faster than one: 120 along each axis would
  // give about 170.
  expect(Math.hypot(dream.nodeRole.x - x, dream.nodeRole.y - y)).toBeCloseTo(120, -1);
  // Walks the same way back, so that the next 2.4 seconds start near where the player first stood.
  await play.key(['d', 's'], 1);
  await play.key('d', 2.4);
  expect(play.shows('buttonPao')).toBe(true);
  expect(await play.faults()).toEqual([]);
  await play.key('a', 1);
  expect(play.shows('buttonPao')).toBe(false);
}, 60_000);

const thirdDay = mornings({ slot: 1, day: 3 });
// A stage under way wins over a later one that is done: 3, not 5. Without one, the highest stage
// with its reward taken counts, here 4, while a merely finished stage gives 0. A finished main
// task goes first: it puts the player at 6 although stage 2 is under way.
it.each([
  { states: {}, now: 0 },
  { states: { 3: EXECUTING, 5: GOT }, now: 3 },
  { states: { 2: GOT, 4: GOT }, now: 4 },
  { states: { 4: FINISHED }, now: 0 },
  { states: { 2: EXECUTING }, main: { 6: FINISHED }, now: 6 },
  { states: { 7: EXECUTING }, main: { 6: GOT }, now: 7 },
])(
  'with stages $states and main tasks $main the player is at stage $now',
  async ({ states, main, now }: { states: object; main?: object; now: number }) => {
    const play = await thirdDay();
    const { game } = play;
    const rows = Object.values(play.table('working_road_task_db'));
    // Gives each stage a main task with the stage's own id, so the keys of `main` can be read as
    // stage ids.
    for (const { id } of rows) play.changeRow('working_road_task_db', id, { mainTaskId: id });
    game.mgrPlot.getseriesTaskState = (start) => Reflect.get(states, rows.find(({ taskId }) => taskId === start)!.id) ?? LOCKED;
    game.mgrTask.getMainTaskState = (id) => Reflect.get(main ?? {}, id) ?? LOCKED;
    expect(game.mgrWorkingRoad.getCurWorkingRoadId()).toBe(now);
    // The stage's state lags behind its main task: reward taken there reads as finished here, and
    // merely finished there still reads as locked.
    if (main) expect(game.mgrWorkingRoad.getWorkingRoadState(6)).toBe(Reflect.get(main, 6) === GOT ? FINISHED : LOCKED);
  },
);

it('the road has pages, shows every visitor before one comes again, and lists the side stories', async () => {
  const play = await newGame({ slot: 1, day: 32, hour: 9 });
  const { mgrPlot } = play.game;
  for (const id of road(play).getAllWorkingRoadIds().slice(0, 3)) mgrPlot.finishSeriesTask(play.table('working_road_task_db')[id]!.taskId);
  await play.open('vWorkingRoadDialog');
  const view = play.view('vWorkingRoadDialog')!;
  expect([play.shows('buttonFuture'), play.shows('buttonLeft')]).toEqual([false, false]);
  expect(play.texts()).toEqual(expect.arrayContaining(['1', '/2', '落脚', '完成', '未开始']));
  expect(await play.faults()).toEqual([]);
  await play.tap('buttonRight');
  expect({ buttonDetail4: play.shows('buttonDetail4'), buttonDetail5: play.shows('buttonDetail5'), buttonRight: play.shows('buttonRight') }).toEqual({
    buttonDetail4: true,
    buttonDetail5: false,
    buttonRight: false,
  });
  await play.tap('buttonDetail1');
  await play.settle();
  expect(play.texts()).toContain('还没画到');
  await play.tap('vWorkingRoadDetailDialog/buttonClose');

  const met: number[] = [];
  const count = Object.keys(play.table('working_road_npc_words_db')).length;
  for (let seconds = 0; met.length < count && seconds < 8 * count; seconds++) {
    await play.live({ seconds: 1 });
    // A visitor can be in view for several seconds, so one of the last four met isn't added again.
    // One who returns later is added twice, which fills the list early and leaves the set below
    // smaller than `count`.
    for (const { npcId } of view.npcs) if (!met.slice(-4).includes(npcId)) met.push(npcId);
  }
  expect(new Set(met).size).toBe(count);

  const first = Object.values(play.table('working_road_branch_task_db'))[0]!;
  // With 1051 as its older version, the side story counts as finished for this player. It
  // therefore comes last in the first order and first in the other.
  play.changeRow('working_road_branch_task_db', first.id, { oldTaskId: 1051 });
  await play.tap('buttonBranchTask');
  await play.settle();
  const last = () => (play.view('vWorkingRoadBranchTaskDialog')!.nodeList as unknown as { datas: number[] }).datas;
  expect(last()?.at(-1)).toBe(first.id);
  await play.tap('buttonChange');
  expect(last()?.[0]).toBe(first.id);
}, 120_000);

it("the player can read the future self's question again, which removes the mark from its button", async () => {
  const play = await newGame({ slot: 1, day: 32, hour: 9 });
  // Marks the dream as had without playing it.
  road(play).enterFutureDream();
  await play.open('vWorkingRoadDialog');
  expect(play.shows('nodeTip')).toBe(true);
  await play.tap('buttonFuture');
  await play.settle();
  expect(play.texts().some((text) => text.includes('Tollmark究竟意味着什么'))).toBe(true);
  await play.tap('vWorkingRoadFutureDialog/buttonCard');
  await play.appears('vWorkingStageDialog');
  play.view('vWorkingStageDialog').closeDialog();
  await play.step(1);
  await play.tap('vWorkingRoadFutureDialog/buttonBack');
  await play.step(1);
  expect([play.shows('buttonFuture'), play.shows('vWorkingRoadDialog/nodeTip')]).toEqual([true, false]);
  // The mark is already gone, so another click has nothing new to save.
  const save = vi.spyOn(play.game.mgrGameTimer, 'setData');
  road(play).clickFutureTip();
  expect(save).not.toHaveBeenCalled();
  play.closeAll();
  // Both values have the wrong type but are truthy in JavaScript, so a plain truth test would take
  // them for true. Loading has to turn them into false.
  play.game.mgrGameTimer.setData('mgrWorkingRoad', { bEnteredFutureDream: 'yes', bClickedFutureDream: [] });
  road(play).onLoad();
  expect([road(play).isEnteredFutrueDream(), road(play).isClickFutureTip()]).toEqual([false, false]);
});
