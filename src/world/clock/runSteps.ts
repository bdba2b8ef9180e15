import { type Game, game } from '@/zvframework/game';

/** What a manager does when its turn comes. */
export interface Step {
  manager: string;
  deed: string;
  values: readonly unknown[];
}

type DeedOf<Manager> = { [K in keyof Manager & string]: Manager[K] extends (...values: never[]) => unknown ? K : never }[keyof Manager & string];
/** Managers are classes; a plain object keeps the place of one that is still to be built, and any word may be asked of it. */
type Deed<M extends string> = M extends keyof Game ? (Game[M] extends { prototype: unknown } ? DeedOf<Game[M]> : string) : string;

/** A line of a list of steps. It names its manager in words, so that it can stand there before the manager does; from then on the word has to be right. */
export const step = <M extends string>(manager: M, deed: Deed<M>, ...values: unknown[]): Step => ({ manager, deed, values });

export const isThere = ({ manager }: Step): boolean => manager in game;

/** Asks the managers one after the other. One that is not there yet is passed over; one feature's trouble does not stop the others. */
export function runSteps(occasion: string, steps: readonly Step[]): void {
  for (const { manager, deed, values } of steps) {
    const owner: unknown = Reflect.get(game, manager);
    const run: unknown = owner ? Reflect.get(owner as object, deed) : undefined;
    if (typeof run !== 'function') continue;
    try {
      run.call(owner, ...values);
    } catch (error) {
      console.error(`${occasion} failed in ${manager}.${deed}`, error);
    }
  }
}
