/*
 * Grows small behaviour trees and drives them by hand with `tree.update`. `plant` hangs branches
 * under a priority selector, and steps from `diary` write to a list as they begin and end. Each
 * test makes its own list and tree, then reads order or time from that list.
 */
import { expect, it } from 'vitest';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { DelayAction } from './actions/DelayAction';
import type { TreeList } from './BTNode';
import { BTParallel, ParallelFunction } from './BTParallel';
import { BTPrioritySelector } from './BTPrioritySelector';
import { BTSequence } from './BTSequence';
import { BTTree } from './BTTree';
import { CustomBTAction } from './CustomBTAction';
import { BTPreconditionBool } from './preconditions/BTPreconditionBool';

usePlatform(new NodePlatform());

/** Returns steps that write down when they begin and end; `frames`: how long one takes. */
function diary() {
  const lines: string[] = [];
  const step = (name: string, frames: number) => {
    let left = 0;
    // Refilling `left` on entry gives a step its full length again when it runs a second time.
    const enter = () => {
      left = frames;
      lines.push(`${name} begins`);
    };
    // With `frames` 2, `left` goes to 1 and then 0, so the step ends in its second update.
    return new CustomBTAction(
      enter,
      () => --left > 0,
      () => void lines.push(`${name} ends`),
      {},
    );
  };
  return { lines, step };
}
function plant(...list: TreeList) {
  const tree = new BTTree();
  tree.root = new BTPrioritySelector();
  tree.root.setTree(list);
  tree.initDatabase();
  return tree;
}

it('a branch with priority takes over at once, and the other branch begins again afterwards', () => {
  const { lines, step } = diary();
  const tree = plant(new BTSequence(new BTPreconditionBool('called', true)), [step('talk', 2)], new BTSequence(), [
    step('sweep', 1),
    step('rest', 9),
  ]);
  tree.update(0.1);
  tree.update(0.1);
  tree.database!.setData('called', true);
  // `rest` still has 8 of its 9 frames left, so its end is written because `talk` cuts it off.
  tree.update(0.1);
  tree.update(0.1);
  tree.database!.setData('called', false);
  tree.update(0.1);
  expect(lines).toEqual(['sweep begins', 'sweep ends', 'rest begins', 'rest ends', 'talk begins', 'talk ends', 'sweep begins', 'sweep ends']);
});

it('a sequence ends when its next step may not run, and another branch runs', () => {
  const { lines, step } = diary();
  const tree = plant(new BTSequence(), [step('knock', 1), new BTSequence(new BTPreconditionBool('open', true)), [step('enter', 1)]], step('wait', 1));
  // The key `open` is never set, so `enter` must not begin.
  for (let i = 0; i < 3; i++) tree.update(0.1);
  expect(lines.filter((line) => line.endsWith('begins'))).toEqual(['knock begins', 'wait begins', 'knock begins']);
});

it.each([
  { rule: ParallelFunction.And, seconds: 2 },
  { rule: ParallelFunction.Or, seconds: 1 },
])('parallel steps end with the last of them or with the first, after $seconds s', ({ rule, seconds }) => {
  const { lines, step } = diary();
  const tree = plant(new BTSequence(), [new BTParallel(rule), [new DelayAction(1, 1), new DelayAction(2, 2)], step('go on', 1)]);
  let time = 0;
  // Steps of 0.25 add up without rounding error, so `toBe` can compare exactly: 1 s takes 4
  // updates, and the fifth writes the first line.
  for (; lines.length === 0; time += 0.25) tree.update(0.25);
  // The next step begins one frame later.
  expect(time).toBe(seconds + 0.25);
});
