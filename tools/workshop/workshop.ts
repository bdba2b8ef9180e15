import { relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Worker } from 'node:worker_threads';
import { root } from '../prepare.mjs';
import { hashOf, stateOf } from './sources';
import { store } from './store';

export interface Order {
  /** Address of the module whose default export does the work. */
  craft: string;
  /** The arguments, as JSON. */
  given: string;
  /** Key under which the result is stored. */
  key: string;
  /** Milliseconds that the work will take, roughly. */
  weight: number;
}
/** The answer of a process that is done: what went wrong, or null. */
export type Answer = string | null;

/** Orders that are being made, with the promises of their results. */
const open = new Map<string, { made: Promise<Answer>; tell(answer: Answer): void }>();
let foreman: Worker | null = null;

/** Starts the thread that gives the work to as many processes as the machine has cores. They start when they are needed, or all `atOnce`. */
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
 * Makes something in a process of its own, unless it was made before from the same sources. As many run at a time as the machine has cores. `craft`:
 * address of a module whose default export takes and returns plain data. `weight`: milliseconds that it takes, because the longest jobs begin first.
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

/** Ends the processes when everything is made. */
export function closeWorkshop(): void {
  if (!foreman) return;
  foreman.postMessage(null);
  foreman = null;
  store.tidy();
}
