import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const TREE = 1;
const CAT = 703001001;
const [CONE, LEAF, FEATHER, SHUTTLECOCK, CHIME] = [104003401, 104003402, 104003403, 103001001, 103001002];

it('shakes a tree until something falls, more and more likely, and no more than a few times a day', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrTrees, mgrGameTimer } = play.game;
  const shake = (...chances: number[]) => {
    play.machine.force(...chances);
    const fallen = mgrTrees.tryShake(TREE);
    play.machine.force();
    return fallen;
  };
  // Chances of 25, 40 and 55 in a hundred, and 25 again after something fell.
  expect([shake(0.3), shake(0.45), shake(0.5, 0) !== 0, shake(0.3)]).toEqual([0, 0, true, 0]);
  expect([shake(0, 0) !== 0, shake(0, 0) !== 0, shake(0)]).toEqual([true, true, undefined]);
  mgrGameTimer.tryOpenNewDay();
  expect(mgrTrees.isTreeCouldShake(TREE)).toBe(true);
});

/** Right under it, with a hand on the trunk. */
async function underTree() {
  const play = await newGame({ slot: 1 });
  const { mgrGame } = play.game;
  const { x, y } = mgrGame.getNpcPos('InteractiveTree', TREE);
  const { world } = play;
  world.transmitToPos(x, y - 30);
  await play.live({ seconds: 1 });
  return play;
}

it('lays what falls at the foot of the tree', async () => {
  const play = await underTree();
  const { mgrGarbage } = play.game;
  const before = mgrGarbage.getGarbageAmount();
  for (let i = 0; i < 12 && mgrGarbage.getGarbageAmount() === before; i++) {
    await play.tap('buttonAction');
    await play.live({ seconds: 2.5 });
  }
  expect(mgrGarbage.getGarbageAmount()).toBe(before + 1);
});

it('offers to make something as soon as the parts are there, and takes them once', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrBag } = play.game;
  const held = () => [FEATHER, SHUTTLECOCK, CHIME].map((id) => mgrBag.getItemAmount(id));
  mgrBag.addItemAmount(FEATHER, 4, '');
  expect(play.dialogs()).toEqual([]);
  mgrBag.addItemAmount(FEATHER, 2, '');
  await play.tap('vPromptDialog/确定');
  expect(held()).toEqual([1, 1, 0]);
  await play.closeAll();
  // One leaf too few.
  mgrBag.addItemAmount(CONE, 5, '');
  mgrBag.addItemAmount(LEAF, 2, '');
  expect([play.dialogs(), held()]).toEqual([[], [1, 1, 0]]);
});

it('a cat that falls out of a tree runs off to sleep, and only then can fall again', async () => {
  const play = await underTree();
  const { mgrTrees } = play.game;
  Object.assign(mgrTrees, { tryShake: () => CAT });
  await play.tap('buttonAction');
  await play.until('it has fallen', () => !mgrTrees.isItemCanDrop(CAT), 5);
  await play.until('it sleeps', () => mgrTrees.isItemCanDrop(CAT), 90);
});
