import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const TREE = 1;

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

it('lays what falls at the foot of the tree', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrGame, mgrGarbage } = play.game;
  const { x, y } = mgrGame.getNpcPos('InteractiveTree', TREE);
  mgrGame.setRolePos({ x, y: y - 30 });
  play.game.mgrDirector.enterScene('vGameScene');
  await play.appears('buttonAction');
  const before = mgrGarbage.getGarbageAmount();
  for (let i = 0; i < 12 && mgrGarbage.getGarbageAmount() === before; i++) {
    await play.tap('buttonAction');
    await play.live({ seconds: 2.5 });
  }
  expect(mgrGarbage.getGarbageAmount()).toBe(before + 1);
});
