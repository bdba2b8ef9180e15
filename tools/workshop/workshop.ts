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
  /** How much there is to read, and so, roughly, to do. */
  weight: number;
  done(answer: Answer): void;
}

const waiting: Order[] = [];
const idle: ChildProcess[] = [];
const hands = new Set<ChildProcess>();

/** A hand has one core, and keeps the memory of one picture for the next: asking for it anew takes as long as drawing. */
const oneCore = { VIPS_CONCURRENCY: '1', MALLOC_ARENA_MAX: '1', MALLOC_MMAP_THRESHOLD_: `${2 ** 32}`, MALLOC_TRIM_THRESHOLD_: `${2 ** 32}` };

function hire(): ChildProcess {
  const hand = fork(fileURLToPath(new URL('./hand.ts', import.meta.url)), { serialization: 'advanced', env: { ...process.env, ...oneCore } });
  hands.add(hand);
  return hand;
}

function handOut(): void {
  while (waiting.length > 0) {
    const hand = idle.pop() ?? (hands.size < availableParallelism() ? hire() : null);
    if (!hand) return;
    // Long jobs first: one that begins last keeps everybody waiting.
    const longest = waiting.reduce((best, { weight }, i) => (weight > waiting[best]!.weight ? i : best), 0);
    const [{ done, weight: _, ...job }] = waiting.splice(longest, 1) as [Order];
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

const states = new Map<string, string>();
const stateOfCraft = (craft: URL): string => {
  const known = states.get(craft.href) ?? stateOf(relative(root, fileURLToPath(craft)));
  states.set(craft.href, known);
  return known;
};

/**
 * Has something made in a process of its own, as many at a time as the machine has cores, unless it was made before from the same
 * things. `craft` is the address of a module whose default export takes and answers plain data.
 */
export async function make<Craft extends (...args: never[]) => Promise<unknown>>(
  craft: URL,
  ...args: Parameters<Craft>
): Promise<Awaited<ReturnType<Craft>>> {
  const given = JSON.stringify(args);
  const key = hashOf(stateOfCraft(craft), given);
  if (!store.has(key)) {
    const failure = await new Promise<Answer>((done) => {
      waiting.push({ craft: craft.href, args, key, weight: given.length, done });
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
