import { relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Worker } from 'node:worker_threads';
import { root } from '../prepare.mjs';
import { hashOf, stateOf } from './sources';
import { store } from './store';

export interface Order {
  /** The address of the module whose default export does the work. */
  craft: string;
  /** What it is given, as JSON. */
  given: string;
  /** Under which the result is kept. */
  key: string;
  /** How long it will take, roughly, in milliseconds. */
  weight: number;
}
/** What a hand says when it is done: what went wrong, or nothing. */
export type Answer = string | null;

/** Orders that are being made, with those who wait for them. */
const open = new Map<string, { made: Promise<Answer>; tell(answer: Answer): void }>();
let foreman: Worker | null = null;

/** Calls the foreman, who gives the work to as many hands as the machine has cores. They come when they are needed, or all `atOnce`. */
export function openWorkshop(atOnce = false): Worker {
  if (foreman) return foreman;
  foreman = new Worker(new URL('./foreman.mjs', import.meta.url), { workerData: { execArgv: process.execArgv, atOnce } });
  foreman.on('message', ({ key, answer }: { key: string; answer: Answer }) => {
    open.get(key)!.tell(answer);
    open.delete(key);
  });
  return foreman;
}

function order(wanted: Order): Promise<Answer> {
  const there = open.get(wanted.key);
  if (there) return there.made;
  let tell!: (answer: Answer) => void;
  const made = new Promise<Answer>((done) => {
    tell = done;
  });
  open.set(wanted.key, { made, tell });
  openWorkshop().postMessage(wanted);
  return made;
}

const states = new Map<string, string>();
const stateOfCraft = (craft: URL): string => {
  const known = states.get(craft.href) ?? stateOf(relative(root, fileURLToPath(craft)));
  states.set(craft.href, known);
  return known;
};

/**
 * Has something made in a process of its own, as many at a time as the machine has cores, unless it was made before from the same
 * things. `craft` is the address of a module whose default export takes and answers plain data; what takes long (`weight`, in
 * milliseconds) is begun first.
 */
export async function make<Craft extends (...args: never[]) => Promise<unknown>>(
  craft: URL,
  weight: number,
  ...args: Parameters<Craft>
): Promise<Awaited<ReturnType<Craft>>> {
  const given = JSON.stringify(args);
  const key = hashOf(stateOfCraft(craft), given);
  if (!store.has(key)) {
    const failure = await order({ craft: craft.href, given, key, weight });
    if (failure) throw new Error(failure);
  }
  return store.read(key) as Awaited<ReturnType<Craft>>;
}

/** Everything is made: the processes end. */
export function closeWorkshop(): void {
  if (!foreman) return;
  foreman.postMessage(null);
  foreman = null;
  store.tidy();
}
