import { expect, it } from 'vitest';
import { hat, kite } from '#content/tables/parks/kite.story';
import { newGame } from '@/headless';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const TREE = 1;
const CAT = 703001001;
const [CONE, LEAF, FEATHER, SHUTTLECOCK, CHIME] = [104003401, 104003402, 104003403, 103001001, 103001002];

it('each shake makes it likelier that something falls, which happens only a few times a day', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrTrees, mgrGameTimer } = play.game;
  const shake = (...chances: number[]) => {
    play.machine.force(...chances);
    const fallen = mgrTrees.tryShake(TREE);
    play.machine.force();
    return fallen;
  };
  // A tree drops something with a chance of 25 %, then 40 % and 55 %, and of 25 % again afterwards.
  expect({ at25Percent: shake(0.3), at40Percent: shake(0.45), fellAt55Percent: shake(0.5, 0) !== 0, at25PercentAgain: shake(0.3) }).toEqual({
    at25Percent: 0,
    at40Percent: 0,
    fellAt55Percent: true,
    at25PercentAgain: 0,
  });
  expect({ secondFell: shake(0, 0) !== 0, thirdFell: shake(0, 0) !== 0, fourth: shake(0) }).toEqual({
    secondFell: true,
    thirdFell: true,
    fourth: undefined,
  });
  mgrGameTimer.tryOpenNewDay();
  expect(mgrTrees.isTreeCouldShake(TREE)).toBe(true);
});

/** Places the player at the trunk, where the tree can be shaken. */
async function underTree() {
  const play = await newGame({ slot: 1 });
  const { mgrGame } = play.game;
  const { x, y } = mgrGame.getNpcPos('InteractiveTree', TREE);
  const { world } = play;
  world.transmitToPos(x, y - 30);
  await play.live({ seconds: 1 });
  return play;
}

it('the tree is drawn, and what falls out of it lies at its foot', async () => {
  const play = await underTree();
  const trees = Object.values(play.world.allBuildings.InteractiveTree!);
  expect(trees.find(({ id }) => id === TREE)!.resNode!.find('picture')!.children).toHaveLength(1);
  const { mgrGarbage } = play.game;
  const before = mgrGarbage.getGarbageAmount();
  for (let i = 0; i < 12 && mgrGarbage.getGarbageAmount() === before; i++) {
    await play.tap('buttonAction');
    await play.live({ seconds: 2.5 });
  }
  expect(mgrGarbage.getGarbageAmount()).toBe(before + 1);
});

it('offers to make an item as soon as the parts are complete, and takes them once', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrBag } = play.game;
  const held = () => [FEATHER, SHUTTLECOCK, CHIME].map((id) => mgrBag.getItemAmount(id));
  mgrBag.addItemAmount(FEATHER, 4, '');
  expect(play.dialogs()).toEqual([]);
  mgrBag.addItemAmount(FEATHER, 2, '');
  await play.tap('vPromptDialog/确定');
  expect(held()).toEqual([1, 1, 0]);
  await play.closeAll();
  // One leaf is missing.
  mgrBag.addItemAmount(CONE, 5, '');
  mgrBag.addItemAmount(LEAF, 2, '');
  expect([play.dialogs(), held()]).toEqual([[], [1, 1, 0]]);
});

it("a cat that falls out of a tree runs home to sleep, and can't fall again before that", async () => {
  const play = await underTree();
  const { mgrTrees } = play.game;
  Object.assign(mgrTrees, { tryShake: () => CAT });
  await play.tap('buttonAction');
  await play.until('it has fallen', () => !mgrTrees.isItemCanDrop(CAT), 5);
  await play.until('it sleeps', () => mgrTrees.isItemCanDrop(CAT), 90);
});

it('a cat that was running home when the player left the town is back in its tree', async () => {
  const play = await underTree();
  const { mgrTrees, mgrDirector } = play.game;
  const { tryShake } = mgrTrees;
  Object.assign(mgrTrees, { tryShake: () => CAT });
  await play.tap('buttonAction');
  await play.until('it has fallen', () => !mgrTrees.isItemCanDrop(CAT), 5);
  Object.assign(mgrTrees, { tryShake });
  mgrDirector.enterScene('vMapBuildScene');
  await play.appears('vMapBuildScene', 20);
  mgrDirector.enterScene('vGameScene');
  await play.appears('vGameScene', 20);
  await play.live({ seconds: 1 });
  expect(mgrTrees.isItemCanDrop(CAT)).toBe(true);
});

it('a player who is led to the tree of a task shakes it, then picks up what has fallen', async () => {
  const play = await newGame({ slot: 1, day: 9, hour: 9 });
  const { mgrBag, mgrPlot, mgrGame } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  const { x, y } = mgrGame.getNpcPos('InteractiveTree', kite.id);
  play.world.transmitToPos(x + 200, y - 30);
  await play.live({ seconds: 2 });
  play.closeAll();
  mgrPlot.unlockNewTaskId(kite.taskId);
  mgrPlot.leadToTask(kite.taskId);
  const { name } = play.table('item_template_db')[kite.itemId]!;
  await play.step(4);
  for (let i = 0; i < 8 && !play.texts().includes(name); i++) {
    await play.tap('vHud/buttonAction');
    await play.live({ seconds: 2 });
  }
  await play.step(3);
  await play.tap('vHud/buttonAction');
  await play.step(3);
  expect(mgrBag.getItemAmount(kite.itemId)).toBe(1);
});

it.each([1, 2] as const)('life %i: the item for a task falls first, once, and only while the task asks for it', async (slot) => {
  const play = await newGame({ slot, day: 9, hour: 9 });
  const { mgrTrees, mgrBag, mgrPlot, mgrGame } = play.game;
  const somebody = new Townsman(onNoScreen(play));
  const go = async ({ x, y }: { x: number; y: number }) => {
    play.world.transmitToPos(x, y - 30);
    await play.live({ seconds: 2 });
    play.closeAll();
  };
  const speak = async (who: string, words: string) => {
    await go(mgrGame.getNpcPos(who));
    await somebody.ask(who, words);
    await somebody.readStory();
    play.closeAll();
  };
  const shakeDown = async (treeId: number, itemId: number) => {
    await go(mgrGame.getNpcPos('InteractiveTree', treeId));
    for (let i = 0; i < 8 && mgrTrees.wantedByTask(treeId); i++) {
      await play.tap('摇一摇');
      await play.live({ seconds: 2 });
    }
    expect(mgrTrees.wantedByTask(treeId), 'it hangs there once').toBe(0);
    // A mushroom may lie nearer, and is picked up first.
    for (let i = 0; i < 3 && !mgrBag.getItemAmount(itemId); i++) {
      await play.tap('vHud/buttonAction');
      await play.live({ seconds: 2 });
    }
    expect(mgrBag.getItemAmount(itemId)).toBe(1);
  };
  // For the rest of the day the tree drops other things.
  while (mgrTrees.isTreeCouldShake(kite.id)) expect(mgrTrees.dropItem(kite.id)).not.toBe(kite.itemId);
  await speak('ParkGrandson', '你在看什么？');
  await shakeDown(kite.id, kite.itemId);
  await speak('ParkGrandson', '它下来了');
  await shakeDown(hat.id, hat.itemId);
  await speak('ParkLeader', '您的草帽');
  expect({
    hatTaskDone: mgrPlot.isTaskFinished(hat.taskId),
    kites: mgrBag.getItemAmount(kite.itemId),
    hats: mgrBag.getItemAmount(hat.itemId),
  }).toEqual({ hatTaskDone: true, kites: 0, hats: 0 });
  expect(mgrTrees.dropItem(hat.id)).not.toBe(hat.itemId);
});

it('a task for different trees leads to the next one, even a day later, and tells which one has counted', async () => {
  const [THREE_TREES, ROW, NEXT] = [206_003_060, 23, 200];
  const play = await newGame({ slot: 1, day: 3, hour: 9 });
  const { mgrPlot, mgrGame, mgrTask, mgrGameTimer } = play.game;
  const at = mgrGame.getNpcPos('InteractiveTree', ROW);
  const goal = () => {
    play.world.transmitToPos(at.x, at.y - 30);
    play.world.role!.stopWalk();
    mgrPlot.leadToTask(THREE_TREES);
    const { x, y } = play.world.role!.target ?? play.world.role!;
    play.world.role!.stopWalk();
    return Math.hypot(x - at.x, y - at.y);
  };
  mgrPlot.unlockNewTaskId(THREE_TREES);
  play.world.transmitToPos(at.x, at.y - 30);
  await play.live({ seconds: 2 });
  play.closeAll();
  const shake = async () => {
    play.machine.force(0.99, 0.99, 0.99, 0.99);
    await play.tap('摇一摇');
    await play.live({ seconds: 1.5 });
    play.machine.force();
  };
  await shake();
  await shake();
  expect(play.texts()).toContain('这棵摇过了，换旁边那棵。');
  expect(mgrTask.getBaseTaskProgress(play.table('plot_main_task_db')[THREE_TREES]!.baseTaskId!)).toEqual([1, 3]);
  const today = goal();
  mgrGameTimer.tryOpenNewDay();
  for (const way of [today, goal()]) {
    expect(way).toBeGreaterThan(90);
    expect(way).toBeLessThan(NEXT);
  }
});
