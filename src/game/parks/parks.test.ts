/*
 * Plays the park features through the headless game: the money tree, decorations, anniversary
 * litter and the letter that asks for help. Most tests start from `morning`, use `beside` to stand
 * where an action is offered, and then tap by visible text. Time moves only as far as the steps
 * and waits let it, so each tap is followed by a step before results are read. Managers are called
 * directly where the path through the screen isn't the point of the test.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';
import { HOUR } from '@/zvframework/tools/time';

const SEED = ItemConst.ITEM_ID_MONEY_TREE_SEED;
const [FLAMINGO, PANDA] = [115005001, 115005002];
const TREE = { x: 2262, y: 60 };
/** Id in `postbox_custom_db`. */
const LETTER = 3;
/** The step that asks for the seed. */
const WISH = 206_004_090;

/** A morning without invitations. */
async function morning(): Promise<Play> {
  const play = await newGame();
  await play.scene('town');
  await play.step(1);
  // Fixes day and hour, so that later day counts start from a known day 12.
  play.game.mgrGameTimer.setDayAndTime(12, 10 * HOUR);
  await play.appears('改天吧');
  await play.tap('改天吧');
  await play.step(1);
  return play;
}
async function beside({ x, y }: { x: number; y: number }, play: Play): Promise<void> {
  play.world.transmitToPos(x, y);
  // The world needs a step to react to the new position before buttons are looked for.
  await play.step(1);
}
/**
 * Counts litter around the tree: x from 2182 to 2342, and y from -20 up to but not including 60.
 */
const lying = (play: Play) =>
  Object.values(play.game.mgrGarbage.garbages).filter(({ x, y }) => Math.abs(x - TREE.x) <= 80 && y >= TREE.y - 80 && y < TREE.y);

it('once the money tree stands, no neighbour asks for another seed', async () => {
  const play = await morning();
  const { mgrBag, mgrMoneyTree, mgrPlot } = play.game;
  // Two seeds, because planting uses one. The one left over shows that the wish ended although the
  // player could still hand in a seed.
  mgrBag.addItemAmount(SEED, 2, '');
  mgrPlot.unlockNewTaskId(WISH);
  await play.step(2);
  expect(mgrPlot.isTaskExecuting(WISH)).toBe(true);
  mgrMoneyTree.plantMoneyTree();
  await play.until('the card is gone', () => !mgrPlot.isTaskExecuting(WISH), 30);
  expect(mgrBag.getItemAmount(SEED)).toBe(1);
});

it('the money tree is planted once, can be shaken three times, and grows back in two days', async () => {
  const play = await morning();
  const { mgrBag, mgrMoneyTree, mgrGarbage, mgrGameTimer, mgrPlot } = play.game;
  await beside({ x: TREE.x - 40, y: TREE.y - 30 }, play);
  // The task card has a "查看" button as well, which is left out of the count.
  const looks = () => play.texts().filter((says) => says === '查看').length;
  // Taken before the player has a seed, so that any rise comes from the seed and the wish.
  const without = looks();
  mgrBag.addItemAmount(SEED, 1, '');
  mgrPlot.unlockNewTaskId(WISH);
  await play.step(2);
  expect(looks()).toBeGreaterThan(without);
  // Read before planting, to show that planting is what finishes the task.
  const wished = mgrPlot.isTaskFinished(WISH);
  await play.tap('查看');
  await play.tap('vPromptDialog/确定');
  await play.step(1);
  expect([mgrBag.getItemAmount(SEED), mgrMoneyTree.isCanPlant()]).toEqual([0, false]);
  await play.step(2);
  expect([wished, mgrPlot.isTaskFinished(WISH)]).toEqual([false, true]);

  const shake = async () => {
    await play.tap('摇晃');
    await play.step(0.2);
  };
  // While the leaves still swing, another tap costs nothing.
  for (let i = 0; i < 3; i++) {
    const before = lying(play).length;
    await shake();
    // If this second tap used up a shake, three shakes would be gone in the second round and the
    // third would drop nothing.
    await shake();
    await play.step(1.5);
    expect(lying(play).length - before, `shake ${i + 1}`).toBeGreaterThanOrEqual(1);
    expect(lying(play).length - before, `shake ${i + 1}`).toBeLessThanOrEqual(3);
  }
  expect(mgrMoneyTree.isCanShakeTree()).toBe(false);
  const found = lying(play).length;
  // A fourth shake drops no litter and gives a tip instead.
  await shake();
  expect([play.tips.at(-1), lying(play).length]).toEqual(['等发财树长一段时间吧!', found]);

  // Two days later the tree can be shaken again.
  const full: boolean[] = [];
  // Day 13 is one day after planting and too early for a refill; day 14 is the second day and
  // brings it.
  for (const day of [13, 14]) {
    mgrGameTimer.setDayAndTime(day, 8 * HOUR);
    // Removes the old litter, so that the list is empty at the end.
    mgrGarbage.clearOverdue();
    mgrMoneyTree.tryResetShakeCount();
    full.push(mgrMoneyTree.isCanShakeTree());
  }
  expect([full, lying(play)]).toEqual([[false, true], []]);
});

// Pins the limit for both states: 19 is refused with a tip, 20 is enough.
it.each([
  { state: 'healthy', left: 19, says: '我好像不太健康, 赶紧去看看吧!' },
  { state: 'healthy', left: 20, says: undefined },
  { state: 'full', left: 19, says: '现在太饿了, 还是先去吃点东西吧!' },
  { state: 'full', left: 20, says: undefined },
] as const)('with $left $state, a player who shakes the tree is told: $says', async ({ state, left, says }) => {
  const { E_PLAYER_STATE } = await import('@/zvframework/Const');
  const play = await morning();
  const { mgrBag, mgrMoneyTree, mgrPlayerState } = play.game;
  mgrBag.addItemAmount(SEED, 1, '');
  mgrMoneyTree.plantMoneyTree();
  await beside({ x: TREE.x - 40, y: TREE.y - 30 }, play);
  const type = E_PLAYER_STATE[state];
  // `addStateByType` takes a difference: from 50, reaching 19 means adding -31.
  mgrPlayerState.addStateByType(type, left - mgrPlayerState.getStateNumByType(type));
  const told = play.tips.length;
  await play.tap('摇晃');
  await play.step(1);
  // Only tips given since `told` are searched. Litter must appear exactly when no refusal is
  // expected.
  expect([play.tips.slice(told).find((tip) => tip === says), lying(play).length > 0]).toEqual([says, !says]);
});

it('a player with one flamingo can put up one, and it still stands there after reloading', async () => {
  const play = await morning();
  const { mgrBag, mgrParkDecoration } = play.game;
  await beside({ x: 3300, y: -130 }, play);
  await play.tap('buttonAction');
  await play.step(1);
  // Without a decoration in the bag the option isn't offered.
  expect(play.texts()).not.toContain('布置公园');
  await play.closeAll();
  mgrBag.addItemAmount(FLAMINGO, 1, '');
  await play.tap('buttonAction');
  await play.appears('布置公园');
  await play.tap('布置公园');
  await play.step(6);
  expect([mgrParkDecoration.isDecoration(), play.shows('vParkDecoration')]).toEqual([true, true]);

  const place = (id: number) => play.world.allBuildings.BuildingParkDecGrid![id]!.resNode!.renderNode;
  const touch = async (id: number, name = 'bg') => {
    await play.tap(place(id).getChildByName(name)!.toWorld());
    await play.step(0.5);
  };
  await touch(2);
  expect(mgrParkDecoration.getCurGridId()).toBe(2);
  await play.tap('vParkDecoration/vParkDecItem');
  await play.step(1);
  // The panda arrives after the flamingo stands, so the offers can differ by place. Place 2 still
  // offers its own flamingo; for place 3 the single flamingo counts as used, since 1 > 1 is false,
  // and only the panda is left.
  mgrBag.addItemAmount(PANDA, 1, '');
  expect({
    standing: mgrParkDecoration.getGridItemId(2),
    offeredThere: mgrParkDecoration.getOfferedItems(2),
    offeredElsewhere: mgrParkDecoration.getOfferedItems(3),
  }).toEqual({ standing: FLAMINGO, offeredThere: [FLAMINGO, PANDA], offeredElsewhere: [PANDA] });
  expect(await play.faults()).toEqual([]);

  // Outside the park the bar closes, and does not open again by itself.
  await beside({ x: 2262, y: 300 }, play);
  // Coming back to the lookout must not resume decorating.
  await beside({ x: 3290, y: -590 }, play);
  expect({ decorating: mgrParkDecoration.isDecoration(), grid: mgrParkDecoration.getCurGridId(), barShown: play.shows('vParkDecoration') }).toEqual({
    decorating: false,
    grid: 0,
    barShown: false,
  });
  await play.step(3);
  // A second game on the same storage stands in for a reload. Only what was saved can reach it.
  const later = await newGame({ storage: play.machine.storage });
  await later.tap('buttonContinue1');
  await later.appears('vHud', 60);
  expect(later.game.mgrParkDecoration.getGridItemIds()).toEqual({ 2: FLAMINGO });
});

it('each piece of litter can be cleaned once, and the last one is reported', async () => {
  const play = await morning();
  const { mgrAnniversary2023, mgrParkGarbage, mgrGame, mgrTask, mgrBag } = play.game;
  const first = mgrGame.getPathPointData('parkGarbage1')!;
  await beside({ x: first.x + 10, y: first.y - 5 }, play);
  // Before the cleaning task runs, standing next to litter offers nothing.
  expect(play.texts()).not.toContain('清理垃圾');
  await play.scene('parkLitter');
  await play.until('the town asks for a clean park', () => mgrParkGarbage.isCleaningTime(), 10);

  const told: string[] = [];
  // Taken before the replacement below; otherwise the wrapper would call itself without end.
  const { commitData } = mgrTask;
  Object.assign(mgrTask, {
    commitData: (...said: Parameters<typeof commitData>) => {
      // Notes the park messages only, and still passes everything on, so the tasks go on as usual.
      if (/_PARK/.test(said[0])) told.push(`${said[0]} ${said[1]}`);
      return commitData.apply(mgrTask, said);
    },
  });
  // Cleans all but pieces 1 and 2 directly. Nothing is reported yet, because those two are still
  // open.
  for (const id of Object.keys(mgrParkGarbage.garbages).map(Number)) if (id > 2) mgrParkGarbage.doClean(id);
  const clean = async (name: string) => {
    const { x, y } = mgrGame.getPathPointData(name)!;
    await beside({ x: x + 10, y: y - 5 }, play);
    await play.tap('清理垃圾');
    // The button may be gone by now, so a failed tap is ignored. The counts below show that a
    // second tap adds nothing.
    await play.tap('清理垃圾').catch(() => {});
    await play.step(4);
  };
  const count = () => mgrAnniversary2023.config.garbageItems.reduce((sum, id) => sum + mgrBag.getItemAmount(id), 0);
  await clean('parkGarbage1');
  // One piece yields one or two items, and no report of a clean park while piece 2 lies there.
  expect([told, count() > 0 && count() < 3]).toEqual([['MSG_CLEAN_PARK_GARBAGE 1'], true]);
  await clean('parkGarbage2');
  // The last piece sends its own message first, then the one for the whole park.
  expect(told.slice(1)).toEqual(['MSG_CLEAN_PARK_GARBAGE 1', 'MSG_CLEAN_OVER_PARK 1']);
});

it('a player with a mailbox is asked for help in a letter, as long as the festival lasts', async () => {
  const play = await newGame({ slot: 1, day: 9, hour: 8, now: new Date(2027, 3, 6, 12).getTime() });
  const { mgrPostbox, mgrAccount, mgrPlot, mgrAnniversary2023 } = play.game;
  mgrPostbox.config = { ...mgrPostbox.config, unlockCondition: '' };
  await play.until('there is a postal code', () => mgrAccount.isHaveAccount(), 20);
  const asked = () => {
    mgrPostbox.tryAddCustomPost();
    return mgrPostbox.record.customPostArr.includes(LETTER);
  };
  const before = asked();
  // Makes every task count as running, so that the end of the festival is the only thing that
  // varies below.
  Object.assign(mgrPlot, { isTaskExecuting: () => true });
  const { isStageOver } = mgrAnniversary2023;
  Object.assign(mgrAnniversary2023, { isStageOver: () => true });
  // Checked before the case that succeeds, since a letter already in the list would hide a wrong
  // result.
  const over = asked();
  Object.assign(mgrAnniversary2023, { isStageOver });
  expect({ before, over, asked: asked() }).toEqual({ before: false, over: false, asked: true });
});
