/*
 * Tests the dragon boat race through a headless game, partly by calling its manager and partly by
 * tapping through the dialogs. A test usually starts with `race`, brings the boat to a distance
 * with `row`, and compares the bag, the tips and the manager's answers. `comeBack` saves and loads
 * the same life, to show what survives a reload. Dates are set by hand, because the opening of the
 * race and its daily limits depend on them. Several expectations build an object whose calls
 * change the game, so the order of its properties is part of the test.
 */
import { expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import { DAY_MS } from '@/zvframework/tools/time';
import { readStory } from '../../../test/readStory';
import { stretchOf } from './strip';

/**
 * Item ids, matched to the names by position, so both lists must be changed together.
 */
const [GOLD, PADDLE, LEAVES, RICE, EGG, ZONGZI, EGG_ZONGZI] = [2, 129_000_014, 129_034_011, 129_034_012, 1002, 129_034_001, 129_034_002];
/**
 * The story step that opens the race for the player once it is unlocked.
 */
const FIRST = 229_034_010;
/**
 * Ids of jobs, as `doWorkReward` takes them.
 */
const [DELIVERY, BREAKFAST, GARBAGE] = [3, 6, 15];
/** Noon of a day of the race. */
const NOON = new Date(2027, 5, 2, 12).getTime();

/**
 * The given options come last and so replace the defaults, such as `now` for a test near the end
 * of the race.
 */
async function race(options: Parameters<typeof newGame>[0] = {}): Promise<Play> {
  const play = await newGame({ slot: 1, day: 9, now: NOON, ...options });
  play.game.mgrPlot.unlockNewTaskId(FIRST);
  return play;
}
/** The same life after the page was closed and opened again. */
async function comeBack({ game, machine }: Play, now = NOON): Promise<Play> {
  // Writes the save at once, since the new game knows only what is in the storage.
  game.mgrRecord.forceRecord();
  const again = await newGame({ storage: machine.storage, now });
  await again.tap('buttonContinue1');
  await again.appears('vHud', 60);
  return again;
}
const held = ({ game }: Play, itemId = PADDLE): number => game.mgrBag.getItemAmount(itemId);
/**
 * Puts the paddles into the bag first, then rows with them. The result is the distance really
 * rowed, which is less than `chi` when the boat reaches the end.
 */
const row = (play: Play, chi: number): number => {
  play.game.mgrBag.addItemAmount(PADDLE, chi, '');
  return play.game.mgrDragonBoat.doUsePaddleToMoveBoat(chi);
};
/** Closes the dialogs that show rewards. */
async function putAway(play: Play): Promise<void> {
  // A loop, because another reward can appear after one is closed.
  while (play.shows('vGotItemDialog')) {
    play.view('vGotItemDialog').closeDialog();
    await play.step(0.5);
  }
}
async function page(play: Play): Promise<void> {
  play.game.mgrDirector.openDialog('vDragonBoatDialog');
  await play.appears('vDragonBoatDialog');
  // Gives the reward for opening the page time to appear, so that `putAway` finds it and later
  // taps aren't covered.
  await play.step(1.5);
  await putAway(play);
}

it('closes the page when the race is over, and takes its step off the task card', async () => {
  const ROW = 229_034_020;
  // Months count from 0, so this is 20 June, one minute before midnight. The clock then jumps two
  // minutes, past the end of the race.
  const play = await race({ now: new Date(2027, 5, 20, 23, 59).getTime() });
  const { mgrPlot, mgrTask } = play.game;
  // Finishing the first step and taking its reward is what starts the rowing step, as the check
  // below confirms.
  mgrTask.finishBaseTask(play.table('plot_main_task_db')[FIRST]!.baseTaskId!);
  mgrPlot.obtainTaskReward(FIRST);
  await page(play);
  expect(mgrPlot.isTaskExecuting(ROW)).toBe(true);
  play.machine.setDate(new Date(2027, 5, 21, 0, 1).getTime());
  // The page gets no tap here: it has to notice the end by itself while time passes.
  await play.live({ seconds: 3 });
  expect([play.dialogs(), play.tips.at(-1), mgrPlot.isTaskExecuting(ROW)]).toEqual([[], '比赛收船了。没领的礼，明早送到', false]);
});

it.each([
  { whose: 'his', slot: 1, asked: true, now: NOON, open: true },
  { whose: 'his, before he is asked', slot: 1, asked: false, now: NOON, open: false },
  { whose: 'hers', slot: 2, asked: true, now: NOON, open: false },
  { whose: 'his, the evening before', slot: 1, asked: true, now: new Date(2027, 4, 28, 23).getTime(), open: false },
  { whose: 'his, the last evening', slot: 1, asked: true, now: new Date(2027, 5, 20, 23).getTime(), open: true },
  { whose: 'his, the morning after', slot: 1, asked: true, now: new Date(2027, 5, 21, 1).getTime(), open: false },
] as const)('the race is open ($whose): $open', async ({ slot, asked, now, open }) => {
  // Starts without `race`, which would unlock the first step even in the case where the player
  // hasn't been asked.
  const play = await newGame({ slot, day: 9, now });
  if (asked) play.game.mgrPlot.unlockNewTaskId(FIRST);
  // A job brings paddles only while the race is open, so the bag has to agree with `isOpen`.
  play.game.mgrDragonBoat.doWorkReward(BREAKFAST);
  expect([play.game.mgrDragonBoat.isOpen(), held(play) > 0]).toEqual([open, open]);
});

it('a tap on the step opens the page of the race, wherever the player is and however late', async () => {
  const play = await race();
  const ROW = 229_034_020;
  // 20.9 hours are 20:54, late in the evening of the game's own clock.
  play.game.mgrGameTimer.setDayAndTime(9, 20.9 * 3600);
  play.game.mgrPlot.unlockNewTaskId(ROW);
  play.closeAll();
  play.game.mgrPlot.leadToTask(ROW);
  await play.appears('vDragonBoatDialog/划！', 5);
  // Both options belong to the same neighbour. With the rowing step active, the one for the boat
  // has to be picked over the shop.
  const offered = Object.values(play.table('fix_NPC_option_db')).filter(({ name }) => ['买粽叶和糯米', '上龙舟'].includes(name));
  expect(play.game.mgrPlot.getMeant('NPCFishMan', offered)).toMatchObject({ name: '上龙舟' });
});

it('jobs bring paddles up to a daily limit, also after a reload', async () => {
  const play = await race();
  const { mgrDragonBoat: boat } = play.game;
  // Thirty deliveries are more than the daily limit lets through. The total is checked as a range,
  // 40 to 44, and not as an exact number.
  for (let i = 0; i < 30; i++) boat.doWorkReward(DELIVERY);
  const first = held(play);
  expect([first >= 40, first < 45]).toEqual([true, true]);
  const again = await comeBack(play);
  // Another job on the same day adds nothing after the reload, so the amount already earned was
  // saved. The next day it pays again.
  again.game.mgrDragonBoat.doWorkReward(BREAKFAST);
  expect(held(again)).toBe(first);
  again.machine.setDate(NOON + DAY_MS);
  again.game.mgrDragonBoat.doWorkReward(BREAKFAST);
  expect(held(again)).toBeGreaterThan(first);
});

it('pays for jobs that the town settles, and warns about unknown ones', async () => {
  const play = await race();
  // Keeps the expected warning out of the test output and records it for the comparison. It is
  // restored before the rest, so that later warnings show again.
  const warns = vi.spyOn(console, 'warn').mockImplementation(() => {});
  play.game.mgrDragonBoat.doWorkReward(99);
  expect([warns.mock.calls[0], held(play)]).toEqual([['mgrDragonBoat doWorkReward dbData is null,', 99], 0]);
  warns.mockRestore();
  // Fixes the chance, so that the garbage job pays exactly one paddle.
  play.machine.force(0.9);
  play.game.mgrDragonBoat.doWorkReward(GARBAGE);
  expect(held(play)).toBe(1);
  const shift = { rightCount: 2, errorCount: 0, damageCount: 0, totalReward: 40, errorReward: 0, damageReward: 0, agency: 0, worked: 1 };
  play.game.mgrDirector.openDialog('vDiversionOverDialog', shift);
  await play.appears('vDiversionOverDialog/buttonReward', 20);
  await play.tap('vDiversionOverDialog/buttonReward');
  await play.step(1);
  // One paddle is left from the garbage job, and the shift must add at least five.
  expect(held(play)).toBeGreaterThanOrEqual(1 + 5);
});

// The numbers build on each other: 5 paddles bring the boat to 5, then 1000 more take it 795
// further to 800, and 205 remain.
it('gives five paddles a day for opening the page, and rows with at most what the player has', async () => {
  const play = await race();
  const { mgrDragonBoat: boat } = play.game;
  expect({ taken: boat.takeLoginReward(), takenAgain: boat.takeLoginReward(), paddles: held(play) }).toEqual({ taken: 5, takenAgain: 0, paddles: 5 });
  // 500 are more than the bag holds, so the five in it are used.
  expect({ rowed: boat.doUsePaddleToMoveBoat(500), rowedAgain: boat.doUsePaddleToMoveBoat(5), way: boat.getBoatDis(), paddles: held(play) }).toEqual({
    rowed: 5,
    rowedAgain: 0,
    way: 5,
    paddles: 0,
  });
  // The boat stops at the last gift, and the other paddles stay in the bag.
  expect({ rowed: row(play, 1000), way: boat.getBoatDis(), paddles: held(play), atEnd: boat.isAtEnd() }).toEqual({
    rowed: 795,
    way: 800,
    paddles: 205,
    atEnd: true,
  });
  // On the same day the reload gives no second five, and the boat is still at the end.
  const again = await comeBack(play);
  expect([again.game.mgrDragonBoat.takeLoginReward(), again.game.mgrDragonBoat.getBoatDis()]).toEqual([0, 800]);
});

it('offers five videos a day, also when the page stays open over midnight', async () => {
  const play = await race();
  const { mgrDragonBoat: boat } = play.game;
  // Watches until no video is offered and returns their number with the paddles then held. Five
  // videos bring 50, so each is worth ten.
  const watch = () => {
    let seen = 0;
    for (; boat.canLookAd(); seen++) boat.payForAd();
    return [seen, held(play)];
  };
  // Must run before the date changes. The second call, inside the expectation, falls on the next
  // day, where the 50 paddles are added to the first 50.
  const first = watch();
  play.machine.setDate(NOON + DAY_MS);
  expect([first, watch()]).toEqual([
    [5, 50],
    [5, 100],
  ]);
});

// The neighbour waits at 60. Answer 1 leaves the boat there, with or without three eggs, while
// answer 2 moves it back by 10 or forward by 15, depending on the chance.
it.each([
  { chance: 0, choice: 1, outcome: 1, eggs: 3, dis: 60 },
  { chance: 0.99, choice: 1, outcome: 3, eggs: 0, dis: 60 },
  { chance: 0, choice: 2, outcome: 2, eggs: 0, dis: 50 },
  { chance: 0.99, choice: 2, outcome: 4, eggs: 0, dis: 75 },
] as const)('carries out the answer to a neighbour once: answer $choice, outcome $outcome', async ({ chance, choice, outcome, eggs, dis }) => {
  const play = await race();
  const { mgrDragonBoat: boat } = play.game;
  row(play, 59);
  // At 59 there is no question yet, and an answer given too early returns 0 and does nothing.
  expect([boat.getCurCanTrigEventId(), boat.doTrigEvent(1, choice)]).toEqual([0, 0]);
  row(play, 1);
  expect(boat.getCurCanTrigEventId()).toBe(1);
  play.machine.force(chance);
  // The second call gets 0, because the question has been used up by the first.
  expect([boat.doTrigEvent(1, choice), boat.doTrigEvent(1, choice)]).toEqual([outcome, 0]);
  expect({ egg: held(play, EGG), way: boat.getBoatDis(), event: boat.getCurCanTrigEventId() }).toEqual({ egg: eggs, way: dis, event: 0 });
  const again = await comeBack(play);
  // The used question stays used after a reload.
  expect(again.game.mgrDragonBoat.doTrigEvent(1, choice)).toBe(0);
});

it('gives each gift once, and the pet that the player chooses', async () => {
  const play = await race();
  const { mgrDragonBoat: boat, mgrNewPet } = play.game;
  // 260 is enough for the first five gifts but not for the sixth.
  row(play, 260);
  await page(play);
  await play.tap('vDragonBoatDialog/buttonOneKeyTake');
  await play.step(1);
  await putAway(play);
  // The button for all gifts takes the first four and leaves the fifth, which needs a choice of
  // pet.
  const seen = [1, 2, 3, 4, 5, 6].map((id) => boat.isTakedReward(id));
  expect({ seen, leaves: held(play, LEAVES), takenAgain: boat.doTakeReward(1) }).toEqual({
    seen: [true, true, true, true, false, false],
    leaves: 4,
    takenAgain: false,
  });

  // A closed choice can be opened again, and a second choice gives nothing.
  expect(boat.doTakeReward(5)).toBe(true);
  await play.appears('vPetAnniversaryChooseDialog');
  await play.step(1);
  const dialog = play.view('vPetAnniversaryChooseDialog');
  // Nothing is selected yet, so the button only gives a tip, and no pet arrives.
  await play.tap('vPetAnniversaryChooseDialog/buttonChoose');
  expect([play.tips.at(-1), mgrNewPet.getAllPet(true)]).toEqual(['请先选择要领取的宠物!', []]);
  dialog.closeDialog();
  await play.step(1);
  // Opening the choice doesn't count as taking the gift, so it is still there after closing.
  expect(boat.canTakeReward(5)).toBe(true);
  boat.doTakeReward(5);
  await play.appears('vPetAnniversaryChooseDialog');
  await play.step(1);
  await play.tap('vPetAnniversaryChooseDialog/buttonPet2');
  // The handlers are called directly and without a step between them, so the second choice follows
  // before the dialog has had time to go away.
  const again = play.view('vPetAnniversaryChooseDialog');
  again.onTouchButtonChoose();
  again.onTouchButtonPet1({ isClick: () => true } as never);
  again.onTouchButtonChoose();
  expect({ pets: mgrNewPet.getAllPet(true), taken: boat.isTakedReward(5), takenAgain: boat.doTakeReward(5) }).toEqual({
    pets: [5],
    taken: true,
    takenAgain: false,
  });
  // The taken gift leaves no red point behind, and the pet is still the only one.
  const later = await comeBack(play);
  expect([later.game.mgrDragonBoat.getRedPointCount(), later.game.mgrNewPet.getAllPet(true)]).toEqual([0, [5]]);
});

it('after the race gives what was reached but not taken, once, and asks for the pet until one is chosen', async () => {
  const play = await race();
  row(play, 260);
  // One gift is taken during the race, so that the later delivery has something it must leave out.
  play.game.mgrDragonBoat.doTakeReward(2);
  const after = new Date(2027, 5, 22, 12).getTime();
  const later = await comeBack(play, after);
  const { mgrDragonBoat: boat } = later.game;
  expect({ open: boat.isOpen(), leaves: held(later, LEAVES), buns: held(later, 104_001_002) }).toEqual({ open: false, leaves: 4, buns: 5 });
  await later.appears('vPetAnniversaryChooseDialog', 10);
  // Closes the question without an answer, so that it has to come back on the next visit.
  later.closeAll();
  const again = await comeBack(later, after + DAY_MS);
  // Still four leaves: the second visit doesn't deliver the other gifts again.
  expect(held(again, LEAVES)).toBe(4);
  await again.appears('vPetAnniversaryChooseDialog', 10);
  await again.step(1);
  await again.tap('vPetAnniversaryChooseDialog/buttonPet2');
  await again.tap('vPetAnniversaryChooseDialog/buttonChoose');
  expect(again.game.mgrNewPet.getAllPet(true)).toEqual([5]);
  // With the pet chosen, another delivery has nothing left to give and asks nothing.
  again.game.mgrDragonBoat.fetchLeftovers();
  await again.step(1);
  // The finished story step brings two more leaves.
  expect([again.shows('vPetAnniversaryChooseDialog'), held(again, LEAVES)]).toEqual([false, 6]);
});

it('after the race asks twice which pet the player wants, then gives one of them', async () => {
  const play = await race();
  row(play, 250);
  play.machine.setDate(new Date(2027, 5, 22, 12).getTime());
  const seen: unknown[] = [];
  // The loop stands for three mornings. The first refusal leaves the player without a pet, with
  // the second one he gets pet 3, and on the third he isn't asked.
  for (let morning = 0; morning < 3; morning++) {
    play.game.mgrDragonBoat.fetchLeftovers();
    await play.step(2);
    // Read before the dialogs are closed, while the pets are counted after that, so each entry
    // holds the question and its result.
    const bAsked = play.shows('vPetAnniversaryChooseDialog');
    if (play.shows('vGetItem10Dialog')) play.view('vGetItem10Dialog').closeDialog(true);
    if (bAsked) await play.tap('vPetAnniversaryChooseDialog/buttonClose');
    await play.step(1);
    seen.push([bAsked, play.game.mgrNewPet.getAllPet(true)]);
  }
  expect(seen).toEqual([
    [true, []],
    [true, [3]],
    [false, [3]],
  ]);
});

it('gives something else to a player who has all three pets', async () => {
  const play = await race();
  const { mgrDragonBoat: boat, mgrNewPet, mgrBag } = play.game;
  // These are the pets offered by the fifth gift, so no choice remains and coins come in their
  // place.
  for (const petId of [3, 5, 7] as const) mgrNewPet.getPet(petId);
  row(play, 250);
  const coins = mgrBag.getItemAmount(106_000_001);
  expect({ taken: boat.doTakeReward(5, true), takenAgain: boat.doTakeReward(5), coinsGained: mgrBag.getItemAmount(106_000_001) - coins }).toEqual({
    taken: true,
    takenAgain: false,
    coinsGained: 3,
  });
});

it('plays a day of the race with taps: row, answer 鲁伯, row on', async () => {
  const play = await race();
  // With the five for opening the page this makes 65, which carries the boat past the question at
  // 60 and empties the bag.
  play.game.mgrBag.addItemAmount(PADDLE, 60, '');
  await play.step(3);
  await play.tap('vHud/buttonDragonBoat');
  await play.appears('vGotItemDialog', 10);
  await play.step(1);
  await putAway(play);
  await play.tap('vDragonBoatDialog/buttonUse');
  await play.step(3);
  expect({ asked: play.texts().includes('听说你们的船靠吃的走？'), moved: play.tips.includes('移动65尺'), paddles: held(play) }).toEqual({
    asked: true,
    moved: true,
    paddles: 0,
  });
  // The bag is empty now, so this tap must only give a tip.
  await play.tap('vDragonBoatDialog/buttonUse');
  expect(play.tips.at(-1)).toBe('暂无船桨');
  expect(await play.faults()).toEqual([]);
  // Makes answer 2 end with the move forward: 65 + 15 = 80.
  play.machine.force(0.99);
  await play.tap('vDragonBoatDialog/buttonChoice2');
  await play.appears('vPromptDialog');
  await play.step(1);
  await play.tap('vPromptDialog/确定');
  await play.step(2);
  expect({
    moved: play.tips.includes('前进15尺'),
    stillAsked: play.shows('vDragonBoatDialog/buttonChoice1'),
    at80: play.texts().includes('80 尺'),
  }).toEqual({ moved: true, stillAsked: false, at80: true });
});

// One zongzi takes one leaf and one rice, so the second case uses up its leaf and keeps one rice.
it.each([
  { leaves: 1, rice: 0, made: 0 },
  { leaves: 1, rice: 2, made: 1 },
])('makes $made zongzi from $leaves leaves and $rice rice', async ({ leaves, rice, made }) => {
  const play = await race();
  play.game.mgrBag.addItemAmount(LEAVES, leaves, '');
  play.game.mgrBag.addItemAmount(RICE, rice, '');
  play.game.mgrDirector.openDialog('vMakeFoodDialog');
  await play.appears('vMakeFoodDialog');
  await play.step(1);
  await play.tap('vMakeFoodDialog/白粽子');
  await play.tap('vMakeFoodDialog/buttonMake');
  // While one is being wrapped, no other can be begun.
  const dialog = play.view('vMakeFoodDialog');
  dialog.onTouchButtonMake();
  await play.step(2);
  expect({ zongzi: held(play, ZONGZI), leaves: held(play, LEAVES), rice: held(play, RICE), eggZongzi: held(play, EGG_ZONGZI) }).toEqual({
    zongzi: made,
    leaves: leaves - made,
    rice: rice - made,
    eggZongzi: 0,
  });
  expect(play.tips.at(-1)).toBe(made ? '制作成功！' : '材料不足！');
});

// The distances lie around gift 1, at 50, and beyond the last gift. The expected 36.48 equals 76 ×
// 49/50 − 38, and a negative distance draws nothing.
it.each([
  { id: 1, dis: -10, body: 0, begin: 0, end: 0, bReached: false },
  { id: 1, dis: 49, body: 36.48, begin: 38, end: 0, bReached: false },
  { id: 1, dis: 50, body: 38, begin: 38, end: 0, bReached: true },
  { id: 16, dis: 850, body: 76, begin: 38, end: 38, bReached: true },
])('draws the river below gift $id at $dis 尺', ({ id, dis, ...drawn }) => {
  const { body, ...rest } = stretchOf(id, dis);
  // Rounded to two decimals, because `toEqual` compares numbers exactly and a fraction may carry a
  // tiny error.
  expect({ body: Math.round(100 * body) / 100, ...rest }).toEqual(drawn);
});

it('the question on a quiet morning leads to 鲁伯, who sells what a zongzi needs', async () => {
  // Starts without `race`, because here the player's own answer has to open it.
  const play = await newGame({ slot: 1, day: 9, hour: 8, gold: 20, now: NOON });
  const { mgrDragonBoat: boat, mgrGame, mgrPlot } = play.game;
  await play.until('the question', () => play.texts().includes('缺一个划船的'), 20);
  expect(boat.isOpen()).toBe(false);
  await play.tap('现在就去');
  expect(boat.isOpen()).toBe(true);
  // Walks up to 鲁伯 and picks the option that begins with `choice`. The move is repeated until the
  // action button appears, and the texts are read afresh on each try, since the options take a
  // while to show.
  const ask = async (choice: string) => {
    const { x, y } = mgrGame.getWayTo('NPCFishMan')!;
    do {
      play.world.transmitToPos(x, y);
      await play.step(0.8);
    } while (!play.shows('vHud/buttonAction'));
    await play.tap('vHud/buttonAction');
    const offer = () => play.texts().find((text) => text.startsWith(choice));
    await play.until(choice, () => offer() !== undefined, 10);
    await play.tap(offer()!);
  };
  await ask('听说缺个划船的？');
  await readStory(play);
  expect(mgrPlot.isTaskFinished(FIRST)).toBe(true);
  // Brings the ten paddles checked below, along with dialogs that are closed before the next talk.
  mgrPlot.obtainTaskReward(FIRST);
  expect(held(play)).toBe(10);
  await play.step(1);
  play.closeAll();
  await ask('买粽叶和糯米');
  await play.step(2);
  // Three leaves and three rice cost 6 of the 20 gold.
  expect({ leaves: held(play, LEAVES), rice: held(play, RICE), gold: held(play, GOLD) }).toEqual({ leaves: 3, rice: 3, gold: 14 });
}, 60_000);
