import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { root } from '../prepare.mjs';
import { hashOf, stateOf } from './sources';
import { store } from './store';

export interface Job {
  /** The address of the module whose default export does the work. */
  craft: string;
  args: unknown[];
  /** Under which the result is kept. */
  key: string;
}
/** What a hand says when it is done: what went wrong, or nothing. */
export type Answer = string | null;

interface Order extends Job {
  done(answer: Answer): void;
}

const waiting: Order[] = [];
const idle: ChildProcess[] = [];
const hands = new Set<ChildProcess>();

function hire(): ChildProcess {
  const hand = fork(fileURLToPath(new URL('./hand.ts', import.meta.url)), { serialization: 'advanced' });
  hands.add(hand);
  return hand;
}

function handOut(): void {
  while (waiting.length > 0) {
    const hand = idle.pop() ?? (hands.size < availableParallelism() ? hire() : null);
    if (!hand) return;
    const { done, ...job } = waiting.shift()!;
    const ended = () => done('the process that made it has ended');
    hand.once('exit', ended);
    hand.once('message', (answer: Answer) => {
      hand.off('exit', ended);
      idle.push(hand);
      done(answer);
      handOut();
    });
    hand.send(job);
  }
}

/**
 * Has something made in a process of its own, as many at a time as the machine has cores, unless it was made before from the same
 * things. `craft` is the address of a module whose default export takes and answers plain data.
 */
export async function make<Craft extends (...args: never[]) => Promise<unknown>>(
  craft: URL,
  ...args: Parameters<Craft>
): Promise<Awaited<ReturnType<Craft>>> {
  const key = hashOf(stateOf(relative(root, fileURLToPath(craft))), args);
  if (!store.has(key)) {
    const failure = await new Promise<Answer>((done) => {
      waiting.push({ craft: craft.href, args, key, done });
      handOut();
    });
    if (failure) throw new Error(failure);
  }
  return store.read(key) as Awaited<ReturnType<Craft>>;
}

/** Everything is made: the processes end. */
export function closeWorkshop(): void {
  if (hands.size === 0) return;
  for (const hand of hands) hand.disconnect();
  hands.clear();
  idle.length = 0;
  store.tidy();
}
