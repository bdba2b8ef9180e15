import { game } from '@/zvframework/game';

/** What a manager does when its turn comes. */
export type Step = readonly [manager: string, step: string, ...values: unknown[]];

/** Asks the managers one after the other. One that is not there yet is passed over; one feature's trouble does not stop the others. */
export function runSteps(occasion: string, steps: readonly Step[]): void {
  for (const [manager, step, ...values] of steps) {
    const owner: unknown = Reflect.get(game, manager);
    const run: unknown = owner ? Reflect.get(owner as object, step) : undefined;
    if (typeof run !== 'function') continue;
    try {
      run.call(owner, ...values);
    } catch (error) {
      console.error(`${occasion} failed in ${manager}.${step}`, error);
    }
  }
}
