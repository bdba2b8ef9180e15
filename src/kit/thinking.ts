import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';

/**
 * A long search, such as that for a good move, written as a generator: at each `yield` it can pause until the next frame. The clock decides only when
 * it pauses, and never what it finds, so that all machines play alike.
 */
export type Thought<T> = Generator<void, T, void>;

/** Milliseconds of each frame for the search. A frame has 16. */
const SLICE = 6;

/** Runs a search to its end, without a pause. */
export function atOnce<T>(thought: Thought<T>): T {
  let step = thought.next();
  while (!step.done) step = thought.next();
  return step.value;
}

/** A search that runs now. `stop` ends it, and then `found` isn't called. */
export class Thinking extends Component {
  fOnFrame: (dt: number) => void = () => {};
  override update(dt: number): void {
    this.fOnFrame(dt);
  }
  stop(): void {
    this.node.destroy();
  }
}

/**
 * Runs a long search bit by bit, some milliseconds in each frame.
 * `found` is called once with the result, after `seconds` at the earliest, so that an opponent seems to think. The search ends with the node `owner`,
 * or by `stop()`. `atOnce` runs a search without pauses.
 * @piece screens
 */
export function think<T>(owner: Node, seconds: number, thought: Thought<T>, found: (result: T) => void): Thinking {
  const thinking = owner.addChild(new Node('thinking')).addComponent(Thinking);
  let left = seconds;
  let step = thought.next();
  thinking.fOnFrame = (dt) => {
    left -= dt;
    const end = platform.ticks() + SLICE;
    while (!step.done && platform.ticks() < end) step = thought.next();
    if (!step.done || left > 0) return;
    thinking.stop();
    found(step.value);
  };
  return thinking;
}
