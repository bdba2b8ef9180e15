/*
 * Plays trials in a headless game and checks that they leave the player's own life alone. `at`
 * makes a life, `enter` and `leave` go through the dialogs of a trial, and `lifeOf` and `states`
 * give what is compared before and after. The date passed as `now` decides which trials are open,
 * so it has to fit the trial under test.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { HOUR } from '@/zvframework/tools/time';

/** Month of 2027 on whose 10th each trial opens. */
const opens = { stones: 1, onAir: 2, lane: 3 } as const;
/**
 * `month` counts from 1 but `Date` counts months from 0: `on(2, 10, 0)` is the first moment of 10
 * February 2027.
 */
const on = (month: number, day: number, hour = 12): number => new Date(2027, month - 1, day, hour).getTime();
const hub = (play: Play) => play.game.mgrZevEduRovAdido;

/** Starts a life that was closed and opened again, so that all managers have seen its new day. */
async function at(now: number, slot: 1 | 2 = 1): Promise<Play> {
  const first = await newGame({ slot, day: 40, hour: 10, gold: 500, now });
  first.game.mgrOutdoorLive.openExplain();
  first.game.mgrJinren.openExplain();
  await first.step(3);
  // The second game below starts from the storage of this one, so the life has to be written out
  // first.
  first.game.mgrRecord.forceRecord();
  const play = await newGame({ storage: first.machine.storage, now });
  await play.tap(`buttonContinue${slot}`);
  await play.appears('vHud', 60);
  await play.step(3);
  play.closeAll();
  return play;
}
/** Begins a trial through all its dialogs. Returns the life as it was before the last of them. */
async function enter(play: Play): Promise<object> {
  await play.open('vZevEduRovAdidoDialog');
  await play.tap('vZevEduRovAdidoDialog/buttonGoto');
  await play.appears('vZevEduRovAdidoConfirmDialog');
  // Taken before `button2`, because that tap runs `begin`, which puts this life aside and lends
  // items. A later record would be that of the trial.
  const life = lifeOf(play);
  await play.tap('vZevEduRovAdidoConfirmDialog/button2');
  return life;
}
const leave = async (play: Play): Promise<void> => {
  await play.appears('vZevEduRovAdidoGame');
  await play.tap('vZevEduRovAdidoGame/buttonClose');
};
/** Returns the whole record of a life, without the part of the trials. */
function lifeOf(play: Play): object {
  // An untouched task may be written in two ways.
  const life = JSON.parse(play.game.mgrGameTimer.outputCurRecord().replaceAll('{"curProgress":0,"lastDayIndex":0,"seen":[]}', '{}'));
  // Passing a trial changes its state from 0 to 1 on the way out, so this part may differ while
  // the rest has to stay equal.
  return Object.fromEntries(Object.entries(life).filter(([key]) => !key.includes('mgrZevEduRovAdido')));
}
const states = (play: Play) =>
  hub(play)
    .getOpenTimeIds()
    .map((id) => hub(play).getTimeState(id));

it("a trial changes nothing in the player's own life, apart from a reward that is given once", async () => {
  const play = await at(on(opens.stones, 25));
  const { mgrBag, mgrTask, mgrGameTimer, mgrGambleStones } = play.game;
  const life = await enter(play);
  await play.appears('vBuyStoneInShopDialog', 30);
  // The life's own 500 gold and 600 lent for the trial make 1100.
  expect([play.gold, hub(play).isOnTrialStone()]).toEqual([1100, true]);

  // Buys a stone and cuts it, which is what this trial is for.
  await play.tap('vBuyStoneInShopItem/buttonItem');
  await play.tap('vBuyStoneInShopDialog/buttonBuy');
  await play.appears('vGambleStoneCutDialog');
  expect(states(play)).toEqual([0]);
  await play.step(1);
  const { x, y, height } = play.view('vGambleStoneCutDialog').nodeStones.worldBounds;
  await play.tap({ x: x + 44, y: y + height - 44 });
  await play.tap('vGambleStoneCutDialog/buttonCut');
  // An opened stone counts, also for a player who leaves its dialog at once.
  await play.appears('vGambleStoneCutResultDialog', 30);
  play.closeAll();
  // Changes all kinds of other things, too.
  mgrBag.addItemAmount(1001, 30, '');
  mgrTask.commitData('MSG_GAMBLE_STONE_CUT', 9);
  mgrGameTimer.trySkipTime(5 * HOUR);
  mgrGambleStones.refreshRawStoneInShop();
  await play.key('d', 3);
  await play.live({ seconds: 30 });
  play.game.mgrRecord.forceRecord();
  // Makes sure that the trial did change something. Otherwise the comparison after `leave` could
  // succeed just because nothing had happened.
  expect(lifeOf(play)).not.toEqual(life);

  // The game is closed during the trial, and the life is as it was.
  const next = await newGame({ storage: play.machine.storage, now: on(opens.stones, 25) });
  await next.tap('buttonContinue1');
  await next.appears('vHud', 60);
  // The record forced during the trial must not show up here: no lent gold, no skipped time and no
  // bought stone.
  expect({ gold: next.gold, day: next.game.mgrGameTimer.getCurDayIndex(), stones: next.game.mgrGambleStones.getAllStones() }).toEqual({
    gold: 500,
    day: 40,
    stones: [],
  });

  await leave(play);
  expect(lifeOf(play)).toEqual(life);
  await play.appears('vHud', 30);
  await play.step(1);
  // The pass outlives the return: `backToLife` holds on to the passed id while the trial is left,
  // and then moves the state from 0 to 1. The reward still has to be fetched, so the gold is 500.
  expect({ states: states(play), gold: play.gold, onTrial: hub(play).isOnTrial(), hubOpen: play.shows('vZevEduRovAdidoGame') }).toEqual({
    states: [1],
    gold: 500,
    onTrial: false,
    hubOpen: false,
  });

  await play.open('vZevEduRovAdidoDialog');
  await play.tap('vZevEduRovAdidoDialog/buttonTakeReward');
  // The reward adds 40 gold and a stone, and fetching it moves the state from 1 to 2.
  expect({ states: states(play), gold: play.gold, stones: mgrGambleStones.getAllStones().length }).toEqual({ states: [2], gold: 540, stones: 1 });
  expect(hub(play).tryTakeTimeRewards(hub(play).getOpenTimeIds()[0]!)).toBe(false);
  expect(play.shows('vZevEduRovAdidoDialog/buttonGotoAgain')).toBe(true);
});

it("the trial of the sweeper's lane is passed after half a minute, and its lorry returns at once", async () => {
  const play = await at(on(opens.lane, 25));
  await enter(play);
  await play.appears('vJinrenLaneDialog', 30);
  // 20 seconds are less than the 30 of `MIN_TRIAL_MS`, so this first visit must not count as
  // passed.
  await play.live({ seconds: 20 });
  play.closeAll();
  play.game.mgrJinren.setGameStateToRun(1, [
    { xCoordinate: 0, yCoordinate: 9 },
    { xCoordinate: 1, yCoordinate: 9 },
  ]);
  expect(play.game.mgrJinren.getRestRunTime()).toBeLessThanOrEqual(0);
  await leave(play);
  expect(states(play)).toEqual([0]);
  await play.appears('vHud', 30);
  // The run was set off within the trial, so the player's own life has no plan.
  expect(play.game.mgrJinren.getPlanedInfo()).toBeNull();

  await enter(play);
  await play.appears('vJinrenLaneDialog', 30);
  // `startTime` is set anew by the second `begin`. 33 seconds with the dialog open are above 30,
  // so `tryUpdate` notes the pass.
  await play.live({ seconds: 33 });
  await leave(play);
  expect(states(play)).toEqual([1]);
});

it("a trial of a live broadcast ends with a summary, whose button leads back to the player's own life", async () => {
  const play = await at(on(opens.onAir, 25), 2);
  await enter(play);
  await play.tap('vOutdoorLivePrepareDialog/buttonStart');
  await play.appears('vOutdoorLive', 30);
  await play.live({ seconds: 32 });
  expect(hub(play).mayEnter()).toBe(false);
  // A broadcast is running as well, but `mayEnter` looks for a running trial first, so this tip
  // wins over the one about the broadcast.
  expect(play.tips.at(-1)).toBe('正在体验中');
  await play.tap('vOutdoorLive/buttonClose');
  await play.appears('vOutdoorLiveOverDialog');
  await play.step(1);
  await play.tap('vOutdoorLiveOverDialog/buttonOk');
  // The pass is kept, while the lent gold and any fans won on air are gone.
  expect({ states: states(play), gold: play.gold, fansNum: play.game.mgrOutdoorLive.getFansNum() }).toEqual({ states: [1], gold: 500, fansNum: 0 });
});

it('a player who goes to the title screen is back in their own life', async () => {
  const play = await at(on(opens.stones, 25));
  await enter(play);
  await play.appears('vBuyStoneInShopDialog', 30);
  play.game.mgrGameTimer.startChallenge();
  expect([play.tips.at(-1), play.shows('vChallengeStartDialog')]).toEqual(['正在体验中', false]);
  // This way out doesn't use `leaveModeOnTrial`. The listener set in `onLoad` calls `backToLife`
  // once the title scene has been reached.
  play.game.mgrDirector.warpSceneWithEffect('vHubScene');
  await play.appears('vGameRoleSelectDialog', 30);
  await play.step(1);
  expect({ onTrial: hub(play).isOnTrial(), hubOpen: play.shows('vZevEduRovAdidoGame'), gold: play.gold }).toEqual({
    onTrial: false,
    hubOpen: false,
    gold: 500,
  });
});

// Both ends of a span count as open. The second trial joins on 10 February and the first ends with
// 20 February, so the number of doors goes 1, 2, 2, 1.
it.each([
  { when: on(2, 9, 23), doors: 1, why: 'one is always open' },
  { when: on(2, 10, 0), doors: 2, why: 'the next one opens with its first moment' },
  { when: on(2, 20, 23), doors: 2, why: 'the old one stays open through its last day' },
  { when: on(2, 21, 0), doors: 1, why: 'and is shut on the next morning' },
])('open trials: $why', async ({ when, doors }) => {
  const play = await newGame({ slot: 2, day: 9, hour: 10, gold: 0, now: when });
  expect(hub(play).getOpenTimeIds()).toHaveLength(doors);
});

it('the reward of a trial that is over is given by itself, once', async () => {
  const play = await at(on(opens.lane, 25));
  const [lane] = hub(play).getOpenTimeIds();
  hub(play).tryDidTime(lane!);
  const gold = [];
  // On 20 April the lane is still open, so nothing is brought. On the 21st it is over and 80 gold
  // arrive. On the 22nd the state is already 2, so nothing more comes.
  for (const day of [20, 21, 22]) {
    play.machine.setDate(on(opens.lane + 1, day));
    hub(play).fetchLeftovers();
    gold.push(play.gold);
  }
  expect({ gold, state: hub(play).getTimeState(lane!) }).toEqual({ gold: [500, 580, 580], state: 2 });
});
