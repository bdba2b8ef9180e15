/*
 * Checks that a search run by `think` is spread over frames, waits for its set time and finds what
 * `atOnce` finds. The tests call `update` by hand, on a clock that is replaced before each of
 * them.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { atOnce, type Thought, think } from './thinking';

beforeEach(() => {
  // Each look at this clock takes a millisecond, so that the test doesn't depend on the speed of the machine.
  const machine = new NodePlatform();
  let now = 0;
  machine.ticks = () => now++;
  usePlatform(machine);
});
function* count(to: number): Thought<number> {
  for (let i = 0; i < to; i++) yield;
  return to;
}
const FRAME = 1 / 60;

it('a search runs for a few milliseconds of each frame, and finds the same as without pauses', () => {
  const found = vi.fn();
  const thinking = think(new Node(), 0, count(20), found);
  let frames = 0;
  for (; found.mock.calls.length === 0 && frames < 100; frames++) thinking.update(FRAME);
  // `think` takes the first step itself, and each update takes 5 more before the clock has moved
  // on by 6. `count(20)` needs 21 steps, so it ends in frame 4.
  expect(frames).toBeGreaterThan(3);
  expect(found.mock.calls).toEqual([[atOnce(count(20))]]);
});

it('a search gives its result after the set time at the earliest, and never once it is stopped', () => {
  const found = vi.fn();
  const owner = new Node();
  const quick = think(owner, 0.5, count(1), found);
  for (let i = 0; i < 29; i++) quick.update(FRAME);
  expect(found).not.toHaveBeenCalled();
  // After 29 frames 1/60 s is left. Two frames at once pass the limit clearly, whatever rounding
  // errors the sum has gathered.
  quick.update(2 * FRAME);
  expect(found).toHaveBeenCalledOnce();
  think(owner, 0, count(1), found).stop();
  expect([owner.children.length, found.mock.calls.length]).toEqual([0, 1]);
});
