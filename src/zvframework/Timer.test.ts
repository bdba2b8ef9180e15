/*
 * Tests timers on a simulated platform whose clock is moved on by `machine.pass` in milliseconds,
 * so seconds go by without waiting. The tests share one machine and one engine.
 */
import { expect, it } from 'vitest';
import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { Timer } from './Timer';

const machine = new NodePlatform({ files: {} });
usePlatform(machine);
engine.start();

it('`callLater` calls once after its seconds, or after a tenth of a second if they are 0 or less', () => {
  const calls: number[] = [];
  const start = machine.now();
  // 0 and -1 both become 0.1 seconds, so they fire at 100, before the timer of 2 seconds that was
  // started first.
  for (const span of [2, 0, -1]) Timer.callLater(span, () => calls.push(machine.now() - start));
  // If `stop` failed, NaN would appear in the list and the comparison would fail.
  const stopped = Timer.callLater(1, () => calls.push(Number.NaN));
  stopped.stop();
  machine.pass(5_000);
  expect(calls).toEqual([100, 100, 2_000]);
});

it('a timer with a node waits until the node is in the scene, and ends with it', () => {
  const node = new Node();
  let calls = 0;
  Timer.callLoop(1, () => calls++, node);
  machine.pass(3_000);
  expect(calls).toBe(0);
  // Entering the scene loads the hidden child node of the timer, which starts the count; the 3
  // seconds before don't count.
  engine.canvas.addChild(node);
  machine.pass(3_000);
  expect(calls).toBe(3);
  Timer.callLater(1, () => calls++, node);
  // Both timers fire once in this second: 3 + 1 + 1 = 5.
  machine.pass(1_000);
  // The repeated call goes on, and the single one leaves nothing on the node.
  expect([calls, node.children.length]).toEqual([5, 1]);
  node.destroy();
  machine.pass(3_000);
  expect(calls).toBe(5);
});

it('a restarted timer counts from 0 and runs only once', () => {
  const timer = new Timer(1, 3, () => {});
  timer.start();
  machine.pass(2_000);
  timer.start();
  expect(timer.count).toBe(0);
  // Calls come at 1 and 2 seconds after the restart. Had the first run gone on as well, the count
  // would be higher.
  machine.pass(2_500);
  expect(timer.count).toBe(2);
  machine.pass(5_000);
  expect([timer.count, timer.isRunning()]).toEqual([3, false]);
});
