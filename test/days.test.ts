/*
 * Lives through days and nights in town, and checks that a morning follows and that the player can
 * act again. Most tests share one way to sleep: let the day run out, confirm the prompt and wait
 * for the day index to change. The long test repeats this for 160 days and compares the memory
 * over the last sixty. The others disturb the evening with broken nights, an emergency, a
 * departure to the title screen or stories that begin by themselves.
 */
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import { hearInvitation } from './hearInvitation';
import { isDream, onNoScreen, Townsman } from './Townsman';

/**
 * Starts a life on day 3, because the first nights have stories of their own. The player has the money for the first debt, so that no creditor calls.
 */
const inTown = (slot: 1 | 2 = 1): Promise<Play> => newGame({ slot, day: 3, hour: 12, gold: 1000, fps: 20 });

/** Sleeps until the next morning, by the shortest way. */
async function sleep(play: Play): Promise<void> {
  const { mgrGameTimer, mgrPlayerState } = play.game;
  const day = mgrGameTimer.getCurDayIndex();
  // Full states keep an emergency from coming before the prompt for the night.
  for (const state of [1, 2, 3] as const) mgrPlayerState.setStateByType(state, 100);
  await play.pass({ hours: 24 });
  await play.appears('vPromptDialog');
  await play.tap('vPromptDialog/button2');
  // Waits in steps of two seconds until the day changes. The limit of 120 seconds turns a night
  // without end into a failed test with a clear message, and a dream that opens on the way is
  // played through.
  for (let seconds = 0; mgrGameTimer.getCurDayIndex() === day; seconds += 2) {
    expect(seconds, 'the morning after a night').toBeLessThan(120);
    if (isDream(play.dialogs().at(-1))) await new Townsman(onNoScreen(play)).dream();
    await play.live({ seconds: 2 });
  }
}

/** Expects that time passes and that the player can walk. */
async function expectDaylight(play: Play): Promise<void> {
  const { mgrGameTimer, mgrDay, mgrGame } = play.game;
  // An invitation may come first, at most one a day.
  await play.live({ seconds: 3 });
  if (play.shows('vSeriesTaskReceiveDialog')) await hearInvitation(play);
  expect([mgrDay.bInLight, play.dialogs()]).toEqual([false, []]);
  const time = mgrGameTimer.getTodayTime();
  await play.key('d', 0.5);
  // The position is taken after a first half second of walking, so the measured second starts with
  // a role that has already been told to move.
  const { x } = mgrGame.getRolePos();
  await play.key('d', 1);
  expect(mgrGame.getRolePos().x).toBeGreaterThan(x + 100);
  expect(mgrGameTimer.getTodayTime()).toBeGreaterThan(time + 60);
}

/** Expects passers-by to walk: they may stop, but not for a minute. */
async function expectPeopleOnTheirWay(play: Play): Promise<void> {
  // Passers-by are recognised by names such as p12.
  const walkers = [...play.world.dynamicActors.values()].filter(({ name }) => /^p\d+$/.test(name));
  const places = walkers.map(() => new Set<string>());
  for (let quarter = 0; quarter < 4; quarter++) {
    await play.live({ seconds: 15 });
    // A set that still has one entry after four samples means that the walker stood at the same
    // spot each time, 15 seconds apart.
    for (const [i, { x, y }] of walkers.entries()) places[i]!.add(`${x} ${y}`);
  }
  // Chess players sit on their stools for long, so standing still is no fault in them.
  const playsChess = (id: number) => play.game.mgrChessCommunicationPart.getStoolOf(id) !== undefined;
  const stuck = walkers.filter(({ id }, i) => places[i]!.size === 1 && !playsChess(id));
  // The count comes first because an empty street would otherwise pass, having nobody who is
  // stuck.
  expect([walkers.length > 20, stuck.map(({ name }) => name)]).toEqual([true, []]);
}

// The flag has to be set before the new context is made: Node started without it, so its own
// global object has no gc, but a context created afterwards has.
setFlagsFromString('--expose-gc');
const collectGarbage = runInNewContext('gc') as () => void;
/** Returns the megabytes in use after garbage collection. */
function memory(): number {
  collectGarbage();
  return process.memoryUsage().heapUsed / 2 ** 20;
}

it.each([1, 2] as const)(
  '160 days of life %i pass without getting stuck or filling the memory',
  async (slot) => {
    const play = await inTown(slot);
    const { mgrGameTimer } = play.game;
    // In the first hundred days Node itself still uses more and more memory for the game's code.
    while (mgrGameTimer.getCurDayIndex() < 103) await sleep(play);
    const before = memory();
    // From day 103 to day 163 are sixty nights. The limit of 1.5 megabytes leaves about 25
    // kilobytes for a day.
    while (mgrGameTimer.getCurDayIndex() < 163) await sleep(play);
    // A little is left in the streets. Anything that is stored for each day would add up to more in sixty days.
    expect(memory() - before).toBeLessThan(1.5);
    await expectDaylight(play);
    await expectPeopleOnTheirWay(play);
  },
  300_000,
);

it('spoilt food leaves the bag in the morning', async () => {
  const BUN = 104_001_001;
  const play = await inTown();
  const { mgrBag, mgrGameTimer } = play.game;
  // The buns were made on day 2 and keep for one day, so they can't last until the morning of day
  // 4.
  mgrBag.addItemAmount(BUN, 2, '', false, { made: mgrGameTimer.getCurDayIndex() - 1, keeps: 1 });
  await sleep(play);
  await play.appears('vGoodsOverdueDialog');
  expect(mgrBag.getItemAmount(BUN)).toBe(0);
});

it.each([
  { night: 'nobody answers', openNight: () => {} },
  {
    night: 'that breaks',
    openNight: () => {
      vi.spyOn(console, 'error').mockImplementation(() => {});
      throw new Error('the bed broke');
    },
  },
  {
    night: 'that ends twice',
    openNight: (finished: () => void) => {
      finished();
      finished();
    },
  },
])('the morning comes after a night $night', async ({ openNight }) => {
  const play = await inTown();
  // The night is replaced before the player sleeps. With the empty function nobody ever reports
  // its end, so the game has to bring the morning itself.
  play.game.mgrNight.openNight = openNight;
  await sleep(play);
  await play.step(2);
  // The day must be 4 even if the night has reported its end twice. A second morning would make it
  // 5.
  expect(play.game.mgrGameTimer.getCurDayIndex()).toBe(4);
  await expectDaylight(play);
});

it('a player in an emergency gets to the hospital before the night begins', async () => {
  const play = await inTown();
  const { mgrGameTimer, mgrPlayerState } = play.game;
  mgrPlayerState.setStateByType(2, 0);
  // The emergency and the end of the day fall together, which decides whether the prompt for the
  // night or the hospital comes first.
  mgrGameTimer.setDayAndTime(3, mgrGameTimer.dayEndTime);
  await play.step(5);
  expect(play.texts()).toContain('身体状况进入紧急状态,请在26分钟内处理好!');
  // The prompt for the night must wait as long as the emergency lasts.
  expect(play.dialogs()).toEqual([]);
  await play.until('the hospital', () => play.dialogs().includes('vCureDialog'), 40);
  play.closeAll();
  await play.appears('vPromptDialog');
  expect(mgrPlayerState.bInEmergency).toBe(false);
});

it('a player who leaves the town during the night comes back to the same evening', async () => {
  const play = await inTown();
  await play.pass({ hours: 24 });
  await play.appears('vPromptDialog');
  play.game.mgrDirector.warpSceneWithEffect('vHubScene');
  await play.appears('vGameRoleSelectDialog');
  await play.step(15);
  // Time on the title screen doesn't finish the night: the life is still on day 3, and its prompt
  // opens again after the return.
  expect(play.game.mgrGameTimer.getDayOf(1)).toBe(3);
  await play.tap('vGameRoleSelectDialog/buttonContinue1');
  await play.appears('vPromptDialog', 60);
});

it('a story begins by itself once by day, and a call comes before the day ends', async () => {
  const play = await inTown();
  const { mgrGameRole, mgrTask, mgrStory } = play.game;
  const told: (number | null | undefined)[] = [];
  const open = new Set([1, 2, 3]);
  // Three forced tasks differ by type. The first waits for an hour after 13, the second arrives as
  // a call before the day ends, and the third must not be told at all here.
  Object.assign(mgrGameRole.allCfg!, {
    plot_main_to_task_progress_db: { 7: { id: 7, taskLine: 1, taskProgress: 1 } },
    force_task_db: {
      1: { id: 1, type: 1, condition: 'HOUR>13', chatType: 2, storyId: 101 },
      2: { id: 2, type: 2, chatType: 1, storyId: 102 },
      3: { id: 3, type: 3, chatType: 1, storyId: 103 },
    },
  });
  Object.assign(mgrTask, {
    getMainTaskPoltTaskId: () => 7,
    getForceTasks: () => [...open],
    // A told task leaves the set, so a second telling would mean that the game doesn't look at the
    // open tasks again.
    unlockNewMainTask: (id: number) => open.delete(id),
  });
  mgrStory.playStory = (id, _content, _options, callback) => {
    told.push(id);
    callback?.(1);
    return null;
  };
  mgrStory.playChat = (id, callback) => {
    // The number of open dialogs is noted beside the story, so the 0 at the end shows that the
    // phone had closed before the chat began.
    told.push(id, play.dialogs().length);
    callback?.();
  };
  await play.step(1);
  expect(told).toEqual([]);
  // From 12 o'clock two hours lead to 14, which fulfils HOUR>13. Before that nothing may be told.
  await play.pass({ hours: 2 });
  await play.step(1);
  expect(told).toEqual([101]);
  await play.pass({ hours: 24 });
  await play.appears('vMobileDialog');
  await play.live({ seconds: 1 });
  await play.tap('vMobileDialog/nodeCall');
  await play.appears('vPromptDialog');
  expect(told).toEqual([101, 102, 0]);
});
