/*
 * Checks the life of a wish that costs money: when the card shows it, how its missing sum is told,
 * and what happens once the thing is had. The tests set purse, date and tasks directly, then let
 * the game run for some seconds with play.live, because the managers react to such changes while
 * time passes. Afterwards they read task states, mgrPlot.dream and the texts of mgrTask. Random or
 * competing events are replaced beforehand, so that an invitation or the weather can't change the
 * outcome.
 */
import { expect, it, vi } from 'vitest';
import { LUNCHES as COST, offer } from '#content/goods/offers';
import { newGame } from '@/headless';
import { E_TASK_STATE } from '@/zvframework/Const';
import { onCard } from '../../../test/onCard';
import { onNoScreen, Townsman } from '../../../test/Townsman';

it("a neighbour wants to see what the player has saved for, and doesn't speak of it before", async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 10, gold: 9000, fps: 20 });
  const { mgrPlot, mgrBag, mgrRentHouse, mgrGame, mgrTask, GameProxy } = play.game;
  // Nobody may invite the player meanwhile.
  mgrPlot.isSeriesTaskCanStart = () => false;
  const hand = new Townsman(onNoScreen(play));
  const tasks = play.table('plot_main_task_db');
  // Steps with `waits` are left out, because the loop shows every thing as soon as the player has
  // it.
  const wishes = Object.values(play.table('small_wish_db')).filter(({ id, price }) => price && !tasks[id]!.waits);
  const unseen: string[] = [];
  const spoilt: string[] = [];
  const options = play.table('fix_NPC_option_db');
  /** Returns the lines and offers of a person that depend on one of these items or steps. */
  const comesOf = (whom: string, ...ids: (string | number)[]) =>
    (mgrGame.feedbackConditionConfigs.get(whom) ?? [])
      .flatMap(({ Condition, option }) => [{ id: 0, name: 'a line', effects: [], Condition }, ...option.map((id) => options[id]!)])
      .filter((row) => ids.some((id) => row.Condition?.includes(`(${id})`)) && GameProxy.isOffered(row));
  for (const { id } of wishes) {
    const { title, baseTaskId, finisTaskNpcTag: whom, finishTitle } = tasks[id]!;
    const { exeMsg, param, exeValue, only } = play.table('base_task_db')[baseTaskId!]!;
    mgrPlot.unlockNewTaskId(id);
    // The step is fulfilled without a shop, in the way its message asks for: a rented house, a
    // used offer, a commit that also names `only`, or else an item in the bag.
    if (exeMsg === 'MSG_RENT_HOUSE') mgrRentHouse.rentHose(exeValue);
    else if (exeMsg === 'MSG_USE_OFFER') mgrTask.commitData(exeMsg, 1, String(param));
    else if (only) mgrTask.commitData(exeMsg, 1, String(param), only);
    else mgrBag.addItemAmount(Number(param), 1, '');
    await play.live({ seconds: 2 });
    // This must be read before the neighbour is asked. Whatever already depends on the thing or on
    // the step now would give the surprise away. The number is searched together with its
    // brackets, so 12 is not found inside "(123)".
    spoilt.push(...comesOf(whom!, param, id).map(({ name }) => `${title}: ${name}`));
    const { x, y } = mgrGame.getWayTo(whom!)!;
    play.world.transmitToPos(x, y - 20);
    await hand.ask(whom!, finishTitle!);
    // Not every neighbour has to answer with a story, and readStory is for an open one.
    if (play.dialogs().includes('vStoryDialog')) await hand.readStory();
    await play.live({ seconds: 2 });
    play.closeAll();
    // A step that is merely finished still counts as unseen; its reward must have been taken
    // through the talk.
    if (mgrPlot.getTaskState(id) !== E_TASK_STATE.GetedReward) unseen.push(title);
  }
  // An empty list of wishes would otherwise pass, with nothing unseen and nothing spoilt.
  expect(wishes.length).toBeGreaterThan(0);
  expect({ unseen, spoilt }).toEqual({ unseen: [], spoilt: [] });
}, 240_000);

it('a telescope that was bought by day can be shown to the neighbours on that evening and on the next', async () => {
  const [WISH, TELESCOPE, TOWER] = [206_004_260, 104_002_409, 'BuildingZhongLou'];
  const play = await newGame({ slot: 2, day: 70, hour: 12, gold: 3000, fps: 20 });
  const { mgrPlot, mgrBag, mgrGame, mgrGameTimer, mgrWeather } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  vi.spyOn(mgrWeather, 'isRain').mockReturnValue(false);
  const hand = new Townsman(onNoScreen(play));
  // Other finished tasks have unclaimed rewards.
  for (const number of [11, 12, 13, 14]) {
    // For 11 this unlocks step 206004110 and finishes base task 606004110. No reward is taken, so
    // these steps stay on hand while the card is checked for the telescope.
    mgrPlot.unlockNewTaskId(206_004_000 + 10 * number);
    play.game.mgrTask.finishBaseTask(606_004_000 + 10 * number);
  }
  mgrPlot.unlockNewTaskId(WISH);
  mgrBag.addItemAmount(TELESCOPE, 1, '');
  const { x, y } = mgrGame.getWayTo(TOWER)!;
  play.world.transmitToPos(x, y - 20);
  await play.live({ seconds: 2 });
  const offered = () => mgrPlot.getTaskOptions(TOWER).some(({ taskId }) => taskId === WISH);
  // At noon the step is held back and gives its reason, and the tower must not offer it yet.
  expect({ by: mgrPlot.whyTaskWaits(WISH), bOffered: offered() }).toEqual({ by: '天黑了再来', bOffered: false });
  mgrGameTimer.setDayAndTime(70, 19 * 3600);
  // A known start makes the gain visible: from 40 the story has to lead to 60.
  play.body.feel = 40;
  await play.live({ seconds: 2 });
  // A scene is played in the street.
  await hand.watch();
  expect(onCard(play).map(({ title }) => title)).toContain('看远一点');
  await hand.ask(TOWER, '架起观星镜');
  await hand.readStory();
  await play.live({ seconds: 1 });
  expect({ state: mgrPlot.getTaskState(WISH), feel: play.body.feel }).toEqual({ state: E_TASK_STATE.GetedReward, feel: 60 });
  play.closeAll();
  mgrGameTimer.setDayAndTime(71, 19 * 3600);
  await play.live({ seconds: 1 });
  // The wish was rewarded the evening before, so the words must stay on offer after the step
  // itself is over.
  await hand.ask(TOWER, '架起观星镜');
  expect(play.dialogs()).toContain('vStoryDialog');
});

it('a player who gives money to the town reads how much is still missing, also after giving a part', async () => {
  const [HOUSES, TABLE] = [206_004_370, 206_004_380];
  const play = await newGame({ slot: 1, day: 125, hour: 10, gold: 12_000, fps: 20 });
  const { mgrPlot, mgrTask, mgrStory, mgrCataclysm, mgrCataclysm2, mgrCataclysm3 } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrStory.playStory = () => null as never;
  mgrCataclysm._debugEnterStage(4);
  for (const id of [HOUSES, TABLE]) mgrPlot.unlockNewTaskId(id);
  const says = (id: number) => mgrTask.tellProgress(play.table('plot_main_task_db')[id]!.shortDesc!);
  // With 12000 in the purse, the 10000 for the houses are covered, and the tables lack 20000 -
  // 12000 = 8000.
  expect([says(HOUSES), says(TABLE)]).toEqual(['给房子捐款，10000块，钱够了', '给饭桌捐款，20000块，还差8000块']);
  mgrCataclysm2.contributeMoney(4000);
  play.gold = 5500;
  // The 4000 already given lower the goal to 6000, and a purse of 5500 leaves 500 missing.
  expect(says(HOUSES)).toBe('给房子捐款，6000块，还差500块');
  play.gold = 26_000;
  mgrCataclysm2.contributeMoney(6000);
  // One short of 20000, to show that the tables stay open, while 4000 + 6000 complete the houses
  // exactly.
  mgrCataclysm3.contributeMoney(19_999);
  await play.live({ seconds: 2 });
  expect([HOUSES, TABLE].map((id) => mgrPlot.isTaskFinished(id))).toEqual([true, false]);
});

it('a wish that now takes weeks of saving makes room for one that takes some days', async () => {
  const CAR = 218_002_030;
  const play = await newGame({ slot: 1, day: 110, hour: 10, gold: 35_000, fps: 20 });
  const { mgrPlot, mgrDay, mgrTask } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  vi.spyOn(mgrDay, 'isQuietDay').mockReturnValue(true);
  mgrPlot.unlockNewTaskId(CAR);
  await play.live({ seconds: 3 });
  // Read before the purse shrinks, since the dream is expected to change afterwards.
  const before = mgrPlot.dream;
  play.gold = 1700;
  await play.live({ seconds: 3 });
  const price = mgrTask.priceOf(play.table('plot_main_task_db')[mgrPlot.dream]!.shortDesc!);
  // The new wish must cost more than the 1700 in the purse, so there is still something to save
  // for, but less than 10000.
  expect([before, price > 1700 && price < 10_000]).toEqual([CAR, true]);
});

it('a sum that the player once had counts for the next step, even if a wish was bought with it meanwhile', async () => {
  const play = await newGame({ slot: 2, day: 71, hour: 8, gold: 2564, fps: 20 });
  const { mgrPlot, mgrTask } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  // The next step of the same story, and the first one of the next story.
  const steps = [
    { before: 30_000_450, saves: 30_000_460 },
    { before: 30_000_370, saves: 30_000_400 },
  ];
  // Taken before anything is unlocked, to prove that the saving steps were not already done at the
  // start.
  const states = steps.map(({ saves }) => mgrPlot.getTaskState(saves));
  for (const { before } of steps) {
    mgrPlot.unlockNewTaskId(before);
    mgrTask.finishBaseTask(play.table('plot_main_task_db')[before]!.baseTaskId!);
  }
  // The game has to run while the purse still holds 2564, or it could not notice that sum before
  // it is spent.
  await play.live({ seconds: 3 });
  play.gold -= 1600;
  await play.live({ seconds: 3 });
  // Now 2564 - 1600 = 964 are left. The saving steps are reached with this smaller purse and must
  // be rewarded at once, without further time passing.
  for (const { before, saves } of steps) {
    mgrPlot.obtainTaskReward(before);
    mgrPlot.unlockNewTaskId(saves);
  }
  expect([states, steps.map(({ saves }) => mgrPlot.getTaskState(saves))]).toEqual([
    [E_TASK_STATE.locked, E_TASK_STATE.locked],
    [E_TASK_STATE.GetedReward, E_TASK_STATE.GetedReward],
  ]);
});

it('while the sister saves for the old house, the card has small things for her rented room', async () => {
  const [SAVES, WISH, LAMP, SHOP, ROOM] = [30_000_530, 206_004_960, 206_004_970, 'BuildingFurnitureShop', 'BuildingRentedhouse'];
  // A Sunday
  const play = await newGame({ slot: 2, day: 70, hour: 8, gold: 13_876, fps: 20 });
  const { mgrPlot, mgrGame, mgrGameTimer, mgrRentHouse } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrRentHouse.rentHose(1);
  mgrPlot.unlockNewTaskId(SAVES);
  const hand = new Townsman(onNoScreen(play));
  const goTo = async (place: string) => {
    const { x, y } = mgrGame.getWayTo(place)!;
    play.world.transmitToPos(x, y - 20);
    await play.live({ seconds: 2 });
  };
  await play.live({ seconds: 3 });
  expect([mgrPlot.dream, play.game.mgrTask.tellStep(WISH)]).toEqual([WISH, '买块红地毯，120块，心态+15，要多干2个钟头']);
  const things = () => mgrRentHouse.drawRoom().children.length;
  const bare = things();
  const { gold } = play;
  await goTo(SHOP);
  await hand.ask(SHOP, '买块红地毯[120块]');
  await play.live({ seconds: 2 });
  // Buying takes the money but leaves the drawn room as it was. The carpet appears when it is
  // shown at home.
  expect([gold - play.gold, things()]).toEqual([120, bare]);
  await goTo(ROOM);
  await hand.ask(ROOM, '小满，脱鞋');
  // Counted before the story is read to its end, so the carpet must already lie there while the
  // sister is told about it.
  const whileTold = things();
  await hand.readStory();
  await play.live({ seconds: 2 });
  expect([whileTold, things()]).toEqual([bare + 1, bare + 1]);
  expect([mgrPlot.getTaskState(WISH), mgrPlot.dream]).toEqual([E_TASK_STATE.GetedReward, SAVES]);
  // On the day on which the carpet is bought, no other wish comes.
  const lamps: number[] = [];
  // tryOpenNewDay takes no date, so `day` just counts two mornings. The lamp is still locked after
  // the first and comes with the second.
  for (let day = 71; day <= 72; day++) {
    mgrGameTimer.tryOpenNewDay();
    await play.live({ seconds: 3 });
    lamps.push(mgrPlot.getTaskState(LAMP));
  }
  expect(lamps).toEqual([E_TASK_STATE.locked, E_TASK_STATE.Executing]);
}, 60_000);

it('a player who has everything else can pay for school lunches, and again when they are eaten', async () => {
  const [OLD_HOUSE, LUNCHES] = [30_000_540, 206_005_340];
  const play = await newGame({ slot: 2, day: 230, hour: 9, gold: 9000 });
  const { mgrDay, mgrPlot, mgrGameTimer } = play.game;
  mgrDay.isQuietDay = () => true;
  // The other priced wishes and the series of the old house are closed, so that the lunches have
  // no rival left.
  for (const { id, price } of Object.values(play.table('small_wish_db'))) if (price && id !== LUNCHES) mgrPlot.finishSeriesTask(id);
  mgrPlot.finishSeriesTask(mgrPlot.map2Start.get(OLD_HOUSE)!);
  const isWished = async (day: number) => {
    mgrGameTimer.setDayAndTime(day, 9 * 3600);
    await play.live({ seconds: 3 });
    return mgrPlot.isTaskExecuting(LUNCHES);
  };
  // Asked on two days, 20 days apart, to show that the wish stays open as long as it isn't paid.
  const whileHeSaves = [await isWished(231), await isWished(251)];
  play.gold = COST;
  play.game.GameProxy.useOption(play.table('fix_NPC_option_db')[offer('schoolLunches')]!);
  mgrPlot.obtainTaskReward(LUNCHES);
  // The elements are awaited from left to right, so the days run forward. The lunches were paid on
  // day 251: the wish is away on days 252 and 310 and returns on day 311, 60 days after the
  // payment.
  expect([...whileHeSaves, await isWished(252), await isWished(310), await isWished(311)]).toEqual([true, true, false, false, true]);
});
