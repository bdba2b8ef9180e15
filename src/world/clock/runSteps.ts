import { type Game, game } from '@/zvframework/game';

/** A call to a manager. */
export interface Step {
  manager: keyof Game;
  deed: string;
  values: readonly unknown[];
}

type DeedOf<Manager> = { [K in keyof Manager & string]: Manager[K] extends (...values: never[]) => unknown ? K : never }[keyof Manager & string];

/** Makes a step of such a list. */
export const step = <M extends keyof Game>(manager: M, deed: DeedOf<Game[M]>, ...values: unknown[]): Step => ({ manager, deed, values });

/** Runs the steps in order. If one fails, the others still run. */
export function runSteps(occasion: string, steps: readonly Step[]): void {
  for (const { manager, deed, values } of steps) {
    try {
      (game[manager] as unknown as Record<string, (...values: readonly unknown[]) => unknown>)[deed]!(...values);
    } catch (error) {
      console.error(`${occasion} failed in ${manager}.${deed}`, error);
    }
  }
}
