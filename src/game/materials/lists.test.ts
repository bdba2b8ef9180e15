import { beforeEach, expect, it, vi } from 'vitest';
import type { Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';

const GOLD = 2;
const [BRICKS, SAND] = [104003301, 104003310];
const [PLANKS, STEEL, LADDER, PAGE] = [104003302, 10002118, 120006011, 120006001];
let play: Play;
const held = (itemId: number): number => play.game.mgrBag.getItemAmount(itemId);
const give = (itemId: number, amount: number) => play.game.mgrBag.addItemAmount(itemId, amount, '');

const begin = mornings({ slot: 1, day: 55, hour: 10, gold: 0 });
beforeEach(async () => {
  play = await begin();
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
});

it('takes a list bit by bit, pays it once and begins the next', async () => {
  const { mgrBuildingMaterialsTask: tasks } = play.game;
  give(BRICKS, 20);
  await play.open('vBuildingMaterialsTaskDialog', {});
  await play.tap('buttonCommit');
  expect({ bricks: held(BRICKS), progress: tasks.getCurTaskProgress(BRICKS), task: tasks.getCurTask() }).toEqual({
    bricks: 0,
    progress: 20,
    task: 1,
  });
  await play.tap('buttonCommit');
  expect(play.tips.at(-1)).toBe('没有可提交的物品');

  tasks.onLoad();
  give(BRICKS, 100);
  give(SAND, 10);
  expect(tasks.commitData()).toBe(true);
  const paid = play.gold;
  expect({ bricks: held(BRICKS), sand: held(SAND), pages: held(PAGE), task: tasks.getCurTask(), paid: paid > 70 }).toEqual({
    bricks: 90,
    sand: 0,
    pages: 3,
    task: 2,
    paid: true,
  });
  expect({ canHandIn: tasks.canCommitData(), handedIn: tasks.commitData(), gold: play.gold }).toEqual({
    canHandIn: false,
    handedIn: false,
    gold: paid,
  });
});

it('pays the last list once, and begins with the first one again in the morning', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { mgrBuildingMaterialsTask: tasks, mgrDebug } = play.game;
  mgrDebug.isTester = () => true;
  tasks._debugSetCurTask(8);
  tasks._debugAddTaskNeedItem();
  expect(tasks.commitData()).toBe(true);
  const paid = play.gold;
  tasks._debugAddTaskNeedItem();
  expect({ canHandIn: tasks.canCommitData(), handedIn: tasks.commitData(), gold: play.gold }).toEqual({
    canHandIn: false,
    handedIn: false,
    gold: paid,
  });
  play.game.mgrGameTimer.tryEndToday();
  play.game.mgrGameTimer.tryOpenNewDay();
  expect([tasks.getCurTask(), tasks.getCurTaskProgress(BRICKS)]).toEqual([1, 0]);
});

it('makes a ladder once its recipe is learned, and ten ladders or none', async () => {
  const { mgrProcessingPlant: plant } = play.game;
  give(PAGE, 3);
  give(PLANKS, 32);
  give(STEEL, 20);
  await play.open('vProcessingPlantDialog', {});
  await play.tap('人字梯');
  await play.step(0.3);
  await play.tap('vProcessingPlantDialog/buttonUnlock');
  await play.step(0.3);
  expect([held(PAGE), plant.isMergeItemUnlock(LADDER)]).toEqual([0, true]);
  await play.tap('放进去');
  await play.step(0.3);
  // A material that was taken out again is missing in the machine.
  await play.tap('vProcessingPlantDialog/buttonMaterial1');
  await play.tap('合 成');
  await play.step(3);
  expect(held(LADDER)).toBe(0);
  await play.tap('人字梯');
  await play.step(0.3);
  await play.tap('放进去');
  await play.step(0.3);
  await play.tap('合 成');
  await play.step(3);
  expect({ ladder: held(LADDER), planks: held(PLANKS), steel: held(STEEL) }).toEqual({ ladder: 1, planks: 29, steel: 19 });
  expect([plant.repeatedlyMerge(LADDER, 10), held(PLANKS)]).toEqual([false, 29]);
  give(PLANKS, 1);
  expect({ merged: plant.repeatedlyMerge(LADDER, 10), planks: held(PLANKS), steel: held(STEEL), ladder: held(LADDER) }).toEqual({
    merged: true,
    planks: 0,
    steel: 9,
    ladder: 11,
  });
});

it('returns materials that fit no recipe, and unlocks only existing recipes for a video', () => {
  const { mgrProcessingPlant: plant } = play.game;
  give(PLANKS, 4);
  expect({ merged: plant.mergeMaterials([PLANKS, PLANKS, 0, 0]), planks: held(PLANKS), told: play.tips.length > 0 }).toEqual({
    merged: false,
    planks: 4,
    told: true,
  });
  expect({
    noRecipe: plant.unlockMergeItem(GOLD, true),
    recipe: plant.unlockMergeItem(LADDER, true),
    recipeAgain: plant.unlockMergeItem(LADDER, true),
  }).toEqual({ noRecipe: false, recipe: true, recipeAgain: false });
});
