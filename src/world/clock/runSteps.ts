import { type Game, game } from '@/zvframework/game';

/** What a manager does when its turn comes. */
export interface Step {
  manager: keyof Game;
  deed: string;
  values: readonly unknown[];
}

type DeedOf<Manager> = { [K in keyof Manager & string]: Manager[K] extends (...values: never[]) => unknown ? K : never }[keyof Manager & string];

/** A line of a list of steps. */
export const step = <M extends keyof Game>(manager: M, deed: DeedOf<Game[M]>, ...values: unknown[]): Step => ({ manager, deed, values });

/** Asks the managers one after the other. One feature's trouble does not stop the others. */
export function runSteps(occasion: string, steps: readonly Step[]): void {
  for (const { manager, deed, values } of steps) {
    try {
      (game[manager] as unknown as Record<string, (...values: readonly unknown[]) => unknown>)[deed]!(...values);
    } catch (error) {
      console.error(`${occasion} failed in ${manager}.${deed}`, error);
    }
  }
}
