import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';

/**
 * A long thought, such as the search for a good move, written as a generator: each `yield` is a place where the frame may go on. The clock
 * only says when it pauses, never what it finds, so that every machine plays alike.
 */
export type Thought<T> = Generator<void, T, void>;

/** Of the 16 milliseconds of a frame. */
const SLICE = 6;

/** A thought to its end, without a pause. */
export function atOnce<T>(thought: Thought<T>): T {
  let step = thought.next();
  while (!step.done) step = thought.next();
  return step.value;
}

/** What goes through somebody's head. `stop` breaks it off: what he would have found is never told. */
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
 * A long search in slices of a frame: thinks a little in each, and calls back once with what was found, after so many seconds at least, for nobody
 * answers before he has looked. It ends with its owner, or by `stop()`; `atOnce` runs a search through.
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
